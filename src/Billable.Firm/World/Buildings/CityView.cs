using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Firm.World.Cameras;
using Billable.Modules.Cities;
using Billable.Modules.Schedules;

namespace Billable.Firm.World.Buildings;

/// <summary>Where the camera looks, and how far it may go, in one building.</summary>
public sealed class CityView : Component, ICityView
{
    [Inject]
    private readonly ZodCameraService _camera = null!;

    public required Transform ZoomPoint { get; init; }
    public float Zoom { get; init; } = 0.4f;

    /// <summary>Left, right, bottom and top.</summary>
    public required IReadOnlyList<Transform> Limits { get; init; }

    public ITimeScheduled?[] TimeScheduledElements => [];

    public void Initialize() { }

    public void SetupCameraBounds()
    {
        _camera.CenterOnPoint(ZoomPoint.Position, Zoom);
        _camera.SetVolumePlanesFromTransforms(Limits);
    }
}
