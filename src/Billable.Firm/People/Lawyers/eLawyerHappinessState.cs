namespace Billable.Firm.People.Lawyers;

public enum eLawyerHappinessState
{
    UNKNOWN,
    NEUTRAL,
    ANGRY,
    HAPPY,
}
