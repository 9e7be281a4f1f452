/*
 * Supplies the zone tests with a small tree of zone views and with the two services the zone
 * modules expect from their host. The same object is installer, source of static models and event
 * listener, so Install registers it under both interfaces and the zone callbacks end up in Events.
 * Build needs the container's Resources and adds views and looks alone; the zones themselves come
 * from the creation service, which a test calls afterwards.
 */
using Autofac;
using Billable.Engine.Graphics;
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Modules.TimedJobs;
using Billable.Modules.Zones;

namespace Billable.Modules.Tests.Zones;

/// <summary>A hall with two booths. Every zone has a door slot of its own, and look 2 has one seat more than look 1.</summary>
internal sealed class SmallBuilding : IInstaller, IZoneStaticModelsService, IZonesEventsListenerProxy
{
    private static readonly ZoneStaticModel[] Templates =
    [
        new()
        {
            // The hall's builds take 10 from level 0, nothing from level 1 and 80 from level 2.
            // Levels 1 and 2 share look 1, while levels 3 and 4 share look 2.
            Id = "HALL",
            ZoneType = "Hall",
            MaxLevel = 4,
            BuildDuration = [10, 0, 80],
            JobDuration = [10, 8],
            VisualLevels = [1, 1, 2, 2],
        },
        new()
        {
            Id = "BOOTH",
            ZoneType = "Booth",
            MaxLevel = 3,
        },
    ];

    public List<string> Events { get; } = [];

    public static void Build(Node scene, Resources resources)
    {
        // These names must match the PrefabFolder and PrefabPrefix that AddZone sets, or the views
        // would not find their looks.
        foreach (var (suffix, seats) in new[] { ("00", 0), ("Building", 0), ("01", 2), ("02", 3) })
            resources.Add($"Rooms/Look_{suffix}", new Template(() => Look(seats)));
        var hall = AddZone(scene, "hall", "HALL", 0);
        AddZone(hall, "shut", "BOOTH", 0);
        AddZone(hall, "open", "BOOTH", 1);
    }

    public static Node AddZone(Node parent, string id, string templateId, int level)
    {
        var node = parent.AddChild(id);
        node.AddChild("Door").Add<BaseSlotView>();
        node.Add(
            new ZoneView
            {
                Id = id,
                TemplateId = templateId,
                InitialLevel = level,
                PrefabFolder = "Rooms",
                PrefabPrefix = "Look",
            }
        );
        return node;
    }

    public void Install(ContainerBuilder builder)
    {
        builder.Install(new TimedJobsModuleInstaller(), new ZonesModuleInstaller(), new ZonesGameDefaultInstaller());
        builder.Instance<IZoneStaticModelsService>(this);
        builder.Instance<IZonesEventsListenerProxy>(this);
    }

    public ZoneStaticModel? FindZoneStaticModel(string id) => Array.Find(Templates, template => template.Id == id);

    public void OnZoneClicked(ZoneController zone) => Events.Add("clicked");

    public void OnZoneBuildStarted(ZoneController zone) => Events.Add("started");

    public void OnZoneBuildFinished(ZoneController zone) => Events.Add("finished");

    private static Node Look(int seats)
    {
        // The mesh gives the highlight test something to tint.
        var look = new Node("Look");
        look.Add(new MeshView(new MeshBuilder().Build()));
        for (var i = 0; i < seats; i++)
            look.AddChild("Seat").Add<BaseSlotView>();
        return look;
    }
}
