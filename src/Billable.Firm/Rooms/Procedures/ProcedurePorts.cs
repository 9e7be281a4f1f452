namespace Billable.Firm.Rooms.Procedures;

/// <summary>Makes new procedures and restores saved ones.</summary>
public interface IProcedureGeneratorService
{
    ProcedureModel Generate(string procedureId, string zoneId, string procedureType);

    ProcedureModel GenerateFromPersistent(ProcedurePersistentModel record);
}

/// <summary>What spares a new procedure some or all of its documents.</summary>
public interface IProcedureGeneratorBonusService
{
    /// <summary>Asking may use up a charge of a skill.</summary>
    bool CheckNoRequisitesProcedure(string zoneId, string procedureType);

    int GetLessDocumentAmount(string documentId, string zoneId, string procedureType);
}
