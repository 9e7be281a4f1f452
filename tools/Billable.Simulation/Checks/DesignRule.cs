using Billable.Engine.Content;
using Billable.Framework.GameData;
using Billable.Framework.GameData.Json;
using Billable.LocalServer.Design;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Newtonsoft.Json.Serialization;

namespace Billable.Simulation.Checks;

/// <summary>The design tables read into the game's own model with no field left over and none of the wrong kind.</summary>
public sealed class DesignRule : ICheckRule
{
    public IEnumerable<string> Check(SimulatedGame game)
    {
        var tables = DesignTables.Load(game.Get<ContentFolder>());
        var model = game.Get<IGameStaticModel>();
        var reader = game.Get<JsonSystem>().CreateSerializer();
        reader.MissingMemberHandling = MissingMemberHandling.Error;
        var known = ((JsonObjectContract)reader.ContractResolver.ResolveContract(model.GetType())).Properties;

        return tables
            .Properties()
            .SelectMany(table =>
                known.Contains(table.Name)
                    ? Fields(table).Select(field => Problem(table.Name, field))
                    : [$"{DesignTables.OriginOf(table.Value)}: the game has no table '{table.Name}'"]
            )
            .OfType<string>()
            .Distinct();

        // Each field is read alone, in a row of its own, so that every mistake is found and has its line.
        string? Problem(string table, JProperty field)
        {
            try
            {
                reader.Populate(new JObject { [table] = new JObject { ["row"] = new JObject(field) } }.CreateReader(), model);
                return null;
            }
            catch (JsonException error)
            {
                return $"{DesignTables.OriginOf(field)}: {table}.{field.Name}: {error.Message.Split(". Path '")[0]}";
            }
        }
    }

    /// <summary>Leaves out the id, which every row has as its key even when its record does not hold it.</summary>
    private static IEnumerable<JProperty> Fields(JProperty table) =>
        ((JObject)table.Value).PropertyValues().SelectMany(row => row.Children<JProperty>()).Where(field => field.Name != "id");
}
