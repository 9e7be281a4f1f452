using Billable.Engine.StateMachines;
using Billable.Engine.Timing;
using Billable.Firm.Rooms.Receptions;

namespace Billable.Firm.People.Behaviours;

/// <summary>Waits a random while, and sends an event as soon as a client stands at the receptionist's booth.</summary>
public sealed class ReceptionistAwaitClient(Dice dice) : ZodPeopleStateMachineBaseAction
{
    private float _secondsLeft;

    public float Min { get; set; }

    public float Max { get; set; }

    public MachineEvent ClientReady { get; set; }

    protected override void OnEnter()
    {
        _secondsLeft = dice.Range(Min, Max);
        KeepRunning();
    }

    protected override void OnUpdate(float deltaTime)
    {
        _secondsLeft -= deltaTime;
        if (OwnRoom is ReceptionBoothController { HasClient: true })
            Send(ClientReady);
        else if (_secondsLeft <= 0)
            Finish();
    }
}
