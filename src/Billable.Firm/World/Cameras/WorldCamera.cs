using System.Numerics;
using Billable.Engine;
using Billable.Engine.Graphics;
using Billable.Engine.Tree;
using Billable.Modules.Cameras;

namespace Billable.Firm.World.Cameras;

/// <summary>Builds the game's camera with its rig and zoom.</summary>
public static class WorldCamera
{
    /// <summary>Metres of world from the bottom of the screen to its top, at the start.</summary>
    private const float ViewHeight = 26f;

    // As pale as the floors, so that it goes unnoticed where it shows between two of their tiles.
    private static readonly Rgba Backdrop = Rgba.Parse("#DDD3C4");

    /// <summary>An inert node that looks at the origin from the given angle, in degrees, and distance.</summary>
    public static Node Build(float pitch, float yaw, float distance)
    {
        var node = new Node("WorldCamera");
        var fieldOfView = 2 * float.RadiansToDegrees(MathF.Atan(ViewHeight / 2 / distance));
        node.Add(
                new Camera
                {
                    FieldOfView = fieldOfView,
                    Near = distance / 10,
                    Far = distance * 3,
                    Background = Backdrop,
                }
            )
            .Aim(Vector3.Zero, pitch, yaw, distance);
        node.Add(
            new CameraInsideVolume3d
            {
                Distance = distance,
                LimitsFocus = true,
                InertiaReductionForce = 4f,
            }
        );
        // From one desk to most of a building in nine notches of the wheel.
        node.Add(
            new CameraBounds3dZoom
            {
                MinimumZoom = 0.4f,
                MaximumZoom = 1.6f,
                ReducePinchFactor = 2250f,
            }
        );
        return node;
    }
}
