using System.Numerics;
using Billable.Engine.Routines;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.Events;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Ui;
using Billable.Modules.Selection;
using Billable.Modules.Tutorials;
using Billable.Modules.Zones;

namespace Billable.Firm.Ui.Menus.Construction;

/// <summary>Beside a room's sheet, a click on another room goes on to that one.</summary>
public sealed class NextRoom(
    ISelectService selection,
    IZonesSystem zones,
    RoomFraming framing,
    RoomTaps taps,
    ITutorialsService tutorials,
    ZodUISystem ui
)
{
    /// <summary>The room at this place of the screen, unless it is the one that the sheet is about.</summary>
    public ZodZoneController? Find(Vector2 position)
    {
        var view = selection.Find(position)?.Get<IZoneView>();
        var current = framing.Room?.Model.Id;
        if (view is null || view.Id == current || view.ParentZoneView?.Id == current)
            return null;
        return zones.Find(view.Id) as ZodZoneController;
    }

    /// <summary>Opens the room once the sheet has made way, unless something else has come up by then.</summary>
    public async Future OpenAfter(Menu sheet, ZodZoneController room)
    {
        await HasGone(sheet);

        // A desk's sheet opens over the sheet of its room, so that one has to close too.
        if (ui.CurrentMenuInStack is ZodMenu { DocksWhenWide: true } below)
        {
            await ui.Stage.Routines.Until(() => !below.IsTransitioning);
            below.OnAndroidBackButtonClicked();
            await HasGone(below);
        }

        if (ui.CurrentMenuInStack is null && !tutorials.IsAnyTutorialRunning)
            taps.OnRoomTapped(room);
    }

    private Future HasGone(Menu sheet) => ui.Stage.Routines.Until(() => !sheet.Node.Active);
}
