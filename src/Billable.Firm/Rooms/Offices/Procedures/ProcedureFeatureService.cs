using Billable.Engine.Timing;
using Billable.Firm.People.Clients;
using Billable.Firm.Progression.Bonuses;
using Billable.Firm.Progression.Skills;

namespace Billable.Firm.Rooms.Offices.Procedures;

/// <summary>How long an office's procedure takes, what it pays and what it still lacks.</summary>
public sealed class ProcedureFeatureService(Dice dice, SkillService skills, ZodBonusesService bonuses, ClientFees fees)
{
    public static float GetBaseDurationForProcedure(OfficeRoomController office) =>
        office.Model.GetJobDuration(office.Model.Level);

    public static float GetBaseRewardForProcedure(OfficeRoomController office) =>
        office.ZodModel.GetProcedureRewardAmount(office.Model.Level);

    public static OrderedDictionary<string, int> GetNeededDocuments(OfficeRoomController office)
    {
        var needed = new OrderedDictionary<string, int>();
        foreach (var (documentId, amount) in office.CurrentProcedure?.GetRequisites() ?? [])
        {
            if (amount - office.Storage.GetTotalStoredElementsOfType(documentId) is > 0 and var missing)
                needed[documentId] = missing;
        }

        return needed;
    }

    // Asked every frame, so it does not build the list.
    public static bool HasAllRequiredDocuments(OfficeRoomController office)
    {
        if (office.CurrentProcedure is not { } procedure)
            return true;

        foreach (var (documentId, amount) in procedure.GetRequisites())
        {
            if (office.Storage.GetTotalStoredElementsOfType(documentId) < amount)
                return false;
        }

        return true;
    }

    /// <summary>
    /// Including the chance draws it and may use up a charge of a skill, so only a job that is starting should.
    /// </summary>
    public float GetProcedureDuration(OfficeRoomController office, bool includeInstantJobChance) =>
        includeInstantJobChance && CheckInstantProcedure(office, office.ProcedureType)
            ? 0
            : GetUsualDuration(office, office.Model.Level);

    /// <summary>Without the chance that a procedure takes no time.</summary>
    public float GetUsualDuration(OfficeRoomController office, int level) =>
        office.Model.GetJobDuration(level)
        * bonuses.GetTotalProcedureSpeedMultiplier(office.ProcedureType, office.Model.Id, applyImprovements: true);

    public bool CheckInstantProcedure(OfficeRoomController office, string procedureType) =>
        skills.TryUse(eSkillType.QUICK_ANALYSIS, office.Model.Template.Id) is not null
        || dice.Chance(bonuses.GetInstantJobChance(procedureType, office.Model.Id));

    public float GetProcedureReward(OfficeRoomController office) => fees.GetFee(office, office.Model.Level);
}
