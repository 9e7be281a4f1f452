using Billable.Engine.Injection;
using Billable.Firm.Progression.Bonuses;
using Billable.Firm.Rooms;
using Billable.Modules.Zones;

namespace Billable.Firm.Progression.Improvements;

/// <summary>What research takes off the price of a room's improvements.</summary>
public sealed class ZodImprovementBonusProvider
{
    [Inject]
    private readonly IZonesSystem _zones = null!;

    [Inject]
    private readonly ZodBonusesService _bonuses = null!;

    public float GetImprovementCostMultiplier(string localId) =>
        _zones.Find(localId) is ZodZoneController room
            ? 1 - _bonuses.GetInvestigationOfficeImprovementDiscount(room.Model.Template.ZoneType)
            : 1;
}
