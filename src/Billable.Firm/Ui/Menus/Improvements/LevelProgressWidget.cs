/*
 * Shows a tier's progress as a bar and keeps one reward mark on it for each prize. SetData has to
 * come before Refresh, which reads the stored controller; it sets the bar at once, while a later
 * Refresh slides it to its new value. The marks are created on demand and reused.
 */
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Rooms.Improvements;
using Billable.Firm.Ui.Kit;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Improvements;

/// <summary>The bar of a tier, with a star and its prize at each mark.</summary>
public sealed class LevelProgressWidget : Component
{
    private const float SlideSeconds = 0.15f;

    private readonly List<LevelProgressRewardWidget> _rewards = [];
    private Slider _bar = null!;
    private ZodZoneImprovementSubController _improvements = null!;

    public static LevelProgressWidget Build()
    {
        var widget = new LevelProgressWidget();
        // The prizes hang under the bar, and the last one reaches past its end.
        return Column(widget._bar = ProgressBar(Theme.Gold).Height(Space.Wide))
            .Padded(new Insets(Space.Tight, 18, Space.Loose + Space.Tight, 0))
            .Height(120)
            .Named("TierProgress")
            .As(widget);
    }

    public void SetData(ZodZoneImprovementSubController improvements)
    {
        _improvements = improvements;
        _bar.Value = improvements.Progress;
        Refresh();
    }

    public void Refresh()
    {
        // A slide left over from an earlier refresh would go on pulling the bar towards an
        // outdated value.
        _bar.Node.KillTweens();
        _bar.TweenValue(_improvements.Progress, SlideSeconds);
        var tier = _improvements.CurrentTierStaticModel;
        // Going from a tier of 3 prizes to one of 5 adds two marks; going back to 3 only hides the
        // last two.
        while (_rewards.Count < tier.ProgressPrizes.Length)
            _rewards.Add(LevelProgressRewardWidget.Build().Do(reward => _bar.With(reward)));
        foreach (var (index, reward) in _rewards.Index())
        {
            reward.Node.Active = index < tier.ProgressPrizes.Length;
            if (reward.Node.Active)
                reward.Show(tier, index, _improvements.Progress);
        }
    }
}
