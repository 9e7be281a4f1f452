using Billable.Framework.Ui;

namespace Billable.Firm.Ui.Menus.StaffedRooms;

/// <summary>A widget that a menu refreshes along with others, without knowing what it shows.</summary>
public abstract class RefreshableWidget : BaseWidget
{
    public abstract void Refresh();
}

/// <summary>The extra widgets that the room menu shows for rooms of one type only.</summary>
public sealed record ZoneWidgetsData(string ZoneType, IReadOnlyList<RefreshableWidget> Widgets);
