using System.Numerics;
using Billable.Engine.Tree;

namespace Billable.Modules.Cameras;

/// <summary>A rig that stays between four upright planes and slides along them.</summary>
public sealed class CameraInsideVolume3d : CameraBounds3d
{
    private const int LEFT = 0,
        RIGHT = 1,
        DOWN = 2,
        UP = 3;

    private Plane[] _volumePlanes = [];

    public Transform? LeftPlane { get; set; }

    public Transform? RightPlane { get; set; }

    public Transform? BottomPlane { get; set; }

    public Transform? TopPlane { get; set; }

    /// <summary>Limits the ground point looked at in place of the camera, so that every zoom reaches the same places.</summary>
    public bool LimitsFocus { get; set; }

    /// <summary>Markers for left, right, bottom and top, each standing on its plane and facing up the screen.</summary>
    public void SetVolumePlanesFromTransforms(IReadOnlyList<Transform> transforms) =>
        SetVolumePlanes([
            Facing(transforms[LEFT], Vector3.UnitX),
            Facing(transforms[RIGHT], -Vector3.UnitX),
            Facing(transforms[DOWN], -Vector3.UnitZ),
            Facing(transforms[UP], Vector3.UnitZ),
        ]);

    /// <summary>Left, right, bottom and top, with their normals pointing out of the volume.</summary>
    public void SetVolumePlanes(Plane[] planes) => _volumePlanes = planes;

    /// <summary>Goes back to the rig's own markers; without all four, it has no limits.</summary>
    public void SetDefaultVolumePlanes()
    {
        if ((LeftPlane, RightPlane, BottomPlane, TopPlane) is ({ } left, { } right, { } bottom, { } top))
            SetVolumePlanesFromTransforms([left, right, bottom, top]);
        else
            SetVolumePlanes([]);
    }

    protected override void InitializeInternal() => SetDefaultVolumePlanes();

    protected override Vector3 WayBack(eSide side)
    {
        if (_volumePlanes.Length == 0)
            return Vector3.Zero;
        var plane = _volumePlanes[
            side switch
            {
                eSide.Left => LEFT,
                eSide.Right => RIGHT,
                eSide.Down => DOWN,
                _ => UP,
            }
        ];
        var outwards = plane.Normal with { Y = 0 };
        var beyond = Plane.DotCoordinate(plane, LimitsFocus ? Focus : CameraTransform.Position);
        return beyond > 0 ? -outwards * beyond / outwards.LengthSquared() : Vector3.Zero;
    }

    private static Plane Facing(Transform marker, Vector3 localNormal)
    {
        var normal = Vector3.Transform(localNormal, marker.Rotation);
        return new Plane(normal, -Vector3.Dot(normal, marker.Position));
    }
}
