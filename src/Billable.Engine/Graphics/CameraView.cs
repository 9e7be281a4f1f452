using System.Numerics;

namespace Billable.Engine.Graphics;

/// <summary>All that decides where on the screen a camera shows a point. While it stays the same, so does the picture's frame.</summary>
public readonly record struct CameraView(
    Matrix4x4 Pose,
    bool IsOrthographic,
    float OrthographicSize,
    float FieldOfView,
    Vector2 PictureShift,
    Vector2 ScreenSize
);
