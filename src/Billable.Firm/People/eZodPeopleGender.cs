namespace Billable.Firm.People;

/// <summary>Chooses the list that a person's name comes from.</summary>
public enum eZodPeopleGender
{
    UNDEFINED = 0,
    MALE = 1,
    FEMALE = 2,
}
