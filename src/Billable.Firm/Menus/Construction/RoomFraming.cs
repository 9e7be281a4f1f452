using Billable.Firm.Rooms;
using Billable.Modules.Cameras;

namespace Billable.Firm.Menus.Construction;

/// <summary>Keeps a room in view above its menu's sheet, and gives the player their zoom back afterwards.</summary>
public sealed class RoomFraming(ICameraService camera)
{
    /// <summary>How far above the screen's centre a room goes, over a sheet of the full height and over a short one.</summary>
    public const float OverTallSheet = 0.45f, OverShortSheet = 0.25f;

    private const float NearestZoom = 0.2f;
    private const float FocusSeconds = 0.2f;
    private const float RestoreSeconds = 0.5f;

    private float? _originalZoom;

    public void Focus(ZodZoneController room, float verticalOffset = OverTallSheet)
    {
        _originalZoom ??= camera.ZoomFactor;
        if (room.View?.ZoomPoint is { } point)
            camera.CenterOn(point.Position, Math.Max(point.Zoom, NearestZoom), verticalOffset, FocusSeconds);
    }

    public void Restore()
    {
        if (_originalZoom is { } zoom)
            camera.ZoomTo(zoom, RestoreSeconds);
        _originalZoom = null;
    }
}
