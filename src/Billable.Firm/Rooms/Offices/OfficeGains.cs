using Billable.Firm.Data.Globals;
using Billable.Firm.People.Clients;
using Billable.Firm.Progression.Bonuses;
using Billable.Firm.Progression.Improvements;
using Billable.Firm.Progression.Marketing;
using Billable.Firm.Rooms.Offices.Procedures;
using Billable.Modules.Zones;

namespace Billable.Firm.Rooms.Offices;

/// <summary>
/// What an office's next level and its improvements are worth in money, so that they can be compared. Its cases are taken to
/// wait for their documents as long as before.
/// </summary>
public sealed class OfficeGains(
    IZonesSystem zones,
    IGlobalsSystem globals,
    ClientFees fees,
    ClientFlow clients,
    ProcedureFeatureService procedures
)
{
    /// <summary>What a procedure will pay once the office has its next level.</summary>
    public float GetFeeOfNextLevel(OfficeRoomController office) => fees.GetFee(office, office.ZodModel.NextLevel);

    /// <summary>What the next level adds in a game hour. For an unbuilt office, that is all that it earns.</summary>
    public float GetGainOfNextLevelPerHour(OfficeRoomController office) =>
        GetGainPerHour(office, GetFeeOfNextLevel(office), procedures.GetUsualDuration(office, office.ZodModel.NextLevel));

    /// <summary>What one more level adds in a game hour. Nothing, if it adds comfort and not money.</summary>
    public float GetGainPerHour(string zoneId, ImprovementModel improvement)
    {
        if (zones.Find(zoneId) is not OfficeRoomController { IsBuilt: true } office)
            return 0;

        var step = improvement.StatImproveFactor;
        var fee = office.GetReward();
        var baseDuration = ProcedureFeatureService.GetBaseDurationForProcedure(office);
        var duration = office.GetProcedureDuration(includeInstantJobChance: false);
        return improvement.StatToImprove switch
        {
            ZodBonusesConstants.LAWYER_INCOME => GetGainPerHour(
                office,
                fee + (ProcedureFeatureService.GetBaseRewardForProcedure(office) * step),
                duration
            ),
            ZodBonusesConstants.LAWYER_WORK_SPEED => GetGainPerHour(
                office,
                fee,
                Math.Max(duration - (step * baseDuration), ShortestDuration(baseDuration))
            ),
            _ => 0,
        };
    }

    private static float ShortestDuration(float baseDuration) => baseDuration * (1 - ZodBonusesService.MAX_REDUCTION);

    private float GetGainPerHour(OfficeRoomController office, float newFee, float newDuration)
    {
        var pace = CasesPerHour(office, office.GetProcedureDuration(includeInstantJobChance: false));
        var arrivals = clients.GetArrivalsByType().GetValueOrDefault(office.ProcedureType);

        // An office without a lawyer is judged as if it had one.
        var cases = clients.GetCases(office.ProcedureType) + (office.IsLawyerAvailable ? 0 : pace);
        var served = Math.Min(cases, arrivals);
        var servedThen = Math.Min(cases + CasesPerHour(office, newDuration) - pace, arrivals);
        var busyShare = cases > 0 ? served / cases : 1;
        return ((newFee - office.GetReward()) * pace * busyShare) + (newFee * (servedThen - served));
    }

    private float CasesPerHour(OfficeRoomController office, float duration) =>
        duration > 0 ? globals.GetInt(VendrelGlobalsConstants.SECONDS_PER_GAME_HOUR) / (duration + GetUsualWait(office)) : 0;

    // An office that has served nobody yet will wait for clients and documents as the others do.
    private float GetUsualWait(OfficeRoomController office) =>
        office.UsualWait > 0
            ? office.UsualWait
            : zones
                .Find<OfficeRoomController>(static other => other.UsualWait > 0)
                .Select(static other => other.UsualWait)
                .DefaultIfEmpty()
                .Average();
}
