/*
 * Lists the steps of the season's track, with a ring around the last reached medal, a trophy at
 * the end and headings that stick. SetData resets the view and spawns the rows; RefreshWidgets
 * must follow, since it updates them and finds LastStepReached. TickInternal then compares that
 * step with the marked one and calls Mark when they differ. Moving the ring waits for a tick
 * because it needs positions that the layout has worked out.
 */
using System.Numerics;
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.LiveOps.Seasons;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Lists;
using Billable.Framework.Ui;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Seasons.Track;

/// <summary>The steps of the season's track. A ring marks the last one reached.</summary>
/// <remarks>The list opens at the first prize that waits to be claimed, and then follows the ring.</remarks>
public sealed class SeasonPrizeStepWidgetDisplayer : WidgetsDisplayer<SeasonPrizeStepWidget, VendrelSeasonPrizeStepModel>
{
    private const float MoveSeconds = 0.5f;
    private const float HeadingHeight = IconSize.Normal;

    [Inject]
    private readonly SeasonUIAdapter _season = null!;

    private readonly Panel _finalDot = Plate(Theme.Sand, Shapes.Round);
    private readonly Panel _levelIndicator = Plate(Theme.Gold, Shapes.Round);
    /// <summary>
    /// Null from SetData until the first Mark, which is how Mark knows that the list has just
    /// opened.
    /// </summary>
    private SeasonPrizeStepWidget? _marked;
    private bool _isLaidOut;

    public SeasonPrizeStepWidget? LastStepReached { get; private set; }

    public static SeasonPrizeStepWidgetDisplayer Build()
    {
        var steps = Column().Gap(Space.None);
        var track = new SeasonPrizeStepWidgetDisplayer
        {
            WidgetTemplate = new Template(SeasonPrizeStepWidget.Build),
            WidgetParent = steps.Node,
        };
        track._finalDot.Sized(IconSize.Large).AlignSelf(Align.Center).With(Icon("icon_trophy").Filling(Space.Normal));
        track._levelIndicator.Sized(SeasonPrizeStepWidget.MedalSize + Space.Normal).Pinned(Anchor.Top).Hidden();
        // The ring comes before the steps so that the medals are drawn over it, and the headings
        // come last so that they cover rows scrolling beneath them.
        return Column(track._levelIndicator, steps, track._finalDot, Headings())
            .Gap(Space.None)
            .Padded(new Insets(0, HeadingHeight, 0, 0))
            .As(track);
    }

    public void SetData()
    {
        _marked = null;
        _isLaidOut = false;
        _levelIndicator.Node.Active = false;
        // The list must already sit inside a scroll view when this is called.
        Node.FindAbove<ScrollView>()!.Offset = 0;
        SpawnWidgets();
    }

    public void RefreshWidgets()
    {
        foreach (var step in Widgets)
            step.Refresh();
        // Found after the loop above, because Reached changes there. It is null while no step is
        // reached, and then the ring stays hidden.
        LastStepReached = Widgets.LastOrDefault(step => step.Reached);
        _finalDot.Color = SeasonPrizeStepWidget.RailColor(_season.GetCurrentLevel() >= _season.GetMaxLevel());
    }

    protected override IEnumerable<VendrelSeasonPrizeStepModel> GetDependantElements() => _season.GetSeasonPrizeSteps();

    protected override void SetDataToSpawnedWidget(SeasonPrizeStepWidget widget, VendrelSeasonPrizeStepModel step) =>
        widget.SetData(step);

    // The steps have no places until the menu has been on screen for a frame.
    protected override void TickInternal(float deltaTime)
    {
        // The first tick after SetData just sets the flag, so Mark runs on the second at the
        // earliest. After that it runs once for each change of step.
        if (_isLaidOut && LastStepReached is { } step && step != _marked)
            Mark(step);
        _isLaidOut = true;
    }

    private static Panel Headings()
    {
        var row = Row(
                Caption("UI_SEASON_MAIN_PRIZES").Centered().Tinted(Theme.Ink).Flex(),
                Caption("UI_SEASON_LEVELS").Centered().Width(SeasonPrizeStepWidget.MiddleWidth),
                Caption("UI_SEASON_BONUS_PRIZES").Centered().Tinted(Theme.Premium).Flex()
            )
            .Gap(Space.Tight);
        var headings = Plate(Theme.Cream, Shapes.Tile).Named("Headings").With(row.Filling()).Filling();
        // Raising the lower anchor to the top turns the filled plate into a strip: as wide as the
        // list, with its height given by SizeDelta.
        headings.Rect.AnchorMin = Anchor.TopLeft;
        headings.Rect.Pivot = Anchor.Top;
        headings.Rect.SizeDelta = new Vector2(0, HeadingHeight);
        headings.Node.Add(new StickyHeading());
        return headings;
    }

    private void Mark(SeasonPrizeStepWidget step)
    {
        // Has to be read before _marked is overwritten. Later marks leave this null, so the list
        // then follows the ring instead of jumping back to an unclaimed prize.
        var firstToClaim = _marked is null ? Widgets.FirstOrDefault(widget => widget.HasPrizeToClaim) : null;
        _marked = step;
        var medal = step.Medal.TransformBoundsTo(Node.Rect());
        // The ring hangs from the list's top edge, so its place is its own top measured from
        // there. In a list 1000 high, with the medal's centre at 900 and a ring 100 high, that is
        // 900 + 50 - 1000 = -50.
        var place = new Vector2(
            0,
            medal.Center.Y + (_levelIndicator.Node.Element().PreferredHeight!.Value / 2) - Node.Rect().Height
        );
        _levelIndicator.Node.KillTweens();
        // A hidden ring is put straight on its medal, so the tween below has no distance to cover;
        // a visible one slides from where it is.
        if (!_levelIndicator.Node.Active)
            _levelIndicator.Rect.AnchoredPosition = place;
        _levelIndicator.Node.Active = true;
        _levelIndicator.Rect.TweenAnchoredPosition(place, MoveSeconds).SetEase(Ease.OutCubic);
        Node.FindAbove<ScrollView>()!.SmoothScrollToCenter((firstToClaim ?? step).Node.Rect(), MoveSeconds);
    }
}
