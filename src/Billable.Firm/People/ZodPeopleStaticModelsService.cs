using Billable.Firm.Data.Design;
using Billable.Modules.People;

namespace Billable.Firm.People;

/// <summary>Finds people's templates in the design data.</summary>
public sealed class ZodPeopleStaticModelsService(RuvAdevOzorudOvezo design) : IPeopleStaticModelsService
{
    public PeopleStaticModel? FindPeopleStaticModel(string id) => design.GetPeople(id);
}
