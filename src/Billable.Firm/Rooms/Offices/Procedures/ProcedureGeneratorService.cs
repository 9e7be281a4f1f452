using Billable.Engine.Timing;
using Billable.Firm.Data.Design;

namespace Billable.Firm.Rooms.Offices.Procedures;

/// <summary>Makes new procedures and restores saved ones.</summary>
public interface IProcedureGeneratorService
{
    ProcedureModel Generate(string procedureId, string zoneId, string procedureType);

    ProcedureModel GenerateFromPersistent(ProcedurePersistentModel record);
}

/// <summary>Draws the documents that a new procedure needs.</summary>
public sealed class ProcedureGeneratorService(RuvAdevOzorudOvezo design, IProcedureGeneratorBonusService bonuses, Dice dice)
    : IProcedureGeneratorService
{
    public ProcedureModel Generate(string procedureId, string zoneId, string procedureType)
    {
        var template =
            design.GetProcedure(procedureId) ?? throw new KeyNotFoundException($"There is no procedure {procedureId}.");
        var requisites = new OrderedDictionary<string, int>();
        if (!bonuses.CheckNoRequisitesProcedure(zoneId, procedureType))
        {
            foreach (var (documentId, min, max) in template.ElementIds.Zip(template.MinAmounts, template.MaxAmounts))
            {
                if (dice.Range(min, max) - bonuses.GetLessDocumentAmount(documentId, zoneId, procedureType) is > 0 and var amount)
                    requisites[documentId] = amount;
            }
        }

        return new ProcedureModel(template, requisites);
    }

    // A procedure that has since left the design data is still seen through, and can be saved again meanwhile.
    public ProcedureModel GenerateFromPersistent(ProcedurePersistentModel record) =>
        new(design.GetProcedure(record.StaticModelId) ?? new() { Id = record.StaticModelId }, new(record.Requisites));
}
