/*
 * Shows the reputation level on a medal, with a bar and a star count for the progress to the next
 * level. ShowReputation compares the new level with the one last given and plays a rise, moves the
 * bar or sets everything at once, all through a single sequence that replaces the one before. When
 * that sequence completes, the buttons are opened or closed for the level reached. Refresh updates
 * the alert and rewrites the stars only when no sequence is running.
 */
using Billable.Engine.Animation;
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Progression.Reputation;
using Billable.Firm.Progression.ReputationUpgrades;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Buttons;
using Billable.Framework.Ui.Formatting;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Hud.TopBar;

/// <summary>The reputation level in the top bar, with the stars towards the next. It opens the reputation upgrades.</summary>
public sealed class ReputationWidget : BaseWidget
{
    /// <summary>
    /// Counted from 0, while the label adds one: the menu opens once the label reads 2.
    /// </summary>
    public const int MIN_LEVEL_TO_OPEN_MENU = 1;

    private const float FullSliderFillDuration = 1f;

    [Inject]
    private readonly IReputationSystem _reputation = null!;

    [Inject]
    private readonly IReputationUpgradesService _upgrades = null!;

    [Inject]
    private readonly Localizer _texts = null!;

    [Inject]
    private readonly ZodUISystem _ui = null!;

    private Label _levelLabel = null!;
    private Label _starsProgressLabel = null!;
    private Slider _slider = null!;
    private ButtonBase _button = null!;
    private ButtonBase _smallButton = null!;
    private Panel _alert = null!;
    /// <summary>
    /// The level last given to ShowReputation, which the bar may still be on its way to. Null until
    /// the first level is shown.
    /// </summary>
    private ReputationLevel? _shownLevel;
    private Sequence? _sequence;

    public Image Icon { get; private set; } = null!;

    public static ReputationWidget Build(float width)
    {
        var medal = Plate(Theme.Gold, Shapes.Tile with { Sheen = 0.35f, Border = 5, BorderColor = Theme.Ink });
        var widget = new ReputationWidget
        {
            Icon = medal,
            _starsProgressLabel = Number(),
            _slider = ProgressBar(Theme.Gold),
        };
        widget.Icon.Sized(HeaderPieces.RowHeight + 6).With(widget._levelLabel = Number().Centered().Filling());
        widget._smallButton = Tappable("Header_ReputationUpgrades", Icon("icon_reputation", IconSize.Tiny));
        var trailing = Row(Icon("icon_star", Space.Wide), widget._smallButton).Gap(Space.Tight / 2);
        var counter = HeaderPieces.Counter("Reputation", medal, widget._starsProgressLabel, widget._slider, trailing);

        // Clear of the window's edges, of the level and of the name that shows under the counter. It takes its own click.
        widget._alert = Badge(Tag().Says("!")).Height(IconSize.Tiny).Pinned(Anchor.TopRight, Space.Tight, 6).Hidden();
        widget._alert.Node.Element().MinWidth = IconSize.Tiny;
        widget._alert.RaycastTarget = true;
        widget._button = Tappable("Header_Reputation", counter.Width(width).With(widget._alert));
        counter.Node.Add(new Animator(HeaderPieces.Sliding(counter)));
        return counter.As(widget);
    }

    public void Refresh()
    {
        _alert.Node.Active = _upgrades.GetAvailableReputationPoints() > 0 || _upgrades.AreThereNewUpgrades();

        // While the bar rises, it writes the stars itself.
        if (_sequence is not { IsActive: true } && _shownLevel is { } level)
            ShowPrestigeRange(level.LocalProgressAmount, level.LocalTargetProgressAmount);
    }

    /// <summary>A rise is played level by level, from the level last given; anything else shows at once.</summary>
    public void ShowReputation(ReputationLevel level)
    {
        // On the first call there is nothing to compare with, so the level is compared with itself
        // and shown at once, without a rise.
        var shown = _shownLevel ?? level;
        // Stored before the animation starts: a call that interrupts it starts from this level,
        // not from where the bar happens to be.
        _shownLevel = level;
        _sequence?.Kill();
        // Attached before the branches, so that each way out of this method ends by refreshing the
        // buttons.
        _sequence = Node.Sequence().OnComplete(() => RefreshInteractable(level.Level));
        if (shown.Level < level.Level)
        {
            AppendRise(_sequence, shown, level);
            return;
        }

        ShowLevelValue(level.Level);
        // The same or a lower level with a fuller bar moves only the bar and stars. Equal or
        // smaller progress is set directly below.
        if (level.NormalizedProgress > shown.NormalizedProgress)
        {
            AppendBar(_sequence, shown, level, Ease.OutBack);
            return;
        }

        _slider.Value = level.NormalizedProgress;
        ShowPrestigeRange(level.LocalProgressAmount, level.LocalTargetProgressAmount);
        // Nothing was appended on this path, so the sequence is completed by hand to have the
        // buttons refreshed now.
        _sequence.Complete();
    }

    protected override void InitializeInternal()
    {
        Wire(_button, OpenMenu);
        Wire(_smallButton, OpenMenu);
        // Forgets the level of an earlier use, so that opening the bar again does not play a rise
        // from it.
        _shownLevel = null;
        ShowReputation(_reputation.GetReputationLevel());
    }

    protected override void DisposeInternal() => _sequence?.Kill();

    /// <summary>
    /// A full bar takes one second and part of one its share: from 0.25 to 0.75 takes 0.5 s. The
    /// cap keeps any step within that second.
    /// </summary>
    private static float CalculateSliderAnimationDuration(float start, float target) =>
        Math.Min(Math.Abs(target - start), 1) * FullSliderFillDuration;

    private void OpenMenu() => _ui.ReputationSkillsMenuController.ShowMenu();

    private void AppendRise(Sequence sequence, ReputationLevel shown, ReputationLevel reached)
    {
        // Both ends are included: a rise from 2 to 4 plays levels 2, 3 and 4. The first fills from
        // the progress shown, those between run from empty to full, and the last stops at the
        // progress reached.
        foreach (var level in Enumerable.Range(shown.Level, reached.Level - shown.Level + 1))
        {
            var stars = _reputation.GetRequiredAmountFromLevelToLevel(level, level + 1);
            var isFirst = level == shown.Level;
            var isLast = level == reached.Level;
            // Queued rather than called, so that the medal changes only when the bar of that level
            // begins.
            sequence.AppendCallback(() => ShowLevelValue(level));
            AppendBar(
                sequence,
                isFirst ? shown : default,
                isLast ? reached : new ReputationLevel(level, 1, stars, stars),
                isFirst ? Ease.InQuad
                    : isLast ? Ease.OutQuad
                    : Ease.Linear
            );
        }
    }

    /// <summary>
    /// Appends two steps of equal length: the bar, then the star count. The count is rounded, so
    /// that no fractions of a star appear, and is set against the target of the level being filled.
    /// </summary>
    private void AppendBar(Sequence sequence, ReputationLevel from, ReputationLevel to, Ease ease)
    {
        var duration = CalculateSliderAnimationDuration(from.NormalizedProgress, to.NormalizedProgress);
        sequence
            .Append(
                Node.Tween(from.NormalizedProgress, to.NormalizedProgress, duration, value => _slider.Value = value).SetEase(ease)
            )
            .Append(
                Node.Tween(
                    from.LocalProgressAmount,
                    to.LocalProgressAmount,
                    duration,
                    stars => ShowPrestigeRange((int)MathF.Round(stars), to.LocalTargetProgressAmount)
                )
            );
    }

    private void ShowLevelValue(int level) => _levelLabel.Text = (level + 1).ToDotSeparated();

    /// <summary>
    /// The maximum is judged by the system's current level, not by the one being drawn, so a rise
    /// that ends at the maximum shows the text for it from its first step.
    /// </summary>
    private void ShowPrestigeRange(int amount, int nextLevelAmount) =>
        _starsProgressLabel.Text =
            _reputation.GetReputationLevel().Level == _reputation.MaxLevel
                ? _texts.Get("UI_MAX", TextSheets.Ui)
                : $"{amount}/{nextLevelAmount}";

    private void RefreshInteractable(int level)
    {
        var canOpenMenu = level >= MIN_LEVEL_TO_OPEN_MENU;
        _button.Interactable = canOpenMenu;
        _smallButton.Interactable = canOpenMenu;
        _smallButton.Node.Active = canOpenMenu;
    }
}
