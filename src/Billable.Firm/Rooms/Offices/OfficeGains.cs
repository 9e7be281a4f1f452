using Billable.Firm.Data.Globals;
using Billable.Firm.People.Clients;
using Billable.Firm.Progression.Bonuses;
using Billable.Firm.Progression.Improvements;
using Billable.Firm.Rooms.Offices.Procedures;
using Billable.Modules.Zones;

namespace Billable.Firm.Rooms.Offices;

/// <summary>What an office's next level and its improvements are worth in money, so that they can be compared.</summary>
public sealed class OfficeGains(IZonesSystem zones, IGlobalsSystem globals, ClientFees fees, ProcedureFeatureService procedures)
{
    /// <summary>What a procedure will pay once the office has its next level.</summary>
    public float GetFeeOfNextLevel(OfficeRoomController office) => fees.GetFee(office, office.ZodModel.NextLevel);

    /// <summary>What the next level adds in a game hour to an office that is never idle. For an unbuilt one, that is all.</summary>
    public float GetGainOfNextLevelPerHour(OfficeRoomController office) =>
        GetIncomePerHour(office, office.ZodModel.NextLevel) - (office.IsBuilt ? GetIncomePerHour(office, office.Model.Level) : 0);

    /// <summary>
    /// What one more level adds in a game hour to an office that is never idle. Nothing, if it adds comfort and not money.
    /// </summary>
    public float GetGainPerHour(string zoneId, ImprovementModel improvement)
    {
        if (zones.Find(zoneId) is not OfficeRoomController { IsBuilt: true } office)
            return 0;

        var step = improvement.StatImproveFactor;
        var baseDuration = ProcedureFeatureService.GetBaseDurationForProcedure(office);
        var duration = office.GetProcedureDuration(includeInstantJobChance: false);
        return improvement.StatToImprove switch
        {
            ZodBonusesConstants.LAWYER_INCOME => CasesPerHour(duration)
                * ProcedureFeatureService.GetBaseRewardForProcedure(office)
                * step,
            ZodBonusesConstants.LAWYER_WORK_SPEED => office.GetReward()
                * (
                    CasesPerHour(Math.Max(duration - (step * baseDuration), ShortestDuration(baseDuration)))
                    - CasesPerHour(duration)
                ),
            _ => 0,
        };
    }

    private static float ShortestDuration(float baseDuration) => baseDuration * (1 - ZodBonusesService.MAX_REDUCTION);

    private float GetIncomePerHour(OfficeRoomController office, int level) =>
        fees.GetFee(office, level) * CasesPerHour(procedures.GetUsualDuration(office, level));

    private float CasesPerHour(float duration) =>
        duration > 0 ? globals.GetInt(VendrelGlobalsConstants.SECONDS_PER_GAME_HOUR) / duration : 0;
}
