using Billable.Engine.Tree;
using Billable.Firm.Ui.Kit;
using Billable.Firm.World.Visuals;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Rooms.Markers;

/// <summary>The arrow over a room that can be levelled up now.</summary>
public sealed class UpgradableZoneView : RoomMarker
{
    public static Node Build() =>
        new UpgradableZoneView().Wearing(Icon("icon_upgrade", IconSize.Large - Space.Tight).As(new Nudge()));
}

/// <inheritdoc/>
public sealed class UpgradableZoneViewPool()
    : MarkerPool<UpgradableZoneView>("UpgradableZoneViews", new(UpgradableZoneView.Build));

/// <summary>The bubble over a room that has nobody to work in it.</summary>
public sealed class EmployeeNeededView : RoomMarker
{
    public static Node Build() =>
        new EmployeeNeededView().Wearing(
            AlarmBubble(Icon("icon_vacancy", IconSize.Small + Space.Tight)).As(new Nudge()),
            Overhead.AlarmUnitsPerMetre
        );
}

/// <inheritdoc/>
public sealed class EmployeeNeededViewPool()
    : MarkerPool<EmployeeNeededView>("EmployeeNeededViews", new(EmployeeNeededView.Build));
