using System.Numerics;
using Billable.Engine.Content;
using Billable.Engine.Graphics;
using Billable.Engine.Timing;
using Billable.Firm.Core.Cameras;
using Billable.Firm.Figures;
using Billable.Firm.Rooms;
using Billable.Firm.Scenery;
using Billable.Modules.Cameras;

namespace Workbench.Shots;

/// <summary>Each building new, half built and complete, from near and far, and every look of every kind of room.</summary>
public sealed class SceneryShots : IShotList
{
    public IEnumerable<Shot> Shots => Buildings.SelectMany(Overviews).Concat(Buildings.SelectMany(CloseUps).DistinctBy(shot => shot.Name));

    private static IReadOnlyList<Building> Buildings => BuildingLibrary.Of(ContentFolder.Shipped).Buildings;

    private static IEnumerable<Shot> Overviews(Building building)
    {
        var (name, focus, extent) = ($"scenery-{building.Name.ToLowerInvariant()}", building.Plan.Focus, building.Extent);
        yield return View($"{name}-new-near", building, focus, 0.4f, AsNew);
        yield return View($"{name}-new-far", building, extent.Centre, 1, AsNew);
        yield return View($"{name}-growing", building, extent.Centre, 0.6f, AsGrowing);
        yield return View($"{name}-complete-near", building, focus, 0.25f, AsComplete);
        yield return View($"{name}-complete-far", building, extent.Centre, 1, AsComplete);
        Vector2[] corners = [extent.Min, extent.Max, extent.Min with { X = extent.Max.X }, extent.Max with { X = extent.Min.X }];
        foreach (var (index, corner) in corners.Index())
            yield return View($"{name}-corner-{index + 1}", building, corner, 1, AsComplete) with { Sizes = [(1680, 720)] };
    }

    private static IEnumerable<Shot> CloseUps(Building building) =>
        from room in building.Rooms
        from look in Enumerable.Range(1, room.Kit.Looks)
        select View($"scenery-room-{room.KitName}-{look}", building, room.Area.Centre, room.Kit.Size.X > 9 ? 0.08f : 0, _ => new Showing(look))
            with
        { Sizes = [(900, 700)] };

    private static Shot View(string name, Building building, Vector2 focus, float zoom, Func<ZoneRig, Showing> arrange) => new(name, game =>
    {
        var figures = FigureLibrary.Of(game.Get<ContentFolder>());
        foreach (var zone in new Showroom(game.Stage, building.Name).Rig.Zones)
            Populate(zone, arrange(zone), figures, game.Get<Dice>());
        var camera = game.Stage.Root.AddChild(WorldCamera.Build(Viewpoint.Pitch, Viewpoint.Yaw, Viewpoint.Distance));
        var range = camera.Require<CameraBounds3dZoom>();
        var distance = Viewpoint.Distance * float.Lerp(range.MinimumZoom, range.MaximumZoom, zoom);
        camera.Require<Camera>().Aim(new Vector3(focus.X, 0, focus.Y), Viewpoint.Pitch, Viewpoint.Yaw, distance);
        game.Wait(0.5);
    });

    private static Showing AsComplete(ZoneRig zone) => new(zone.Plan.Kit.Looks);

    private static Showing AsNew(ZoneRig zone)
    {
        var isOpen = (zone.Plan.Parent ?? zone.Plan).InitialLevel > 0 || zone.Plan.KitName is "paralegalRoom" or "deliveryRoom";
        return new Showing(isOpen ? zone.Plan.InitialLevel : null);
    }

    private static Showing AsGrowing(ZoneRig zone)
    {
        var room = zone.Plan.Parent ?? zone.Plan;
        var look = room.InitialLevel > 0 ? 2 : room.Id.Sum(letter => letter) % 4;
        return look == 0 && zone.Plan != room ? new Showing(null) : new Showing(look, look == 0 || zone.Plan.Id.Sum(letter => letter) % 5 == 0);
    }

    private static void Populate(ZoneRig zone, Showing showing, FigureLibrary figures, Dice dice)
    {
        if (showing.Look is not { } look)
        {
            zone.Roof.Active = zone.Plan.Parent is null;
            return;
        }

        Showroom.Show(zone, look, showing.UnderConstruction);
        foreach (var (slot, view) in Showroom.SlotsOf(zone))
        {
            var isTaken = slot.Type == eSlotType.Builder ? showing.UnderConstruction : look > 0 && (!slot.IsWaitingSeat || dice.Range(0, 2) == 0);
            if (!isTaken || CastFor(slot.Type, zone.Plan.KitName) is not { } cast)
                continue;
            var looks = figures.Numbered(cast);
            var figure = figures.Build(looks[dice.Range(0, looks.Count)].Id);
            view.Node.AddChild(figure.Node);
            figure.Animator.Play((slot.ProcessAnimation ?? slot.Animation)?.Name ?? "idle");
        }
    }

    private static string? CastFor(eSlotType slot, string kit) => (slot, kit) switch
    {
        (eSlotType.Lawyer, _) => "lawyer_",
        (eSlotType.Builder, _) => "builder_red_",
        (eSlotType.Client or eSlotType.Chair or eSlotType.OfficeWaiting or eSlotType.SpecialClient, _) => "client_",
        (eSlotType.ManagerQuillon, _) => "manager_",
        (eSlotType.HealingDoctor, _) => "icu_worker_",
        (eSlotType.Worker, "receptionBooth") => "receptionist_",
        (eSlotType.Worker, "deliveryBooth") => "delivery_",
        (eSlotType.Worker, _) when kit.EndsWith("Station", StringComparison.Ordinal) => kit.Replace("Station", "_"),
        _ => null,
    };

    /// <param name="Look">None for a zone that is still closed.</param>
    private sealed record Showing(int? Look, bool UnderConstruction = false);
}
