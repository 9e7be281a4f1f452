using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Engine.StateMachines;
using Billable.Firm.LiveOps.Emergencies;
using Billable.Firm.LiveOps.Seasons;
using Billable.Firm.People.Behaviours;
using Billable.Firm.People.Clients;
using Billable.Firm.People.Looks;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.World.Buildings;

namespace Billable.Firm.People.Paramedics;

/// <summary>What a paramedic can be about.</summary>
public enum eParamedicState
{
    Work,
}

/// <inheritdoc/>
public sealed class ParamedicFSM : PeopleFsm<eParamedicState>;

/// <inheritdoc/>
public sealed class ParamedicGoToSubState : PeopleGoToSubStateBase<eParamedicState>;

/// <summary>An action of a paramedic.</summary>
public abstract class FsmParamedicAction : ZodPeopleStateMachineBaseAction
{
    [Inject]
    private readonly IEmergenciesSystem _emergencies = null!;

    protected ParamedicController Paramedic => (ParamedicController)Person;

    /// <summary>The emergency for which the paramedic was sent, for as long as it runs.</summary>
    protected EmergencyModel? Emergency =>
        _emergencies.CurrentEmergency is { Running: true, Model: var model }
        && model.UniqueId == Paramedic.Ambulance?.Model.EmergencyId
            ? model
            : null;
}

/// <summary>Asks whether the emergency for which the paramedic was sent still runs.</summary>
public sealed class IsValidEmergencyActive : FsmParamedicAction
{
    public MachineEvent YesEvent { get; set; }

    public MachineEvent NoEvent { get; set; }

    protected override void OnEnter() => Send(Emergency is null ? NoEvent : YesEvent);
}

/// <summary>Sets off for the vehicle's door.</summary>
public sealed class GoToAmbulance : FsmParamedicAction
{
    protected override void OnEnter()
    {
        if (Paramedic.Ambulance?.View is { } bay)
            Paramedic.Navigation.MoveTo(bay.AmbulanceEntryPoint.Position);
    }
}

/// <summary>Counts the paramedic as aboard.</summary>
public sealed class GetIntoAmbulance : FsmParamedicAction
{
    protected override void OnEnter() => Paramedic.Ambulance?.Employees.MountParamedic(Paramedic);
}

/// <summary>Sets off for the place where the crew comes and goes.</summary>
public sealed class GoToRest : FsmParamedicAction
{
    protected override void OnEnter()
    {
        if (Paramedic.Ambulance?.View is { } bay)
            Paramedic.Navigation.MoveTo(bay.ParamedicsSpawnPoint.Position);
    }
}

/// <summary>Shows or hides the wheelchair.</summary>
public sealed class ShowWheelchair : FsmParamedicAction
{
    public bool Active { get; set; }

    protected override void OnEnter() => Paramedic.ParamedicView?.SetWheelChairActive(Active);
}

/// <summary>Seats a new client of the emergency in the wheelchair. During a season it is one of the season's.</summary>
public sealed class SpawnPatient(ClientsSystem clients, ISeasonsSystem seasons) : FsmParamedicAction
{
    protected override void OnEnter()
    {
        if (Emergency is not { } emergency)
            return;

        var patient = clients.CreateClient(emergency.Disease, canBeSeasonal: false, forceSeasonal: seasons.IsSeasonActive);
        patient.Navigation.Stop();
        patient.SendEvent("WHEELCHAIR");
        patient.ClientModel.EmergencyId = emergency.UniqueId;
        Paramedic.SeatPatient(patient);
    }
}

/// <summary>Removes the client in the wheelchair, if there is one.</summary>
public sealed class DespawnPatient(ClientsSystem clients, PeopleEffects effects) : FsmParamedicAction
{
    protected override void OnEnter()
    {
        if (Paramedic.ReleasePatient() is not { } patient)
            return;

        if (patient.View is { } body)
            effects.Puff(body.Position);
        clients.RemoveClient(patient);
    }
}

/// <summary>Joins the shortest emergency queue of the offices that can take the client, first of those with a lawyer.</summary>
public sealed class EnterEmergencyQueue(IVendrelDependantDataProvider ids) : FsmParamedicAction
{
    public MachineEvent NoOfficeFound { get; set; }

    protected override void OnEnter()
    {
        if (FindOffice() is not { } office)
        {
            Log.Info("Office with emergency queue not found");
            Send(NoOfficeFound);
            return;
        }

        office.EmergencyQueue.TryToEnqueue(Paramedic);
        Paramedic.AssignedPatient?.AssociatedZone.AssociateZone(office, callAssociateEvent: true);
    }

    private OfficeRoomController? FindOffice()
    {
        var procedureType = ids.GetIdWithoutCityCode(Emergency?.Disease ?? "");
        return ZonesSystem
            .Find<OfficeRoomController>(office => office.ProcedureType == procedureType)
            .Where(office => office is { IsBuilt: true, EmergencyQueue: { IsOpen: true, IsFull: false } })
            .OrderByDescending(office => office.IsLawyerAvailable)
            .ThenBy(office => office.EmergencyQueue.Length)
            .ThenBy(office => office.HasClient)
            .FirstOrDefault();
    }
}

/// <summary>Changes the person's speed and remembers the old one, or goes back to that.</summary>
public sealed class UpdateMovingSpeed : ZodPeopleStateMachineBaseAction
{
    public bool SetOriginalSpeed { get; set; }

    public float NewSpeed { get; set; }

    public required Variable<float> OriginalSpeed { get; set; }

    protected override void OnEnter()
    {
        if (Person.View is not { } view)
            return;

        if (SetOriginalSpeed)
        {
            view.Speed = OriginalSpeed.Value;
            return;
        }

        OriginalSpeed.Value = view.Speed;
        view.Speed = NewSpeed;
    }
}
