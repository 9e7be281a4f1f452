/*
 * Finds a person's display name in the localised texts by gender and name number.
 */
using Billable.Engine.Localisation;

namespace Billable.Firm.People;

/// <summary>What people are called.</summary>
public interface IZodPeopleNameService
{
    string GetName(ZodPeopleModel model);
}

/// <inheritdoc/>
public sealed class ZodPeopleNameService(Localizer texts) : IZodPeopleNameService
{
    /// <summary>
    /// A FEMALE model with NameId 7 asks for "EM_FEMALE_NAME_07".
    /// </summary>
    public string GetName(ZodPeopleModel model) => texts.Get($"EM_{model.Gender}_NAME_{model.NameId:00}", "EMPLOYEES");
}
