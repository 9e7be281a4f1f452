namespace Billable.Firm.People.Lawyers.Events;

public enum eDoctorEventType
{
    SALARY,
    LOSE_ATTRIBUTE,
    ADD_ATTRIBUTE,
}

public enum eAttributeActionType
{
    ADD,
    REMOVE,
}
