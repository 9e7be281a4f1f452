using Billable.Modules.TimedJobs;

namespace Billable.Firm.LiveOps.Ambulances;

/// <summary>What a bay tells its vehicle.</summary>
public interface IAmbulanceDataProvider
{
    int GetAmbulanceCapacity();

    /// <summary>The chance of one more client on a trip.</summary>
    float GetExtraPatientBonus();

    ITimedJobSpeedFactorService CreateTimedJobSpeedFactorService();
}
