/*
 * Turns a booster's changes into screen updates: a ready one refreshes the main menu's widget,
 * while a start or an end first closes the popup that offers it.
 */
using Billable.Engine.Injection;
using Billable.Firm.Ui.Stack;

namespace Billable.Firm.LiveOps.Emergencies;

/// <summary>Hears a booster come, start and end.</summary>
public interface IEmergenciesBoosterEventsListener
{
    void OnBoosterDeactivated(EmergenciesBoosterController booster);

    void OnBoosterActivated(EmergenciesBoosterController booster);

    void OnBoosterReady(EmergenciesBoosterController booster);
}

/// <summary>Keeps the booster's widget and popup up to date.</summary>
public sealed class EmergenciesBoosterEventsListener : IEmergenciesBoosterEventsListener
{
    [Inject]
    private readonly ZodUISystem _ui = null!;

    public void OnBoosterDeactivated(EmergenciesBoosterController booster) => WithdrawOffer();

    public void OnBoosterActivated(EmergenciesBoosterController booster) => WithdrawOffer();

    public void OnBoosterReady(EmergenciesBoosterController booster) => _ui.MainMenu.RefreshEmergenciesBooster();

    private void WithdrawOffer()
    {
        // A start and an end share this path, since after either of them the offer in the popup no
        // longer stands.
        _ui.EmergenciesBoosterPopupController.TryHide();
        _ui.MainMenu.RefreshEmergenciesBooster();
    }
}
