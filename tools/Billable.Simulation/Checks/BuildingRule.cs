using Billable.Engine.Content;
using Billable.Firm.World.Scenery;

namespace Billable.Simulation.Checks;

/// <summary>Every zone of every building has the slots its people need, and each can be walked to from the street.</summary>
public sealed class BuildingRule : ICheckRule
{
    public IEnumerable<string> Check(SimulatedGame game) =>
        BuildingLibrary
            .Of(game.Get<ContentFolder>())
            .Buildings.SelectMany(building => BuildingSurvey.Inspect(game.Stage, building.Name));
}
