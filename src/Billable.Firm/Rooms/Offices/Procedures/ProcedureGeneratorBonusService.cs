using Billable.Engine.Timing;
using Billable.Firm.Progression.Bonuses;
using Billable.Firm.Progression.Skills;

namespace Billable.Firm.Rooms.Offices.Procedures;

/// <summary>What spares a new procedure some or all of its documents.</summary>
public interface IProcedureGeneratorBonusService
{
    /// <summary>Asking may use up a charge of a skill.</summary>
    bool CheckNoRequisitesProcedure(string zoneId, string procedureType);

    int GetLessDocumentAmount(string documentId, string zoneId, string procedureType);
}

/// <summary>Spares documents through skills, a lawyer's attributes and improvements.</summary>
public sealed class ProcedureGeneratorBonusService(Dice dice, SkillService skills, ZodBonusesService bonuses)
    : IProcedureGeneratorBonusService
{
    public bool CheckNoRequisitesProcedure(string zoneId, string procedureType) =>
        skills.TryUse(eSkillType.SKILLFUL_TREATMENT, zoneId) is not null || dice.Chance(bonuses.GetNoDocumentsChance(zoneId));

    public int GetLessDocumentAmount(string documentId, string zoneId, string procedureType) =>
        bonuses.GetLessDocumentAmount(documentId, zoneId, procedureType, applyImprovements: true);
}
