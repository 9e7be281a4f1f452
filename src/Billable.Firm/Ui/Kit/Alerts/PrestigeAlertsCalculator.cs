using Billable.Engine.Injection;
using Billable.Firm.Ui.Menus.Travel;

namespace Billable.Firm.Ui.Kit.Alerts;

/// <summary>Calls when a new building can be entered.</summary>
public sealed class PrestigeAlertsCalculator : AlertsCalculator
{
    [Inject]
    private readonly UICityAdapter _cityAdapter = null!;

    protected override bool IsCalling => _cityAdapter.ShouldShowNewPrestigeAvailable();
}
