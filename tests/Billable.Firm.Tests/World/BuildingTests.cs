/*
 * Checks the shipped buildings in two ways. BuildingSurvey lists the problems of a building: none
 * for the shipped files, and the expected one after a single text in the office kit has been
 * spoilt. The last test loads each building as a scene, with ModuleViews supplying plain zone and
 * slot views, and checks how zones are linked, what a tap hits and which look each level shows.
 */
using Billable.Engine.Collision;
using Billable.Engine.Content;
using Billable.Engine.Graphics;
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Firm.Rooms;
using Billable.Firm.World.Scenery;
using Billable.Firm.World.Scenery.Plans;
using Billable.Modules.Cities;
using Billable.Modules.Zones;
using Billable.Testing;

namespace Billable.Firm.Tests.World;

public sealed class BuildingTests
{
    [Theory]
    [InlineData("OFFICE_01")]
    [InlineData("OFFICE_02")]
    public void EverySlotIsThereAndCanBeWalkedTo(string building)
    {
        using var test = new TestStage();

        Assert.Empty(BuildingSurvey.Inspect(test.Stage, building));
    }

    /// <summary>
    /// The first text must stand in the kit file letter for letter. If it does not, Replace changes
    /// nothing, the survey has no new fault to find and the row fails.
    /// </summary>
    [Theory]
    [InlineData("doors: [[5, 6, 1.4]]", "doors: []", "OFFICEROOM_TRAFFIC_01 cannot be walked to at LawyerSlot")]
    [InlineData("Delivery 4.6 2.5", "Delivery 2.9 2.7", "inside furniture")]
    [InlineData("Delivery 4.6 2.5", "Point 4.6 2.5", "has no Delivery slot")]
    [InlineData("works type", "works juggle", "unknown clip 'juggle'")]
    [InlineData("size: [6, 6]", "size: [7, 6]", "overlaps")]
    public void TheSurveyFindsAFaultyKit(string sound, string faulty, string finding)
    {
        const string Offices = "buildings/kits/offices.yaml";
        using var folder = new ScratchFolder();
        // Everything is copied to a scratch folder first. The kit is among these files, so its
        // spoilt version is written last, over the sound copy.
        string[] folders = ["buildings", "models", "figures", "animation"];
        foreach (var file in folders.SelectMany(part => ContentFolder.Shipped.List(part)))
            folder.WithFile(file, ContentFolder.Shipped.ReadText(file));
        using var test = new TestStage(
            content: folder.WithFile(Offices, ContentFolder.Shipped.ReadText(Offices).Replace(sound, faulty))
        );

        Assert.Contains(BuildingSurvey.Inspect(test.Stage, "OFFICE_01"), problem => problem.Contains(finding));
    }

    [Theory]
    [InlineData("OFFICE_01", "")]
    [InlineData("OFFICE_02", "H02_")]
    public void ALoadedBuildingHasZonesThatViewsCanDriveAndTapsCanHit(string building, string prefix)
    {
        using var test = new TestStage(builder =>
        {
            builder.Install(new SceneryInstaller(ContentFolder.Shipped));
            builder.Single<ModuleViews>();
        });
        var scene = test.Get<SceneLoader>().Load(building, SceneLoadMode.Replace).Node;
        // ToDictionary throws on a repeated key, so this also proves that no two zones share an
        // id.
        var views = scene.FindAll<ZoneView>().ToDictionary(view => view.Id);
        foreach (var view in views.Values)
            view.Initialize();

        Assert.Single(scene.FindTagged(CityController.CITY_TAG));
        // The booth starts switched off, so the search has to include inactive nodes.
        Assert.False(scene.Find("GHOST_DELIVERY_BOOTH", includeInactive: true)!.Active);
        Assert.Same(views[prefix + "RECEPTION_01"], views[prefix + "RECEPTION_BOOTH_02"].ParentZoneView);
        var office = views[prefix + "OFFICEROOM_TRAFFIC_01"];
        var lawyer = office.Slots.Single(slot => slot.Type == (int)eSlotType.Lawyer);
        // The lawyer's slot and the one it depends on point at each other.
        Assert.Same(lawyer, lawyer.SlotDependency!.SlotDependency);

        foreach (var zone in scene.Require<BuildingRig>().Zones.Where(zone => !zone.Plan.IsSpare))
        {
            var middle = zone.ZoomPoint.Position;
            // The ray starts 50 units in front of the zone and runs along the view direction, as a
            // tap on the screen would.
            var hit = test.Get<Colliders>().Raycast(new Ray(middle - (Viewpoint.Forward * 50), Viewpoint.Forward), "Gameplay");
            // A zone inside another is hit through its parent: aiming at RECEPTION_BOOTH_02 gives
            // RECEPTION_01.
            Assert.Equal((zone.Plan.Parent ?? zone.Plan).Id, hit?.Collider.Node.Name);

            // Goes one level past the last look. With three looks, levels 1 to 4 give three
            // different triangle counts, and level 4 repeats level 3.
            var sizes = Enumerable
                .Range(1, zone.Plan.Kit.Looks + 1)
                .Select(look => TrianglesAt(views[zone.Plan.Id], look))
                .ToList();
            Assert.Equal(zone.Plan.Kit.Looks, sizes.Distinct().Count());
            Assert.Equal(sizes[^2], sizes[^1]);
        }
    }

    private static int TrianglesAt(ZoneView view, int look)
    {
        // ShowLevel chooses the visual, so it must come before Visual is read.
        view.ShowLevel(look);
        return view.Visual!.Find<MeshView>()!.Mesh.TriangleCount;
    }

    private sealed class ModuleViews : ISceneryDresser
    {
        public BaseSlotView CreateSlotView(SlotPlan slot) => new TypedSlot(slot.Type);

        public void DressZone(ZoneRig zone) =>
            zone.Node.Add(
                new ZoneView
                {
                    Id = zone.Plan.Id,
                    PrefabFolder = ZoneRig.PieceFolder,
                    PrefabPrefix = zone.LookPrefix,
                }
            );

        public void DressBuilding(BuildingRig building) { }
    }

    private sealed class TypedSlot(eSlotType type) : BaseSlotView
    {
        public override int Type => (int)type;
    }
}
