using Billable.Firm.World.Scenery.Plans;
using Billable.Modules.Zones;

namespace Billable.Firm.World.Scenery;

/// <summary>Puts the game's own components on a building's nodes, while the scene is still inert.</summary>
public interface ISceneryDresser
{
    /// <summary>A view that reports the slot's type. The scene places it and sets its animation and dependency.</summary>
    BaseSlotView CreateSlotView(SlotPlan slot);

    /// <summary>Adds the zone's view to <see cref="ZoneRig.Node"/>. A room comes before its stations.</summary>
    void DressZone(ZoneRig zone);

    /// <summary>Adds the city's view to <see cref="BuildingRig.CityView"/>, after every zone.</summary>
    void DressBuilding(BuildingRig building);
}
