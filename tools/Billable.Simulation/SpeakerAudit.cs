using Billable.Engine;
using Billable.Engine.Input;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Dialogs.Popups;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Stack;

namespace Billable.Simulation;

/// <summary>Finds a speaker who, in a wide window, stands before the open menu or before what the camera was sent to.</summary>
public static class SpeakerAudit
{
    public static IEnumerable<string> Inspect(Stage stage)
    {
        var screen = stage.Get<Screen>();
        if (!screen.IsWide || stage.Root.Find<DialogPopup>() is not { IsVisible: true } popup)
            return [];

        var menu = stage.Root.Find<ZodUISystem>()?.TopMostMenu;
        var middle = new Box(screen.Size / 2, screen.Size / 2).Grow(screen.Height / 12f);
        var subject = menu?.Node.Find("Window")?.Rect().ScreenBox ?? middle;
        var isCovered = popup.Node.FindAll<Panel>().Any(panel => panel.Rect.ScreenBox.Overlaps(subject));
        return isCovered ? [$"the speaker covers {menu?.Node.Name ?? "the middle of the picture"}"] : [];
    }
}
