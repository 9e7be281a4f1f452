using System.Numerics;
using Billable.Engine.Diagnostics;
using Billable.Engine.Graphics;
using Billable.Engine.Routines;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Modules.Geometry;

namespace Billable.Modules.Cameras;

/// <summary>The one way the game drives the world camera. Zoom factors run from 0, nearest, to 1.</summary>
public interface ICameraService
{
    const float DefaultDuration = 0.5f;

    Camera Camera { get; }

    /// <summary>Setting it zooms at once.</summary>
    float ZoomFactor { get; set; }

    void Initialize();

    void Dispose();

    void Tick(float deltaTime);

    void SetLimits(Transform? lowerLimit, Transform? upperLimit);

    Future<bool> CenterOn(Vector3 point, float duration = DefaultDuration);

    void ZoomTo(float zoomFactor, float duration = DefaultDuration);

    void CenterOnPoint(Vector3 zoomPoint, float zoom, float duration = DefaultDuration);

    /// <summary>Zooms and shows the position above the centre, by a fraction of the ground in the screen's upper half.</summary>
    void CenterOn(Vector3 position, float zoomFactor, float verticalOffset, float duration = DefaultDuration);

    /// <summary>Stops drags; the player can still zoom.</summary>
    void Lock();

    /// <summary>Locks, and follows a node until unlocked or until the node is gone.</summary>
    void LockOnElement(Node? element);

    void Unlock();

    /// <summary>The ground under a viewport point.</summary>
    Vector3 ViewportToWorldPoint(Vector2 viewportPoint);

    void HideCamera();

    void ShowCamera();
}

/// <inheritdoc cref="ICameraService"/>
public class CameraService(CameraBounds3d worldCamera, CameraBounds3dZoom? worldCameraZoom) : ICameraService
{
    /// <summary>A followed element is shown this many metres above the centre, clear of a dialog below it.</summary>
    public const float ZOOM_POINT_FACTOR = -4f;
    public const float Y_OBJECT_FACTOR = 1.2f;

    private const float SmoothDampTime = 0.3f;

    private Vector3 _smoothDampVelocity;

    public Camera Camera => worldCamera.CurrentCamera;

    public Node? ElementLockedOn { get; private set; }

    /// <summary>Switches off only the centring with a vertical offset, which menus use.</summary>
    public bool Disabled { get; set; }

    public float ZoomFactor
    {
        get => worldCameraZoom?.ZoomFactor ?? 1f;
        set => worldCameraZoom?.ApplyZoom(value);
    }

    public void Initialize() => worldCamera.Initialize();

    public void Dispose()
    {
        ElementLockedOn = null;
        worldCamera.Dispose();
    }

    public void Tick(float deltaTime)
    {
        if (ElementLockedOn is { IsAlive: true } element)
            Follow(element.Transform.Position, deltaTime);
        else
            worldCamera.Tick(deltaTime);
    }

    public void SetLimits(Transform? lowerLimit, Transform? upperLimit)
    {
        worldCamera.LowerBound = lowerLimit;
        worldCamera.UpperBound = upperLimit;
        worldCamera.RepositionCamera();
    }

    public Future<bool> CenterOn(Vector3 point, float duration = ICameraService.DefaultDuration)
    {
        var arrival = new FutureSource<bool>();
        worldCamera.MoveCamera(point, duration, () => arrival.Complete(true));
        return arrival.Future;
    }

    public void ZoomTo(float zoomFactor, float duration = ICameraService.DefaultDuration)
    {
        if (worldCameraZoom is null)
            Log.Error("WorldCameraZoom is null.");
        worldCameraZoom?.ApplyZoomTween(zoomFactor, duration, Ease.OutBack);
    }

    public void CenterOnPoint(Vector3 zoomPoint, float zoom, float duration = ICameraService.DefaultDuration)
    {
        worldCamera.MoveCamera(zoomPoint, duration);
        ZoomTo(zoom, duration);
    }

    public void CenterOn(
        Vector3 position,
        float zoomFactor,
        float verticalOffset,
        float duration = ICameraService.DefaultDuration
    )
    {
        if (!Disabled)
            CenterOnPoint(position + CalculatePositionOffset(zoomFactor, verticalOffset), zoomFactor, duration);
    }

    public Vector3 CalculatePositionOffset(float desiredZoomFactor, float screenPercentajePoint)
    {
        // The trial zoom may run into a limit, so the position is put back as well.
        var zoom = ZoomFactor;
        var position = Camera.Transform.Position;
        ZoomFactor = desiredZoomFactor;
        var downwards = ViewportToWorldPoint(Camera.Axis) - ViewportToWorldPoint(Camera.Axis + new Vector2(0, 0.5f));
        ZoomFactor = zoom;
        Camera.Transform.Position = position;
        return downwards * screenPercentajePoint;
    }

    public void Lock() => worldCamera.UnsubscribeToEvents();

    public void LockOnElement(Node? element)
    {
        Lock();
        worldCamera.StopInertia();
        ElementLockedOn = element;
        _smoothDampVelocity = Vector3.Zero;
    }

    public void Unlock()
    {
        worldCamera.SubscribeToEvents();
        ElementLockedOn = null;
    }

    public Vector3 ViewportToWorldPoint(Vector2 viewportPoint) =>
        MathExtra.GetPointInPlane(Camera.ViewportPointToRay(viewportPoint), worldCamera.Plane);

    public void HideCamera() => Camera.Enabled = false;

    public void ShowCamera() => Camera.Enabled = true;

    private void Follow(Vector3 element, float deltaTime)
    {
        var heading = Vector3.Normalize(Camera.Transform.Forward with { Y = 0 });
        var goal =
            worldCamera.GetCorrectedCameraPosition(element) + (heading * (ZOOM_POINT_FACTOR + (element.Y * Y_OBJECT_FACTOR)));

        // A critically damped spring, solved exactly so that it holds at any frame time.
        const float Stiffness = 2 / SmoothDampTime;
        var decay = MathF.Exp(-Stiffness * deltaTime);
        var offset = Camera.Transform.Position - goal;
        var drift = (_smoothDampVelocity + (Stiffness * offset)) * deltaTime;
        _smoothDampVelocity = (_smoothDampVelocity - (Stiffness * drift)) * decay;
        Camera.Transform.Position = goal + ((offset + drift) * decay);
    }
}
