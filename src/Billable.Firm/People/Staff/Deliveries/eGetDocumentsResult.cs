namespace Billable.Firm.People.Staff.Deliveries;

/// <summary>How a courier's visit to a storage room went.</summary>
public enum eGetDocumentsResult
{
    SUCCESS,
    IS_FULL,
    STORAGE_NOT_FOUND,
}
