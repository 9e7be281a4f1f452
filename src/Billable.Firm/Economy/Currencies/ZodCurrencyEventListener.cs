using Billable.Engine.Injection;
using Billable.Engine.Tweens;
using Billable.Firm.Boot;
using Billable.Firm.Rooms;
using Billable.Firm.Tutorials;
using Billable.Firm.Ui.Stack;
using Billable.Framework.GameData.Saves;
using Billable.Modules.Zones;

namespace Billable.Firm.Economy.Currencies;

/// <summary>Hears every change of a saved currency.</summary>
public interface ICurrencyEventListener
{
    void OnAmountAdded(double delta, double total, string currencyType, string tag);

    void OnAmountSpent(double delta, double total, string currencyType, string tag);
}

/// <summary>Keeps the screen, the rooms' upgrade markers and the tutorials abreast of the balances.</summary>
public sealed class ZodCurrencyEventListener : ICurrencyEventListener, IPremiumCurrencyEventsListener
{
    [Inject]
    private readonly GameSystem _game = null!;

    [Inject]
    private readonly ZodUISystem _ui = null!;

    [Inject]
    private readonly IZonesSystem _zones = null!;

    [Inject]
    private readonly IGameplayEventsListener _gameplay = null!;

    [Inject]
    private readonly ISaveService _saves = null!;

    public void OnAmountAdded(double delta, double total, string currencyType, string tag) => OnChanged(currencyType);

    public void OnAmountSpent(double delta, double total, string currencyType, string tag) => OnChanged(currencyType);

    public void OnGemsSpent(int delta, int total, string currencyType) =>
        _ui.LoadingPopupController.HideMenu().OnComplete(Refresh);

    public void OnGemsSpentError(int total, string currencyType) => _ui.LoadingPopupController.HideMenu();

    /// <summary>After the server has changed a balance.</summary>
    public void Refresh()
    {
        _ui.Header.RefreshAllCurrencies();
        _saves.ForceSaveInRemote(null);
    }

    private void OnChanged(string currencyType)
    {
        // The opening balance is set before there is a top bar or a room to tell.
        if (!_game.IsInitialized)
            return;

        _ui.Header.RefreshCurrency(currencyType);
        ((_ui.CurrentMenuInStack ?? _ui.MainMenu) as ZodMenu)?.OnCurrencyRefresh();
        foreach (var zone in _zones.Find<ZodZoneController>(static zone => zone.IsBuilt))
            zone.CheckUpgradableZoneView();
        _gameplay.OnCurrencyUpdated();
    }
}
