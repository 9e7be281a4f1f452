using Billable.Engine.Injection;
using Billable.Firm.LiveOps.Seasons;

namespace Billable.Firm.Rooms.Offices.Procedures;

/// <summary>Lists the procedure types of the current building.</summary>
public interface IProcedureTypesProvider
{
    List<string> GetProcedureTypes();
}

/// <summary>Leaves the answer to the season's rules.</summary>
public sealed class ProcedureTypesProvider : IProcedureTypesProvider
{
    [Inject]
    private readonly SeasonProceduresFeature _seasonProcedures = null!;

    public List<string> GetProcedureTypes() => _seasonProcedures.GetProcedureTypes();
}
