using Billable.Engine.Injection;
using Billable.Firm.LiveOps.Seasons;

namespace Billable.Firm.Rooms.Procedures;

/// <summary>The procedure types as older saves name them.</summary>
public enum eProcedureType
{
    TRAFFIC,
    DIVORCE,
    HACKING,
    DENTIST,
}

/// <summary>The kinds of case that clients bring to each building.</summary>
public static class ProcedureConstants
{
    public static readonly IReadOnlyDictionary<string, IReadOnlyList<string>> PROCEDURES =
        new Dictionary<string, IReadOnlyList<string>>
        {
            ["OFFICE_01"] = ["TRAFFIC", "DIVORCE", "HACKING"],
            ["OFFICE_02"] = ["H02_TRAFFIC", "H02_DIVORCE", "H02_HACKING", "H02_DENTIST"],
        };
}

/// <summary>Lists the procedure types of the current building.</summary>
public interface IProcedureTypesProvider
{
    List<string> GetProcedureTypes();
}

/// <summary>Leaves the answer to the season's rules.</summary>
public sealed class ProcedureTypesProvider : IProcedureTypesProvider
{
    [Inject] private readonly SeasonProceduresFeature _seasonProcedures = null!;

    public List<string> GetProcedureTypes() => _seasonProcedures.GetProcedureTypes();
}
