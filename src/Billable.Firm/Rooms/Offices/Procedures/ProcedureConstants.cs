namespace Billable.Firm.Rooms.Offices.Procedures;

/// <summary>The kinds of case that clients bring to each building.</summary>
public static class ProcedureConstants
{
    public static readonly IReadOnlyDictionary<string, IReadOnlyList<string>> PROCEDURES = new Dictionary<
        string,
        IReadOnlyList<string>
    >
    {
        ["OFFICE_01"] = ["TRAFFIC", "DIVORCE", "HACKING"],
        ["OFFICE_02"] = ["H02_TRAFFIC", "H02_DIVORCE", "H02_HACKING", "H02_DENTIST"],
    };
}
