using System.Numerics;
using Billable.Engine.Input;
using Billable.Engine.Tree;

namespace Billable.Engine.Graphics;

/// <summary>
/// Looks along its node's forward direction. Disabling it stops the drawing, but it still converts points.
/// Viewport points run from (0, 0) at the bottom left of the screen to (1, 1).
/// </summary>
public sealed class Camera : Component
{
    /// <summary>What the screen shows where nothing is drawn.</summary>
    public static Rgba Ink { get; } = Rgba.Parse("#232C4D");

    /// <summary>With one, the camera draws there, without shadows, and leaves the screen to the other cameras.</summary>
    public OffscreenPicture? Target { get; init; }

    public bool IsOrthographic { get; set; }

    /// <summary>Half the height of an orthographic view, in metres.</summary>
    public float OrthographicSize { get; set; } = 5f;

    /// <summary>The vertical angle of a perspective view, in degrees.</summary>
    public float FieldOfView { get; set; } = 30f;

    public float Near { get; set; } = 1f;

    public float Far { get; set; } = 300f;

    public Rgba Background { get; set; } = Ink;

    /// <summary>Moves the whole picture by a share of the screen, without moving or turning the camera.</summary>
    public Vector2 PictureShift { get; set; }

    /// <summary>The viewport point that the camera looks straight at.</summary>
    public Vector2 Axis => new Vector2(0.5f) + PictureShift;

    /// <summary>The world direction of the screen's right. For an unturned camera that is -x.</summary>
    public Vector3 Right => Vector3.Transform(-Vector3.UnitX, Transform.Rotation);

    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Transform.Rotation);

    /// <summary>From the world to clip space, with depth from 0 to 1.</summary>
    public Matrix4x4 ViewProjection =>
        Matrix4x4.CreateLookTo(Transform.Position, Transform.Forward, Up)
        * Projection
        * Matrix4x4.CreateTranslation(new Vector3(2 * PictureShift, 0));

    public CameraView View =>
        new(Transform.WorldMatrix, IsOrthographic, OrthographicSize, FieldOfView, PictureShift, Screen.Size);

    public Frustum Frustum => Frustum.From(ViewProjection);

    private Screen Screen => Stage.Get<Screen>();

    private float Aspect => Target is null ? Screen.Aspect : (float)Target.Width / Target.Height;

    private Matrix4x4 Projection =>
        IsOrthographic
            ? Matrix4x4.CreateOrthographic(2 * OrthographicSize * Aspect, 2 * OrthographicSize, Near, Far)
            : Matrix4x4.CreatePerspectiveFieldOfView(float.DegreesToRadians(FieldOfView), Aspect, Near, Far);

    /// <summary>Stands back from a point and faces it: so many degrees downwards, on a heading.</summary>
    public void Aim(Vector3 target, float pitch, float yaw, float distance)
    {
        Transform.Rotation = Transform.Euler(pitch, yaw, 0);
        Transform.Position = target - (Transform.Forward * distance);
    }

    /// <summary>The viewport point, with the distance in front of the camera as z.</summary>
    public Vector3 WorldToViewport(Vector3 point)
    {
        var offset = point - Transform.Position;
        var depth = Vector3.Dot(offset, Transform.Forward);
        var across = new Vector2(Vector3.Dot(offset, Right), Vector3.Dot(offset, Up));
        return new Vector3((across / ViewSizeAt(depth)) + Axis, depth);
    }

    /// <summary>The screen point, with the distance in front of the camera as z.</summary>
    public Vector3 WorldToScreen(Vector3 point) => WorldToViewport(point) * new Vector3(Screen.Size, 1);

    public Vector3 ViewportToWorld(Vector2 point, float depth)
    {
        var across = (point - Axis) * ViewSizeAt(depth);
        return Transform.Position + (Transform.Forward * depth) + (Right * across.X) + (Up * across.Y);
    }

    public Vector3 ScreenToWorld(Vector2 point, float depth) => ViewportToWorld(point / Screen.Size, depth);

    public Ray ViewportPointToRay(Vector2 point)
    {
        var origin = ViewportToWorld(point, Near);
        return new Ray(origin, Vector3.Normalize(ViewportToWorld(point, Far) - origin));
    }

    public Ray ScreenPointToRay(Vector2 point) => ViewportPointToRay(point / Screen.Size);

    protected override void OnEnabled() => Stage.Get<RenderWorld>().Add(this);

    protected override void OnDisabled() => Stage.Get<RenderWorld>().Remove(this);

    private Vector2 ViewSizeAt(float depth) =>
        new Vector2(Aspect, 1)
        * 2
        * (IsOrthographic ? OrthographicSize : depth * MathF.Tan(float.DegreesToRadians(FieldOfView) / 2));
}
