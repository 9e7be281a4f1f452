/*
 * Serves sprites whose names encode a zone, a look and a number of stations. The table of subjects
 * is built on first use from the building library; Has looks a name up in it, and Draw merges the
 * zone's stand, its look and its first stations into one mesh. That mesh is then framed from the
 * common viewpoint so that it fills the picture without leaving the band.
 */
using System.Numerics;
using Billable.Engine.Content;
using Billable.Engine.Graphics;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.World.Scenery.Plans;

namespace Billable.Firm.World.Scenery;

/// <summary>
/// Cut-away models of every station, and of every room at each of its looks, with any number of its stations. It belongs in
/// the root container.
/// </summary>
public sealed class RoomPictures(ContentFolder content, MeshSprites sprites) : ISpriteSource
{
    /// <summary>A picture is square, but its model keeps within a band across the middle: this share of its height.</summary>
    public const float Band = 0.72f;

    private const string Prefix = "room_";

    /// <summary>
    /// A zone with 3 looks and 2 stations gives 9 names, as zero stations counts too. Spare zones
    /// keep one id in every building, so names can repeat; the first building's wins, where
    /// ToDictionary would otherwise throw.
    /// </summary>
    private Dictionary<string, (Building Building, ZonePlan Zone, int Look, int Stations)> Subjects =>
        field ??= (
            from building in BuildingLibrary.Of(content).Buildings
            from zone in building.Zones
            from look in Enumerable.Range(1, zone.Kit.Looks)
            from stations in Enumerable.Range(0, zone.Stations.Count + 1)
            select (Name: NameOf(zone, look, stations), Subject: (building, zone, look, stations))
        )
            .DistinctBy(entry => entry.Name)
            .ToDictionary();

    /// <summary>A look past the last is the last.</summary>
    public static string NameOf(ZonePlan zone, int look, int stations) =>
        $"{Prefix}{zone.Id}_{Math.Clamp(look, 1, zone.Kit.Looks)}_{stations}";

    /// <summary>
    /// Testing the prefix first spares requests for other sprites the cost of building the table.
    /// </summary>
    public bool Has(string name) => name.StartsWith(Prefix, StringComparison.Ordinal) && Subjects.ContainsKey(name);

    /// <summary>
    /// Throws for a name that Has would refuse.
    /// </summary>
    public SpritePixels? Draw(string name, int size)
    {
        var (building, zone, look, stations) = Subjects[name];
        var model = new MeshBuilder();
        model.Add(building.ArtOf(zone).Stand, Matrix4x4.Identity);
        AddLook(model, building, zone, look, Vector3.Zero);
        // Origins are measured from the building, so subtracting the room's puts each station in
        // its place within the room. Stations appear at look 1, whatever the room's look.
        foreach (var station in zone.Stations.Where(station => !station.IsSpare).Take(stations))
            AddLook(model, building, station, 1, (station.Origin - zone.Origin).AtHeight());
        return sprites.Draw(Framed(model.Build()), size);
    }

    private static void AddLook(MeshBuilder model, Building building, ZonePlan zone, int look, Vector3 at)
    {
        var art = building.ArtOf(zone);
        model.Add(art.Look(look), Matrix4x4.CreateTranslation(at));
        if (zone.Kit.Vehicle is not { } vehicle)
            return;

        var bay = at + zone.Kit.Anchors[ZoneAnchor.Ambulance];
        // Looks count from 1 and the list from 0; past the end the last model stays, so look 5 of
        // 3 models takes index 2.
        model.Add(art.Prop(vehicle.Looks[Math.Min(look, vehicle.Looks.Count) - 1]), Matrix4x4.CreateTranslation(bay));
        if (!vehicle.UsesRoad)
            model.Add(art.Prop(vehicle.Spinner), Matrix4x4.CreateTranslation(bay + vehicle.SpinnerAt));
    }

    /// <summary>
    /// Measures the mesh along the camera's axes, then turns the centre back into world space for
    /// the focus. A model seen 4 wide and 3.6 high needs a span of 5, since 3.6 / 0.72 exceeds its
    /// width.
    /// </summary>
    private static MeshPicture Framed(Mesh mesh)
    {
        var toWorld = Transform.Euler(Viewpoint.Pitch, Viewpoint.Yaw, 0);
        var toView = Quaternion.Inverse(toWorld);
        var seen = Bounds.Empty;
        foreach (var vertex in mesh.Vertices)
            seen = seen.Including(Vector3.Transform(vertex.Position, toView));
        return new MeshPicture(mesh)
        {
            Focus = Vector3.Transform(seen.Center, toWorld),
            Span = Math.Max(seen.Size.X, seen.Size.Y / Band),
            Pitch = Viewpoint.Pitch,
            Yaw = Viewpoint.Yaw,
            Lighting = Viewpoint.Daylight,
        };
    }
}
