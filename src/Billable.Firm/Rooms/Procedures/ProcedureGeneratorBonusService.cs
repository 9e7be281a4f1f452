/*
 * Decides which documents a new procedure is spared. The skill is tried first and the dice are
 * thrown just when it gives nothing, so a used skill needs no luck.
 */
using Billable.Engine.Injection;
using Billable.Engine.Timing;
using Billable.Firm.Progression.Bonuses;
using Billable.Firm.Progression.Skills;

namespace Billable.Firm.Rooms.Procedures;

/// <summary>Spares documents through skills, a lawyer's attributes and improvements.</summary>
public sealed class ProcedureGeneratorBonusService(Dice dice) : IProcedureGeneratorBonusService
{
    /// <summary>
    /// Injection fills this field and the next; in an instance made by hand both stay null and the
    /// first question throws.
    /// </summary>
    [Inject] private readonly SkillService _skills = null!;
    [Inject] private readonly ZodBonusesService _bonuses = null!;

    public bool CheckNoRequisitesProcedure(string zoneId, string procedureType) =>
        _skills.TryUse(eSkillType.SKILLFUL_TREATMENT, zoneId) is not null || dice.Chance(_bonuses.GetNoDocumentsChance(zoneId));

    public int GetLessDocumentAmount(string documentId, string zoneId, string procedureType) =>
        _bonuses.GetLessDocumentAmount(documentId, zoneId, procedureType, applyImprovements: true);
}
