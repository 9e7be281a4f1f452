using Billable.Firm.LiveOps.Ambulances;
using Billable.Firm.LiveOps.Emergencies;
using Billable.Simulation;

namespace Billable.Playthrough.Tests.LiveOps.Emergencies;

/// <summary>A test on a firm that serves traffic cases and has one basic van.</summary>
public abstract class EmergencyTest(Func<GameSetup, GameSetup>? adjust = null) : FirmTest(adjust)
{
    protected const string Tutorial = EmergencyStaticModel.TutorialId;
    protected const string Small = "SMALL_TICKETS";

    protected EmergencyDriver Emergencies => field ??= new EmergencyDriver(Firm);

    protected EmergenciesSystem System => Emergencies.System;

    protected AmbulanceController OpenFirm()
    {
        Firm.OpenForBusiness();
        return Emergencies.Open();
    }

    /// <summary>Plays until the next emergency has been drawn and its rewards fixed.</summary>
    protected EmergencyController AwaitDraw()
    {
        Firm.PlayUntil(() => System.Drawn is { State: eEmergencyState.DELAYED }, limitSeconds: 30);
        return System.Drawn!;
    }
}
