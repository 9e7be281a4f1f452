using System.Globalization;
using Billable.Engine.Injection;
using Billable.Firm.People;
using Billable.Firm.Rooms.Cases;

namespace Billable.Firm.Rooms.Meetings;

/// <summary>Makes a special case and its client, whose look and name are the number in the case's id.</summary>
public sealed class ZodCasesSystem(CaseSystem cases, Injector injector, IZodPeopleSystem people)
{
    private const string ClientTemplate = "SPECIAL_CLIENT";

    public ZodSpecialCaseController? CreateSpecialCase(string staticId)
    {
        if (
            cases.CreateCase(staticId) is not { } legalCase
            || !int.TryParse(staticId.Split('_').ElementAtOrDefault(1), CultureInfo.InvariantCulture, out var number)
            || people.CreateController(ClientTemplate) is not { } client
        )
            return null;

        client.AssignSpecificVisualAndName(number, number);
        return injector.Inject(new ZodSpecialCaseController(legalCase, client));
    }
}
