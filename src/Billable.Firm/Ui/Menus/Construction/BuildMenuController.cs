using Billable.Engine.Tweens;
using Billable.Firm.Rooms;
using Billable.Firm.Ui.Stack;

namespace Billable.Firm.Ui.Menus.Construction;

/// <summary>Opens the build menu on a room. The menu closes by itself once the room is built.</summary>
public sealed class BuildMenuController : MenuController<BuildMenu>
{
    public Sequence ShowMenu(ZodZoneController zone)
    {
        Menu.SetData(zone);
        return ShowMenu();
    }
}
