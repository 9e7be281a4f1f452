/*
 * Builds one building through the same BuildingScene as the game, but acts as its own dresser.
 * Slots get a bare view that only carries its plan and type, and zones and the building get no
 * views at all. Callers construct it, take zones from Rig, and set each one's state through Show,
 * which does by hand what a running game would otherwise drive.
 */
using Autofac;
using Billable.Engine;
using Billable.Engine.Content;
using Billable.Engine.Tree;
using Billable.Firm.World.Scenery.Plans;
using Billable.Modules.SceneParts;
using Billable.Modules.Zones;

namespace Billable.Firm.World.Scenery;

/// <summary>A building on a stage with no game behind it, whose zones are set by hand: for pictures, checks and tests.</summary>
public sealed class Showroom : ISceneryDresser
{
    public Showroom(Stage stage, string building)
    {
        var root = new Node(building);
        // The container builder only satisfies the signature; nothing here builds a container from
        // it.
        new BuildingScene(BuildingLibrary.Of(stage.Get<ContentFolder>())[building], this, stage).Build(
            root,
            new ContainerBuilder()
        );
        Rig = stage.Root.AddChild(root).Require<BuildingRig>();
    }

    public BuildingRig Rig { get; }

    /// <summary>The zone's own slots, those of its chairs included.</summary>
    public static IEnumerable<(SlotPlan Plan, BaseSlotView View)> SlotsOf(ZoneRig zone) =>
        zone
            .Node.Children.Concat(zone.Chairs?.Subtree(includeInactive: true) ?? [])
            .Select(node => node.Get<PlannedSlot>())
            .OfType<PlannedSlot>()
            .Select(slot => (slot.Plan, (BaseSlotView)slot));

    /// <summary>
    /// Look 0 is the unbuilt state: it still loads its own pieces, but hides the static objects and
    /// chairs and leaves the shelves alone.
    /// </summary>
    public static void Show(ZoneRig zone, int look, bool underConstruction = false)
    {
        zone.Roof.Active = false;
        Load(zone.Node, zone.LookPrefix, underConstruction ? $"{look:00}_Building" : $"{look:00}");
        foreach (var node in zone.StaticObjects.Concat(zone.Chairs?.Children ?? []))
            node.Active = look > 0;
        zone.Vehicle?.ShowLook(look);
        // Stock models are numbered from 0, the empty shelf, so 4 of them end at "03" and look 6
        // shows that one.
        if (look > 0 && zone.Plan.Kit.Shelves.Count is > 0 and var stocks)
            Load(zone.Anchors[ZoneAnchor.Shelves], zone.ShelvesPrefix, $"{Math.Min(look, stocks - 1):00}");

        static void Load(Node parent, string prefix, string suffix) =>
            new PrefabCollectionLoader(ZoneRig.PieceFolder, prefix, parent).Load(suffix);
    }

    BaseSlotView ISceneryDresser.CreateSlotView(SlotPlan slot) => new PlannedSlot(slot);

    void ISceneryDresser.DressZone(ZoneRig zone) { }

    void ISceneryDresser.DressBuilding(BuildingRig building) { }

    private sealed class PlannedSlot(SlotPlan plan) : BaseSlotView
    {
        public SlotPlan Plan => plan;

        public override int Type => (int)plan.Type;
    }
}
