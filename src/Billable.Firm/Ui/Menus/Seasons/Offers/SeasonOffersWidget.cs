using Billable.Engine.Injection;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Menus.Shop;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Seasons.Offers;

/// <summary>The season's two offers, in the shop or in their own menu. It hides while neither is to be had.</summary>
public sealed class SeasonOffersWidget : ShopBaseWidget
{
    [Inject]
    private readonly SeasonUIAdapter _season = null!;

    private ShopSeasonOfferWidget _manager = null!;
    private ShopSeasonOfferWidget _pack = null!;

    public event Action? OnPurchaseDoneSuccessfully;

    public static SeasonOffersWidget Build(string menuName, eInAppMetricContext context)
    {
        var offers = new SeasonOffersWidget
        {
            _manager = ShopSeasonOfferWidget.Build($"{menuName}_Buy_season_manager", context),
            _pack = ShopSeasonOfferWidget.Build($"{menuName}_Buy_season_pack", context),
        };
        return Cards().As(offers);
    }

    public override void Refresh()
    {
        _manager.SetData(_season.GetSeasonManagerOfferContent());
        _pack.SetData(_season.GetSeasonPackOfferContent());
        Node.Active = _manager.Node.Active || _pack.Node.Active;
    }

    // Added here, not in Build: the shop's tab collects every card that it is built with, and would initialise these again.
    protected override void InitializeInternal()
    {
        foreach (var card in new[] { _manager, _pack })
        {
            Node.AddChild(card.Node);
            Own(card);
            card.OnPurchaseDoneSuccessfully += OnPurchased;
        }
    }

    private void OnPurchased()
    {
        Refresh();
        OnPurchaseDoneSuccessfully?.Invoke();
    }
}
