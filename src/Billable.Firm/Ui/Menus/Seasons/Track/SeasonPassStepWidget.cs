/*
 * Joins a prize's icon and texts with the rim and flash behind them on one card, and adds captions
 * for its state and track. SetData drives it all: it decides whether to flash, switches the
 * captions, then fills and colours the two parts. It can be called on every refresh, because the
 * last prize shown is remembered and the flash is not replayed for it.
 */
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.LiveOps.Seasons;
using Billable.Firm.Ui.Kit;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Seasons.Track;

/// <summary>One prize spelt out on a card: faint while it lies ahead, and with a flash once it has been claimed.</summary>
public sealed class SeasonPassStepWidget : Component
{
    private const float FlashSeconds = 0.6f;

    [Inject]
    private readonly SeasonUIAdapter _season = null!;

    private readonly SeasonPassStepPrizeWidget _prizePart = SeasonPassStepPrizeWidget.Build();
    private readonly SeasonPassStepProgressWidget _progressPart = SeasonPassStepProgressWidget.Build();
    private readonly Label _aheadCaption = Caption("UI_SEASON_NEXT_PRIZE").Tinted(Theme.Ink);
    private readonly Label _claimedCaption = Caption("UI_SEASON_CLAIMED").Tinted(Theme.Positive);
    private readonly Label _freeMark = Caption("UI_SEASON_MAIN_PRIZE");
    private readonly Label _premiumMark = Caption("UI_SEASON_BONUS_PRIZE").Tinted(Theme.Premium);
    private SeasonPrizeModel? _prize;

    public static SeasonPassStepWidget Build()
    {
        var card = new SeasonPassStepWidget();
        var captions = Row(card._aheadCaption, card._claimedCaption, Spacer(), card._freeMark, card._premiumMark);
        var plate = Card(captions, card._prizePart).Named("FeaturedPrize").Gap(Space.Tight / 2).With(card._progressPart);
        // The progress part fills the card and was added last, so it has to move to the front of
        // the order to lie behind the captions and the prize.
        card._progressPart.Node.SiblingIndex = 0;
        return plate.As(card);
    }

    public void SetData(SeasonPrizeModel prize)
    {
        var isClaimed = _season.IsPrizeClaimed(prize);
        // Flashes when a claimed prize takes the place of a different one, or is the first one
        // shown. The comparison needs the old value, so _prize is updated after it.
        if (isClaimed && prize != _prize)
            _progressPart.ClaimSequence(FlashSeconds);
        _prize = prize;

        _aheadCaption.Node.Active = !isClaimed;
        _claimedCaption.Node.Active = isClaimed;
        _freeMark.Node.Active = !prize.IsPremium;
        _premiumMark.Node.Active = prize.IsPremium;
        _prizePart.SetData(prize);
        // Needs the colours that SetData has just chosen for this prize's track.
        _prizePart.SetColors(isClaimed);
        _progressPart.RefreshProgressImagesTint();
    }
}
