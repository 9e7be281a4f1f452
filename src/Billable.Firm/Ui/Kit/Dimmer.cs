using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Framework.Ui;

namespace Billable.Firm.Ui.Kit;

/// <summary>
/// Sits on a popup's menu, and lightens its backdrop as that of a popup over it comes in, so that together they dim the
/// world no more than one does.
/// </summary>
internal sealed class Dimmer(Menu menu, Panel backdrop) : Component
{
    private float Presence => IsActive && backdrop.IsActive ? backdrop.Node.Group().Alpha * Node.Group().Alpha : 0;

    private int SortingOrder => menu.SortingOrder;

    protected override void OnLateUpdate()
    {
        // A celebration paints its backdrop in a colour of its own.
        if (backdrop.Color.WithAlpha(Theme.Dim.A) != Theme.Dim)
            return;
        var leftByOthers = 1 - (Theme.Dim.A * PresenceAbove());
        backdrop.Alpha = Math.Max(1 - ((1 - Theme.Dim.A) / leftByOthers), 0);
    }

    private float PresenceAbove()
    {
        var menus = Node.Parent!.Children;
        var presence = 0f;
        for (var i = 0; i < menus.Count; i++)
        {
            if (menus[i].Active && menus[i].Get<Dimmer>() is { } other && other.SortingOrder > SortingOrder)
                presence = Math.Max(presence, other.Presence);
        }

        return presence;
    }
}
