/*
 * Fills an office with extras and pictures one room of it, without starting the game proper. Show
 * builds the scene, adds a camera and aims it at the room, and the menu shot then opens a sheet on
 * top. Distances are shares of the usual viewing distance, so a smaller nearness brings the camera
 * closer.
 */
using System.Numerics;
using Billable.DevTools.Gallery;
using Billable.Engine.Graphics;
using Billable.Firm.World.Cameras;
using Billable.Firm.World.Scenery;
using Billable.Simulation;

namespace Workbench.Shots;

/// <summary>Scenery, figures and interface together, with <see cref="Extras"/> in place of the game's people.</summary>
public sealed class CrowdShots : IShotList
{
    public IEnumerable<Shot> Shots =>
        [
            new("crowd-building", game => Show(game, "RECEPTION_01", nearness: 0.8f, lift: -0.2f)) { Sizes = Shot.OneSize },
            new("crowd-storage", game => Show(game, "ARCHIVEROOM_01", nearness: 0.5f)) { Sizes = Shot.OneSize },
            new("crowd-icu", game => Show(game, "ICU_01", nearness: 0.4f)) { Sizes = Shot.OneSize },
            new(
                "crowd-room-menu",
                game =>
                {
                    Show(game, "OFFICEROOM_TRAFFIC_01", nearness: 0.55f, lift: 0.26f);
                    KitGalleryScene.OpenOver(game.Stage, "sheet");
                    game.Wait(1);
                }
            )
            {
                Sizes = Shot.OneSize,
            },
        ];

    /// <param name="lift">How far above the middle the room is shown, as a share of the screen's height.</param>
    private static void Show(SimulatedGame game, string room, float nearness, float lift = 0)
    {
        // First throws when no zone has the room's id, so a misspelt room fails instead of giving
        // a wrong picture.
        var center = Extras.Fill(game.Stage, "OFFICE_01").Zones.First(zone => zone.Plan.Id == room).Plan.Area.Center;
        var focus = new Vector3(center.X, 0.5f, center.Y);
        var distance = Viewpoint.Distance * nearness;
        var camera = game
            .Stage.Root.AddChild(WorldCamera.Build(Viewpoint.Pitch, Viewpoint.Yaw, Viewpoint.Distance))
            .Require<Camera>();
        camera.Aim(focus, Viewpoint.Pitch, Viewpoint.Yaw, distance);
        // Aims again at the point that the first aim put off centre, which shifts the room the
        // other way. With a lift of 0.26 the new centre is the old viewport height 0.24, and with
        // -0.2 it is 0.7. The first aim has to come before, because ViewportToWorld depends on it.
        camera.Aim(camera.ViewportToWorld(new Vector2(0.5f, 0.5f - lift), distance), Viewpoint.Pitch, Viewpoint.Yaw, distance);
        game.Wait(0.5);
    }
}
