using System.Numerics;
using Billable.Engine.Input;
using Billable.Engine.Timing;
using Billable.Firm.Rooms;
using Billable.Firm.Ui.Kit;
using Billable.Modules.Cameras;

namespace Billable.Firm.Ui.Menus.Construction;

/// <summary>Keeps a room in view by its menu's sheet, and afterwards gives the player back the view they had.</summary>
public sealed class RoomFraming(ICameraService camera, Screen screen, Clock clock)
{
    /// <summary>How far above the screen's centre a room goes, over a sheet of the full height.</summary>
    public const float OverTallSheet = 0.45f;

    /// <summary>The same over a short sheet.</summary>
    public const float OverShortSheet = 0.25f;

    private const float NearestZoom = 0.2f;
    private const float FocusSeconds = 0.2f;
    private const float RestoreSeconds = 0.5f;

    private Vector3 _playersFocus;
    private float _playersZoom;
    private double _restoredAt;

    /// <summary>The one that an open sheet is about.</summary>
    public ZodZoneController? Room { get; private set; }

    public void Focus(ZodZoneController room, float verticalOffset = OverTallSheet)
    {
        // On its way back from one room to the next, the camera is not where the player left it.
        if (Room is null && clock.RealTime >= _restoredAt)
        {
            _playersFocus = camera.ViewportToWorldPoint(camera.Camera.Axis);
            _playersZoom = camera.ZoomFactor;
        }

        Room = room;

        // Docked sheets are all of one height.
        if (screen.IsWide)
            verticalOffset = OverTallSheet;
        if (room.View?.ZoomPoint is { } point)
            camera.CenterOn(point.Position, Math.Max(point.Zoom, NearestZoom), verticalOffset, FocusSeconds);
    }

    public void Restore()
    {
        if (Room is null)
            return;
        Room = null;
        _restoredAt = clock.RealTime + RestoreSeconds;
        camera.CenterOnPoint(_playersFocus, _playersZoom, RestoreSeconds);
    }
}
