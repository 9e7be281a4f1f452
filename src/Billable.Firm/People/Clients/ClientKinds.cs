namespace Billable.Firm.People.Clients;

/// <summary>A client's way through the ICU, and out.</summary>
public enum eClientProcessState
{
    UNKNOWN,
    HEADING_ICU_QUEUE,
    ICU_QUEUE,
    HEADING_ICU_BED,
    ICU_BED,
    LEAVING,
}

/// <summary>What a client's bubble says: what they came for, or that there was no room, no seat or no end to the wait.</summary>
public enum eClientAlert
{
    PROCEDURE = 0,
    QUEUE = 3,
    SIT = 4,
    TIME = 5,
}
