using System.Globalization;
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Firm.Ui.Stack;
using Billable.Framework.GameData.Offers;
using Billable.Framework.Ui;

namespace Billable.Firm.LiveOps.Shop;

/// <summary>The platform's store, which prices packs and takes payment for them.</summary>
public interface IStore
{
    /// <summary>What the player should know about paying here. It is shown wherever packs are offered.</summary>
    string Notice { get; }

    void LoadProducts(IEnumerable<InAppStaticModel> packs, Action<IEnumerable<NativeInApp>> onLoaded);

    /// <summary>Asks the player to pay, and hands over the receipt if they do.</summary>
    void Buy(NativeInApp product, Action<string> onPaid);
}

/// <summary>Stands in for a store: it shows the design's prices, charges nothing, and says so.</summary>
public sealed class PretendStore : IStore
{
    [Inject]
    private readonly ZodUISystem _ui = null!;

    [Inject]
    private readonly Localizer _texts = null!;

    public string Notice => _texts.Get("UI_STORE_NOTICE", TextSheets.Ui);

    public void LoadProducts(IEnumerable<InAppStaticModel> packs, Action<IEnumerable<NativeInApp>> onLoaded) =>
        onLoaded(
            packs.Select(pack => new NativeInApp(
                pack.Sku ?? pack.Id,
                pack.Id,
                "",
                string.Create(CultureInfo.InvariantCulture, $"${pack.Pseudoprice}"),
                "$",
                "USD",
                pack.Pseudoprice
            ))
        );

    public void Buy(NativeInApp product, Action<string> onPaid) =>
        _ui.BinaryChoicePopupController.ShowMenu(
            _texts.Get("UI_STORE_TITLE", TextSheets.Ui),
            () => _texts.Format("UI_STORE_QUESTION", TextSheets.Ui, product.PriceText),
            _texts.Get("UI_STORE_DECLINE", TextSheets.Ui),
            _texts.Get("UI_STORE_ACCEPT", TextSheets.Ui),
            onRejectCallback: null,
            () => onPaid($"pretend-{Guid.NewGuid():N}"),
            iconSprite: "icon_shop"
        );
}
