using Billable.Engine.Content;
using Billable.LocalServer.Design;
using Newtonsoft.Json;

namespace Billable.Simulation.Checks.Tables;

/// <summary>A rule that the design tables must keep for the game to be playable.</summary>
public abstract class TableRule : ICheckRule
{
    public IEnumerable<string> Check(SimulatedGame game)
    {
        try
        {
            return Check(new Design(game, DesignTables.Load(game.Get<ContentFolder>())));
        }
        catch (JsonException)
        {
            // DesignRule says which field it is, and where.
            return ["the design tables cannot be read, so their rules were not applied"];
        }
    }

    public abstract IEnumerable<string> Check(Design design);
}
