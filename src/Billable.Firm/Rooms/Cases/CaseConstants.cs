namespace Billable.Firm.Rooms.Cases;

/// <summary>Texts with a meaning of their own in case definitions.</summary>
public static class CaseConstants
{
    public const string NONE = "-";
    public const string CONTROLLER_SPECIAL = "special";
}
