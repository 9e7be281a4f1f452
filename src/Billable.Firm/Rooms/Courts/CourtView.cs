using Billable.Engine.Injection;
using Billable.Engine.Routines;
using Billable.Engine.Tree;
using Billable.Firm.World.Cameras;
using Billable.Modules.Cameras;

namespace Billable.Firm.Rooms.Courts;

/// <summary>Frames the court when it is entered. The game does not use it.</summary>
public sealed class CourtView : Component
{
    private const float CentringSeconds = 0.1f;

    [Inject]
    private readonly ICameraService _camera = null!;

    [Inject]
    private readonly IZodCameraService _limits = null!;

    public required Transform ZoomPoint { get; init; }

    public float Zoom { get; init; } = 0.5f;

    /// <summary>Left, right, bottom and top.</summary>
    public required IReadOnlyList<Transform> Planes { get; init; }

    public async Future SetUpCamera()
    {
        _limits.SetVolumePlanesFromTransforms(Planes);
        await _camera.CenterOn(ZoomPoint.Position, CentringSeconds);
        _camera.ZoomTo(Zoom, duration: 0);
    }
}
