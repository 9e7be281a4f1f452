using Billable.Firm.Rooms;
using Billable.Modules.Cameras;

namespace Billable.Firm.Menus.Construction;

/// <summary>Keeps a room in view above its menu's sheet, and gives the player their zoom back afterwards.</summary>
public sealed class RoomFraming(ICameraService camera)
{
    private const float VerticalOffset = 0.45f;
    private const float FocusSeconds = 0.2f;
    private const float RestoreSeconds = 0.5f;

    private float? _originalZoom;

    public void Focus(ZodZoneController room)
    {
        _originalZoom ??= camera.ZoomFactor;
        if (room.View?.ZoomPoint is { } point)
            camera.CenterOn(point.Position, point.Zoom, VerticalOffset, FocusSeconds);
    }

    public void Restore()
    {
        if (_originalZoom is { } zoom)
            camera.ZoomTo(zoom, RestoreSeconds);
        _originalZoom = null;
    }
}
