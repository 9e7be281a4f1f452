using Billable.Firm.Data.Design;
using Billable.Modules.Zones;

namespace Billable.Firm.Rooms;

/// <summary>Finds room templates in the design data.</summary>
public sealed class ZodZoneStaticModelsService(RuvAdevOzorudOvezo design) : IZoneStaticModelsService
{
    public ZoneStaticModel? FindZoneStaticModel(string id) => design.GetZone(id);
}
