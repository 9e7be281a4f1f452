using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.LiveOps.Seasons;
using Billable.Firm.Ui.Kit;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Seasons.Track;

/// <summary>One prize spelt out on a card, which flashes when it is given another.</summary>
public sealed class SeasonPassStepWidget : Component
{
    private const float FlashSeconds = 0.6f;
    private const float FlashRiseSeconds = 0.02f;

    [Inject]
    private readonly SeasonUIAdapter _season = null!;

    private readonly Image _icon = Icon();
    private readonly Label _title = Heading();
    private readonly Label _subtitle = Caption().Tinted(Theme.Ink);
    private readonly Panel _glow = Plate(Theme.Gold.WithAlpha(0), Shapes.Card);
    private SeasonPrizeModel? _prize;

    public static SeasonPassStepWidget Build()
    {
        var card = new SeasonPassStepWidget();
        return ListRow(IconTile(card._icon), Lines(Caption("UI_SEASON_NEXT_PRIZE"), card._title, card._subtitle))
            .With(card._glow.Filling())
            .As(card);
    }

    public void SetData(SeasonPrizeModel prize)
    {
        if (_prize is not null && _prize != prize && Node.IsActiveInTree)
            ClaimSequence(FlashSeconds);
        _prize = prize;

        var data = _season.GetPrizeDataProvider(prize);
        _icon.Sprite = data.GetPrizeStepIconName(prize);
        _title.Text = data.GetPrizeClaimTitle(prize);
        _subtitle.Text = data.GetPrizeClaimSubtitle(prize);
    }

    private void ClaimSequence(float duration)
    {
        var half = (duration - FlashRiseSeconds) / 2;
        Node.KillTweens();
        Node.Sequence().Append(_glow.TweenAlpha(1, FlashRiseSeconds)).AppendInterval(half).Append(_glow.TweenAlpha(0, half));
    }
}
