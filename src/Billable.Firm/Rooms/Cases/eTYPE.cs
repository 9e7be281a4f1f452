namespace Billable.Firm.Rooms.Cases;

/// <summary>The kinds of case.</summary>
public enum eTYPE
{
    SPECIAL,
    BAD_TYPE,
}
