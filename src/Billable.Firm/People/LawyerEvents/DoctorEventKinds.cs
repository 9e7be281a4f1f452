/*
 * Names the kinds of doctor event and the two attribute actions.
 */
namespace Billable.Firm.People.LawyerEvents;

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
