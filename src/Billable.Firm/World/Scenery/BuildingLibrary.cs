/*
 * Reads the kits and then the building plans of a content folder, and serves the finished
 * buildings as a list or by name. The kits must be complete first, since each building is
 * constructed with the whole dictionary of them. Instances come from Of, which goes through the
 * folder's Shared.
 */
using Billable.Engine.Content;
using Billable.Engine.Models;
using Billable.Firm.World.Scenery.Plans;

namespace Billable.Firm.World.Scenery;

/// <summary>The buildings under content/buildings/plans, furnished from the kits beside them.</summary>
public sealed class BuildingLibrary
{
    private BuildingLibrary(ContentFolder content)
    {
        var kits = new Dictionary<string, Kit>();
        foreach (var (name, node) in content.List("buildings/kits").SelectMany(file => content.LoadTree(file).Entries))
        {
            var kit = node.As<Kit>();
            // A base is looked up among the kits read so far, so a kit must come after the one it
            // builds on, in file order and then entry order.
            if (!kits.TryAdd(name.Name, kit.Base is { } basis ? kit.Over(basis.Resolve(kits, "earlier kit")) : kit))
                throw name.Origin.Error($"'{name}' is defined twice");
        }

        var models = ModelLibrary.Of(content);
        Buildings =
        [
            .. content
                .List("buildings/plans")
                .Select(file => new Building(
                    Path.GetFileNameWithoutExtension(file),
                    content.Load<BuildingPlan>(file),
                    kits,
                    models
                )),
        ];
    }

    public IReadOnlyList<Building> Buildings { get; }

    /// <summary>
    /// The name must match exactly, case included; an unknown one throws.
    /// </summary>
    public Building this[string name] =>
        Buildings.FirstOrDefault(building => building.Name == name)
        ?? throw new KeyNotFoundException($"There is no building '{name}'.");

    public static BuildingLibrary Of(ContentFolder content) => content.Shared(static folder => new BuildingLibrary(folder));

    /// <summary>Does the modelling that each building's first scene would otherwise wait for.</summary>
    public void Prepare() => Buildings.AsParallel().ForAll(building => building.Prepare());
}
