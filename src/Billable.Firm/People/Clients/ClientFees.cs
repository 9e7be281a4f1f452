using Billable.Firm.Progression.Bonuses;
using Billable.Firm.Progression.Skills;
using Billable.Firm.Rooms.Offices;

namespace Billable.Firm.People.Clients;

/// <summary>What a client pays an office: the fee of its level, raised by bonuses and by a running skill.</summary>
public sealed class ClientFees(SkillService skills, ZodBonusesService bonuses)
{
    public float GetFee(OfficeRoomController office, int level)
    {
        var premium = skills.SearchActiveSkillWithAffectedZone(eSkillType.PREMIUM_MEDICINE, office.Model.Template.Id);

        // A factor such as 1.2 is not exact, and would leave the sum of the fees a hair below what the player reads.
        return MathF.Round(GetUsualFee(office, level) * (1 + (premium?.Model.Bonus ?? 0)), 2);
    }

    /// <summary>Without the skill, which is for a number of cases.</summary>
    public float GetUsualFee(OfficeRoomController office, int level)
    {
        var type = office.ProcedureType;
        var id = office.Model.Id;
        var baseFee = office.ZodModel.GetProcedureRewardAmount(level);

        // It is the sum of many bonuses, whose small errors would show in a fee of millions: 7,149,998 for 7,150,000.
        var multiplier = MathF.Round(bonuses.GetTotalProcedureProfitMultiplier(type, id, applyImprovements: true), 4);
        return (baseFee * multiplier) + bonuses.GetTotalProcedureProfitAbsolute(type, id);
    }
}
