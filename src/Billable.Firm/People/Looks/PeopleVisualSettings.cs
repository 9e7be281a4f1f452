using Billable.Firm.Rooms.Offices.Procedures;

namespace Billable.Firm.People.Looks;

/// <summary>Which looks each type of person has, and which animators clients move by.</summary>
public sealed class PeopleVisualSettings
{
    public const string Folder = "People";
    public const string CommonAnimator = "person";

    /// <summary>Clients whose procedure is not listed use the common animator.</summary>
    public Dictionary<eProcedureType, string> PeopleAnimators { get; } = [];

    /// <summary>By season id; the common animator for a season that is not listed.</summary>
    public Dictionary<string, string> PeopleSeasonalAnimators { get; } = [];

    /// <summary>How the ids of the type's looks begin; a number follows.</summary>
    public static string PrefixOf(eZodPeopleType type) =>
        type == eZodPeopleType.SPECIAL_CLIENT ? "special_case_" : $"{type}_".ToLowerInvariant();
}
