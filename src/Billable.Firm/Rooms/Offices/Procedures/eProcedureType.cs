namespace Billable.Firm.Rooms.Offices.Procedures;

/// <summary>The procedure types as older saves name them.</summary>
public enum eProcedureType
{
    TRAFFIC,
    DIVORCE,
    HACKING,
    DENTIST,
}
