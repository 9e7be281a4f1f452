using Billable.Modules.Cities;
using Billable.Modules.Walk;

namespace Billable.Firm.World.Buildings;

/// <summary>Has the walkable floor scanned when a building has loaded.</summary>
public sealed class ZodCityParhfindingSystem(IPathfindingSystem pathfinding) : ICityPathfindingSystem
{
    public void Rebuild() => pathfinding.Rebuild();
}
