using Billable.Engine.Input;
using Billable.Firm.Rooms;
using Billable.Firm.Ui.Kit;
using Billable.Modules.Cameras;

namespace Billable.Firm.Ui.Menus.Construction;

/// <summary>Keeps a room in view by its menu's sheet, and afterwards shows it in the centre at the player's own zoom.</summary>
public sealed class RoomFraming(ICameraService camera, Screen screen)
{
    /// <summary>How far above the screen's centre a room goes, over a sheet of the full height and over a short one.</summary>
    public const float OverTallSheet = 0.45f,
        OverShortSheet = 0.25f;

    private const float NearestZoom = 0.2f;
    private const float FocusSeconds = 0.2f;
    private const float RestoreSeconds = 0.5f;

    private float? _originalZoom;

    /// <summary>The one that an open sheet is about.</summary>
    public ZodZoneController? Room { get; private set; }

    public void Focus(ZodZoneController room, float verticalOffset = OverTallSheet)
    {
        Room = room;
        _originalZoom ??= camera.ZoomFactor;

        // Docked sheets are all of one height.
        if (screen.IsWide)
            verticalOffset = OverTallSheet;
        if (room.View?.ZoomPoint is { } point)
            camera.CenterOn(point.Position, Math.Max(point.Zoom, NearestZoom), verticalOffset, FocusSeconds);
    }

    // Zooming out alone would leave the view on whatever lay under the sheet, which for the front rooms is the street.
    public void Restore()
    {
        if (_originalZoom is { } zoom && Room?.View?.ZoomPoint is { } point)
            camera.CenterOnPoint(point.Position, zoom, RestoreSeconds);
        _originalZoom = null;
        Room = null;
    }
}
