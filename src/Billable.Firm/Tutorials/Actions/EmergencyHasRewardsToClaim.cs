using Billable.Engine.StateMachines;
using Billable.Firm.LiveOps.Emergencies;

namespace Billable.Firm.Tutorials.Actions;

/// <summary>Asks whether the current emergency has served enough clients for a reward.</summary>
public sealed class EmergencyHasRewardsToClaim(IEmergenciesSystem emergencies) : StateAction
{
    public MachineEvent YesEvent { get; set; }

    public MachineEvent NoEvent { get; set; }

    protected override void OnEnter() =>
        Send(emergencies.CurrentEmergency is { Model.AnyRewardAchieved: true } ? YesEvent : NoEvent);
}
