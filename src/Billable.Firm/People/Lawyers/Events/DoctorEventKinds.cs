namespace Billable.Firm.People.Lawyers.Events;

/// <summary>What a lawyer's event is about.</summary>
public enum eDoctorEventType
{
    SALARY,
    LOSE_ATTRIBUTE,
    ADD_ATTRIBUTE,
}

/// <summary>Whether an event gave an attribute or took one.</summary>
public enum eAttributeActionType
{
    ADD,
    REMOVE,
}
