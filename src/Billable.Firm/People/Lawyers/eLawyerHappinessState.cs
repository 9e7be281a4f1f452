/*
 * Lists the moods, with UNKNOWN as the zero value that a save without a mood yields and that
 * loading turns into NEUTRAL.
 */
namespace Billable.Firm.People.Lawyers;

/// <summary>A lawyer's mood.</summary>
public enum eLawyerHappinessState
{
    UNKNOWN,
    NEUTRAL,
    ANGRY,
    HAPPY,
}
