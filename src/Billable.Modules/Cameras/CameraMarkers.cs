using System.Numerics;
using Billable.Engine.Tree;

namespace Billable.Modules.Cameras;

/// <summary>Makes the four markers that limit a <see cref="CameraInsideVolume3d"/>.</summary>
public static class CameraMarkers
{
    /// <summary>
    /// Left, right, bottom and top markers around a rectangle of ground, given by its x and z in the parent's space.
    /// </summary>
    public static Transform[] Around(Node parent, Vector2 min, Vector2 max)
    {
        var middle = (min + max) / 2;
        return
        [
            Marker("LimitLeft", max.X, middle.Y),
            Marker("LimitRight", min.X, middle.Y),
            Marker("LimitBottom", middle.X, min.Y),
            Marker("LimitTop", middle.X, max.Y),
        ];

        Transform Marker(string name, float x, float z)
        {
            var marker = parent.AddChild(name).Transform;
            marker.LocalPosition = new Vector3(x, 0, z);
            return marker;
        }
    }
}
