/*
 * Builds the node tree of one building's scene and reports the finished parts to the dresser.
 * Build lays the surroundings, interiors and navigation first, then rigs the rooms and their
 * stations recursively into one list. Street life and the building rig both read that list, so
 * they come after it. Along the way each zone's looks and shelf stock are registered as named
 * templates in the stage's resources, to be drawn from the zone's art.
 */
using System.Numerics;
using Autofac;
using Billable.Engine;
using Billable.Engine.Animation;
using Billable.Engine.Collision;
using Billable.Engine.Content;
using Billable.Engine.Graphics;
using Billable.Engine.Paths;
using Billable.Engine.Tree;
using Billable.Firm.World.Figures;
using Billable.Firm.World.Scenery.Drawing;
using Billable.Firm.World.Scenery.Plans;
using Billable.Firm.World.Visuals;
using Billable.Modules.Cameras;
using Billable.Modules.Cities;
using Footprint = Billable.Engine.Models.Footprint;

namespace Billable.Firm.World.Scenery;

/// <summary>A building as a city's scene: its street, its zones, the ground people walk on and the camera's limits.</summary>
public sealed class BuildingScene(Building building, ISceneryDresser dresser, Stage stage) : ISceneDefinition
{
    // Zones may be given any visual level; those past a kit's last look show the last.
    private const int HighestLook = 30;
    /// <summary>
    /// Extra walkable ground beyond the extent on its maximum sides only; the minimum sides get one
    /// unit.
    /// </summary>
    private const float WalkableMargin = 6f;

    public string Name => building.Name;

    public void Build(Node root, ContainerBuilder builder)
    {
        stage.Get<RenderWorld>().Lighting = Viewpoint.Daylight;
        var surroundings = root.AddChild("Surroundings");
        AddSurroundings(surroundings);
        AddInteriors(root.AddChild("Interiors"));
        AddNavigation(root.AddChild("Navigation"));

        // AddZone appends a room and then its stations, which is the order that BuildingRig.Zones
        // promises.
        var zones = new List<ZoneRig>();
        var rooms = root.AddChild("Rooms");
        foreach (var room in building.Rooms)
            AddZone(rooms, room, zones);

        // Must follow the loop above, as the vehicles belong to the rigged zones. Only zones whose
        // kit has a road vehicle pass the filter, and the null-forgiving mark relies on the rigger
        // having given those a vehicle.
        var vans = zones.Where(zone => zone.Plan.Kit.Vehicle is { UsesRoad: true }).Select(zone => zone.Vehicle!).ToList();
        new StreetLife(building, FigureLibrary.Of(stage.Get<ContentFolder>()), vans).AddTo(surroundings);

        var cityView = root.AddChild(new Node("CityView") { Tag = CityController.CITY_TAG });
        // The dresser gets the building last, when each zone has already been through DressZone
        // and the list of zones is full.
        dresser.DressBuilding(
            root.Add(
                new BuildingRig
                {
                    Building = building,
                    Zones = zones,
                    CityView = cityView,
                    ZoomPoint = cityView.AddPoint("ZoomPoint", building.Plan.Focus.AtHeight()),
                    CameraLimits = CameraMarkers.Around(cityView, building.Extent.Min + Vector2.One, building.Extent.Max),
                }
            )
        );
    }

    private void AddSurroundings(Node parent)
    {
        var surroundings = building.Surroundings;
        parent.AddFixed("Land", surroundings.Land, castsShadow: false);
        foreach (var chunk in surroundings.Standing)
            parent.AddFixed("Block", chunk);

        // Doors and leaves are paired by position, which holds because Surroundings makes one leaf
        // per door in the plan's order.
        foreach (var (door, leaf) in building.Plan.DoorLeaves.Zip(surroundings.DoorLeaves))
            parent.AddDoor(door, leaf, AnimationLibrary.Of(stage.Get<ContentFolder>()));
    }

    private void AddInteriors(Node parent)
    {
        // Rooms without walls get no interior trigger, while halls get one regardless.
        var rooms = building.Rooms.Where(room => room.HasWalls).Select(room => room.Area);
        foreach (var area in building.Plan.Halls.Select(hall => hall.Area).Concat(rooms))
        {
            var interior = parent.AddPoint("Interior", area.Center.AtHeight());
            interior.Add(new BoxCollider { IsTrigger = true, Size = area.Size.AtHeight(2) });
            interior.Add<InteriorArea>();
        }
    }

    private void AddNavigation(Node node)
    {
        // The navigation area spans the whole extent and its margins; cost areas and obstacles are
        // then laid within it. Ground and halls carry the cost from the plan, rooms keep
        // CostArea's default, and each solid becomes an obstacle.
        var margin = new Vector2(WalkableMargin);
        Cover(new Footprint(building.Extent.Min - Vector2.One, building.Extent.Max + margin), new NavigationArea());
        foreach (var patch in building.Plan.Ground.Concat(building.Plan.Halls))
            Cover(patch.Area, new CostArea { Cost = patch.Cost });
        foreach (var room in building.Rooms)
            Cover(room.Area, new CostArea());
        foreach (var solid in building.Solids)
            Cover(solid, new Obstacle());

        // All the boxes are components of the one navigation node, told apart by their own centre
        // and size.
        void Cover(Footprint area, FloorBox box)
        {
            box.Center = area.Center.AtHeight();
            box.Size = area.Size.AtHeight(1);
            node.Add(box);
        }
    }

    /// <summary>
    /// Calls itself for the stations, whose nodes hang under their room's node so that they are
    /// placed relative to it.
    /// </summary>
    private void AddZone(Node parent, ZonePlan plan, List<ZoneRig> zones)
    {
        var art = building.ArtOf(plan);
        var zone = new ZoneRigger(plan, art, dresser, AnimationLibrary.Of(stage.Get<ContentFolder>())).Rig(parent);
        zones.Add(zone);
        // Registered before the dresser sees the zone, so that a piece looked up by name during
        // dressing is already there.
        OfferPieces(zone, art);
        dresser.DressZone(zone);
        foreach (var station in plan.Stations)
            AddZone(zone.Node, station, zones);
    }

    private void OfferPieces(ZoneRig zone, ZoneArt art)
    {
        // Covers looks 0 to 30 inclusive, each as a plain piece and as one with the building site
        // added. Look 7 gives names ending in _07 and _07_Building. In a kit with three looks,
        // pieces 04 to 30 show look 3, because ZoneArt caps the number.
        foreach (var look in Enumerable.Range(0, HighestLook + 1))
        {
            Offer($"{zone.LookPrefix}_{look:00}", piece => piece.AddFixed("Look", art.Look(look)));
            Offer(
                $"{zone.LookPrefix}_{look:00}_Building",
                piece => piece.AddFixed("Look", art.Look(look)).AddFixed("Site", art.Site)
            );
        }

        // Stock changes every few seconds, too often to redraw the shadows for.
        foreach (var (index, model) in zone.Plan.Kit.Shelves.Index())
            Offer($"{zone.ShelvesPrefix}_{index:00}", piece => piece.Add(new MeshView(art.Prop(model))));
    }

    /// <summary>
    /// Registering draws nothing: the fill action, and with it the request for a mesh, runs only
    /// when the template's function does. ZoneArt keeps each mesh, so later pieces of the same look
    /// share it.
    /// </summary>
    private void Offer(string name, Action<Node> fill) =>
        stage
            .Get<Resources>()
            .Add(
                $"{ZoneRig.PieceFolder}/{name}",
                new Template(() =>
                {
                    var piece = new Node(name);
                    fill(piece);
                    return piece;
                })
            );
}
