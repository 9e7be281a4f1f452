using System.Numerics;
using Billable.Engine.Graphics;
using Billable.Engine.Routines;
using Billable.Engine.Tree;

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
