/*
 * Photographs the buildings themselves in a showroom, without starting a firm. Overviews gives
 * each building's stages and corners, and CloseUps gives each look of each room. Both go through
 * View, which asks a function such as AsNew or AsGrowing what every zone should show, dresses the
 * zones and then aims the camera.
 */
using System.Numerics;
using Billable.Engine.Content;
using Billable.Engine.Graphics;
using Billable.Firm.World.Cameras;
using Billable.Firm.World.Scenery;
using Billable.Modules.Cameras;

namespace Workbench.Shots;

/// <summary>Each building new, half built and complete, from near and far, and every look of every kind of room.</summary>
public sealed class SceneryShots : IShotList
{
    /// <summary>
    /// Rooms that share a kit give close-ups of the same name, and only the first of them is kept.
    /// </summary>
    public IEnumerable<Shot> Shots =>
        Buildings.SelectMany(Overviews).Concat(Buildings.SelectMany(CloseUps).DistinctBy(shot => shot.Name));

    private static IReadOnlyList<Building> Buildings => BuildingLibrary.Of(ContentFolder.Shipped).Buildings;

    private static IEnumerable<Shot> Overviews(Building building)
    {
        var name = $"scenery-{building.Name.ToLowerInvariant()}";
        var focus = building.Plan.Focus;
        var extent = building.Extent;
        yield return View($"{name}-new-near", building, focus, 0.4f, AsNew);
        yield return View($"{name}-new-far", building, extent.Center, 1, AsNew);
        yield return View($"{name}-growing", building, extent.Center, 0.6f, AsGrowing);
        yield return View($"{name}-complete-near", building, focus, 0.25f, AsComplete);
        yield return View($"{name}-complete-far", building, extent.Center, 1, AsComplete);
        // The minimum and maximum are two opposite corners, and swapping their X values gives the
        // other two.
        Vector2[] corners = [extent.Min, extent.Max, extent.Min with { X = extent.Max.X }, extent.Max with { X = extent.Min.X }];
        foreach (var (index, corner) in corners.Index())
            yield return View($"{name}-corner-{index + 1}", building, corner, 1, AsComplete) with
            {
                Sizes = [(1680, 720)],
            };
    }

    /// <summary>
    /// Looks count from 1 to the number the kit has. Rooms wider than 9 are seen from a little
    /// further away, at 0.08 instead of 0.
    /// </summary>
    private static IEnumerable<Shot> CloseUps(Building building) =>
        from room in building.Rooms
        from look in Enumerable.Range(1, room.Kit.Looks)
        let zoom = room.Kit.Size.X > 9 ? 0.08f : 0
        let shot = View($"scenery-room-{room.KitName}-{look}", building, room.Area.Center, zoom, _ => new Showing(look))
        select shot with
        {
            Sizes = [(900, 700)],
        };

    private static Shot View(string name, Building building, Vector2 focus, float zoom, Func<ZoneRig, Showing> arrange) =>
        new(
            name,
            game =>
            {
                foreach (var zone in new Showroom(game.Stage, building.Name).Rig.Zones)
                {
                    // A zone without a look gets its roof shown instead, and its construction flag
                    // is then ignored.
                    if (arrange(zone) is { Look: { } look } showing)
                        Extras.Stand(game.Stage, zone, look, showing.UnderConstruction);
                    else
                        zone.Roof.Active = true;
                }

                var camera = game.Stage.Root.AddChild(WorldCamera.Build(Viewpoint.Pitch, Viewpoint.Yaw, Viewpoint.Distance));
                var range = camera.Require<CameraBounds3dZoom>();
                // Zoom runs from 0 at the nearest to 1 at the farthest, and 0.5 lies halfway
                // between the two limits of the camera.
                var distance = Viewpoint.Distance * float.Lerp(range.MinimumZoom, range.MaximumZoom, zoom);
                // The plan is flat, so the Y of the focus becomes Z in the world, at ground
                // height.
                camera.Require<Camera>().Aim(new Vector3(focus.X, 0, focus.Y), Viewpoint.Pitch, Viewpoint.Yaw, distance);
                game.Wait(0.5);
            }
        )
        {
            Sizes = Shot.OneSize,
        };

    private static Showing AsComplete(ZoneRig zone) => new(zone.Plan.Kit.Looks);

    private static Showing AsNew(ZoneRig zone)
    {
        // Three kits count as open even at level 0 and show look 0. Other zones at level 0 stay
        // closed.
        var isOpen = zone.Plan.InitialLevel > 0 || zone.Plan.KitName is "paralegalRoom" or "deliveryRoom" or "divorceOffice";
        return new Showing(isOpen ? zone.Plan.InitialLevel : null);
    }

    private static Showing AsGrowing(ZoneRig zone)
    {
        var room = zone.Plan.Parent ?? zone.Plan;
        // A zone inside a room follows its parent, so the whole room has one look. Summing the
        // letters of the id varies the looks but repeats them on each run: ICU_01 adds up to 417,
        // which gives look 1.
        var look = room.InitialLevel > 0 ? 2 : room.Id.Sum(letter => letter) % 4;
        var hasBuilders = look == 0 || zone.Plan.Id.Sum(letter => letter) % 5 == 0;
        // At look 0 the room itself is a building site, while the zones inside it stay closed. At
        // other looks, builders stand where the sum for the zone's own id divides by five.
        return new Showing(look == 0 && zone.Plan != room ? null : look, hasBuilders);
    }

    /// <param name="Look">None for a zone that is still closed.</param>
    private sealed record Showing(int? Look, bool UnderConstruction = false);
}
