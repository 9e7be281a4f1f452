using Billable.Firm.Rooms.Offices.Procedures;

namespace Billable.Firm.Rooms.Offices;

/// <summary>Gives an office its next procedure, or the one that it saved.</summary>
public interface IOfficeRoomProcedureGeneratorService
{
    ProcedureModel CreateProcedure(OfficeRoomController office);

    ProcedureModel GenerateFromPersistent(ProcedurePersistentModel record);
}

/// <summary>Draws the procedure of an office's level.</summary>
public sealed class ZodOfficeRoomProcedureGeneratorService(IProcedureGeneratorService generator)
    : IOfficeRoomProcedureGeneratorService
{
    public ProcedureModel CreateProcedure(OfficeRoomController office) =>
        generator.Generate(office.ZodModel.GetProcedureId(office.Model.Level), office.Model.Id, office.ProcedureType);

    public ProcedureModel GenerateFromPersistent(ProcedurePersistentModel record) => generator.GenerateFromPersistent(record);
}
