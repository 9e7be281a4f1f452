using Billable.Framework.Ui;
using System.Globalization;
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Firm.Hud.MenuStack;
using Billable.Framework.GameData.Offers;

namespace Billable.Firm.LiveOps.Shop;

/// <summary>Stands in for a store: it shows the design's prices, charges nothing, and says so.</summary>
public sealed class PretendStore : IStore
{

    [Inject] private readonly ZodUISystem _ui = null!;
    [Inject] private readonly Localizer _texts = null!;

    public string Notice => _texts.Get("UI_STORE_NOTICE", TextSheets.Ui);

    public void LoadProducts(IEnumerable<InAppStaticModel> packs, Action<IEnumerable<NativeInApp>> onLoaded) =>
        onLoaded(packs.Select(pack => new NativeInApp(
            pack.Sku ?? pack.Id, pack.Id, "", string.Create(CultureInfo.InvariantCulture, $"${pack.Pseudoprice}"), "$", "USD",
            pack.Pseudoprice)));

    public void Buy(NativeInApp product, Action<string> onPaid) => _ui.BinaryChoicePopupController.ShowMenu(
        _texts.Get("UI_STORE_TITLE", TextSheets.Ui),
        _texts.Format("UI_STORE_QUESTION", TextSheets.Ui, product.PriceText),
        _texts.Get("UI_STORE_DECLINE", TextSheets.Ui),
        _texts.Get("UI_STORE_ACCEPT", TextSheets.Ui),
        onRejectCallback: null,
        () => onPaid($"pretend-{Guid.NewGuid():N}"),
        iconSprite: "icon_shop");
}
