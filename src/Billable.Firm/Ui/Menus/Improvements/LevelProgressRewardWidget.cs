/*
 * Draws one prize mark for a tier's bar. Build assembles the pieces once, and Show fills them from
 * the tier's prize arrays at one index; it can be called again for another tier, since it sets
 * each part that varies. Whether the mark is reached decides both the star's state and which of
 * the prize and the tick is visible.
 */
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Economy.Currencies;
using Billable.Firm.Progression.Improvements;
using Billable.Firm.Ui.Kit;
using Billable.Framework.Ui.Formatting;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Improvements;

/// <summary>One mark on a tier's bar: a star over its prize, or over a tick once it is reached.</summary>
public sealed class LevelProgressRewardWidget : Component
{
    [Inject]
    private readonly Localizer _texts = null!;

    private StarWidget _star = null!;
    private Component _prize = null!;
    private Image _icon = null!;
    private Label _amount = null!;
    private Image _check = null!;

    public static LevelProgressRewardWidget Build()
    {
        var widget = new LevelProgressRewardWidget { _star = StarWidget.Build(IconSize.Small + Space.Tight) };
        widget._star.IsGreyWhenOff = true;
        var under = Row(
            widget._prize = Row(widget._icon = Icon(size: Space.Wide), widget._amount = Tag().Tinted(Theme.Ink))
                .Gap(Space.Tight / 3),
            widget._check = Icon("glyph_check", Space.Wide).Tinted(Theme.Positive)
        );
        return Layer(widget._star.Pinned(Anchor.Center), under.Pinned(Anchor.Center, 0, -IconSize.Small))
            .Named("Prize")
            .As(widget);
    }

    public void Show(ImprovementTierStaticModel tier, int index, float progress)
    {
        // Reaching the mark exactly counts: with a mark at 0.5, a progress of 0.5 shows the tick
        // and 0.49 still shows the prize.
        var isReached = progress >= tier.ProgressPrizes[index];
        Milestone(tier.ProgressPrizes[index], this);
        _amount.Text = ((double)tier.Prize[index]).ToShortNeverDecimalsInUnit(_texts, out var unit) + unit;
        _icon.Sprite = tier.PrizeResource[index] switch
        {
            CurrencyService.GEMS_CURRENCY => "icon_gems",
            CurrencyService.TOKENS_CURRENCY => "icon_tokens",
            _ => "icon_money",
        };
        // The star keeps the tint but shows it only while it is off, so on a reached mark this has
        // no lasting effect.
        _star.SetTint("reputation_star_off");
        _star.SetState(isReached ? eStarState.SHINY : eStarState.OFF);
        _check.Node.Active = isReached;
        _prize.Node.Active = !isReached;
    }
}
