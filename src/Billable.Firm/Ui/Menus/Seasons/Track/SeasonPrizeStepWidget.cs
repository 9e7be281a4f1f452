/*
 * Lays out one row of the track: the free prize, a middle with rail, medal and goal, and the
 * premium prize. SetData stores the step, fills both prizes and ends in Refresh, which works out
 * whether the step is reached and passes that on to the rail, the medal and the prizes. The list
 * that spawns these rows reads Reached, HasPrizeToClaim and Medal to place its ring and its scroll
 * position, so those are current only after a Refresh.
 */
using Billable.Engine;
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.LiveOps.Seasons;
using Billable.Firm.Ui.Kit;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Formatting;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Seasons.Track;

/// <summary>One step of the track: its level and goal on a rail, between its two prizes.</summary>
public sealed class SeasonPrizeStepWidget : BaseWidget
{
    public const float MedalSize = IconSize.Normal;
    /// <summary>
    /// Also sets the width of the middle heading above the list, which keeps the headings in line
    /// with the columns.
    /// </summary>
    public const float MiddleWidth = 168;
    private const float RailWidth = 18;

    [Inject]
    private readonly SeasonUIAdapter _season = null!;

    private readonly SeasonPrizeWidget _free = SeasonPrizeWidget.Build();
    private readonly SeasonPrizeWidget _premium = SeasonPrizeWidget.Build();
    private readonly Panel _rail = Plate(Theme.Sand, default);
    private readonly Panel _medal = Plate(Theme.Sand, Shapes.Round);
    private readonly Label _level = Number().Centered();
    private readonly Label _points = Tag().Tinted(Theme.Ink);
    private VendrelSeasonPrizeStepModel _step = null!;

    public bool Reached { get; private set; }

    /// <summary>
    /// Rests on the state that the last Refresh gave the two prizes, not on a new look at the
    /// season.
    /// </summary>
    public bool HasPrizeToClaim => _free.IsReady || _premium.IsReady;

    public UiRect Medal => _medal.Rect;

    public static Rgba RailColor(bool isReached) => Theme.Named(isReached ? "season_reached" : "season_unreached");

    /// <summary>
    /// Returns the node rather than the widget, because the list's Template takes a method that
    /// makes nodes.
    /// </summary>
    public static Node Build()
    {
        var step = new SeasonPrizeStepWidget();
        var middle = Layer(
                step._rail.Filling(new Insets((MiddleWidth - RailWidth) / 2, -Space.Tight)),
                step._medal.Sized(MedalSize).Pinned(Anchor.Top, up: -Space.Tight).With(step._level.Filling()),
                Pill(Theme.Cream, Icon("icon_reward_points", Space.Wide), step._points)
                    .Gap(Space.Tight / 2)
                    .Padded(new Insets(Space.Tight, 0))
                    .Pinned(Anchor.Top, up: -(MedalSize + Space.Tight / 2))
            )
            .Width(MiddleWidth);
        // Both prizes flex alike around a fixed middle, so the medals of all rows share one
        // vertical line.
        return Row(step._free.Flex(), middle, step._premium.Flex())
            .Gap(Space.Tight)
            .Aligned(Align.Stretch)
            .Padded(new Insets(0, Space.Tight))
            .As(step)
            .Node;
    }

    public void SetData(VendrelSeasonPrizeStepModel step)
    {
        _step = step;
        _free.SetData(step.FreePrizeModel);
        _premium.SetData(step.PremiumPrizeModel);
        _level.Text = step.VisualLevel.ToDotSeparated();
        _points.Text = step.Goal.ToDotSeparated();
        Refresh();
    }

    /// <summary>
    /// Can be repeated after a claim or new points, but needs a step from SetData first.
    /// </summary>
    public void Refresh()
    {
        Reached = _season.IsPrizeStepReached(_step);
        _rail.Color = RailColor(Reached);
        _medal.Color = RailColor(Reached);
        _level.Color = Reached ? Theme.White : Theme.Ink;
        // Each prize combines this with its own claimed state, as one of the two may be claimed
        // before the other.
        _free.SetState(Reached);
        _premium.SetState(Reached);
    }

    protected override void InitializeInternal()
    {
        Own(_free);
        Own(_premium);
    }
}
