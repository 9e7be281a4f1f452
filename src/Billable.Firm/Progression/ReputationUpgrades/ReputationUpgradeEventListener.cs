using Billable.Engine.Injection;
using Billable.Firm.People.Clients;
using Billable.Firm.People.Staff;
using Billable.Firm.People.Staff.Deliveries;

namespace Billable.Firm.Progression.ReputationUpgrades;

/// <summary>Walking speeds are set once, not read at each step, so they are set again when an upgrade changes them.</summary>
public sealed class ReputationUpgradeEventListener
{
    [Inject]
    private readonly EmployeesSystem _employees = null!;

    [Inject]
    private readonly ClientsSystem _clients = null!;

    public void OnBonusSetActive(ReputationUpgradeModel upgrade)
    {
        if (upgrade.StaticModel.Type != eReputationUpgradeType.MOVEMENT_SPEED)
            return;
        if (upgrade.StaticModel.Target == eReputationUpgradeTarget.DELIVERY)
            _employees.Find<DeliveryWorkerController>(_ => true, true).ForEach(worker => worker.UpdateSpeed());
        else if (upgrade.StaticModel.Target == eReputationUpgradeTarget.PATIENTS)
            _clients.UpdatePatientsSpeed();
    }
}
