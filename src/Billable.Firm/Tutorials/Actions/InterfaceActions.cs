using Billable.Engine.Diagnostics;
using Billable.Engine.Routines;
using Billable.Engine.StateMachines;
using Billable.Engine.Tweens;
using Billable.Firm.Ui.Popups;
using Billable.Firm.Ui.Stack;

namespace Billable.Firm.Tutorials.Actions;

/// <summary>Shows the top bar with all its counters, or hides it, and waits for that.</summary>
public sealed class SetHeaderVisibility(ZodUISystem ui) : TutorialAction
{
    public required bool Show { get; set; }

    // Not a completion callback: a menu that moves the bar meanwhile kills this sequence, and none would come.
    protected override void OnEnter()
    {
        ui.Header.Refresh();
        Play((Show ? ui.Header.Show(HeaderCounters.All) : ui.Header.Hide()).WaitForEnd());
    }
}

/// <summary>Shows or hides the HUD, and waits for that. The game does not use it.</summary>
public sealed class SetMainMenuVisibility(ZodUISystem ui) : TutorialAction
{
    public required bool Show { get; set; }

    protected override void OnEnter()
    {
        KeepRunning();
        if (Show)
            ui.ShowMainMenu(Finish);
        else
            ui.HideMainMenu(Finish);
    }
}

/// <summary>Brings the top bar's stars up to date. The game does not use it.</summary>
public sealed class RefreshPrestigeAmount(ZodUISystem ui) : TutorialAction
{
    protected override void OnEnter() => ui.Header.RefreshPrestige();
}

/// <summary>Closes whatever menus are open, so that none covers what a script is about to point at.</summary>
public sealed class CloseAllMenus(ZodUISystem ui) : TutorialAction
{
    protected override void OnEnter() => Play(CloseFromTheTop());

    private IEnumerable<Wait> CloseFromTheTop()
    {
        // The loading popup is closed by the call that it covers.
        while (ui.CurrentMenuInStack is { } menu)
            yield return menu is LoadingPopup or { IsTransitioning: true } or { HasFocus: false }
                ? Wait.NextFrame
                : ui.HideMenu(menu).WaitForEnd();
    }
}

/// <summary>Closes the build menu, and waits for that. The game does not use it.</summary>
public sealed class ForceCloseBuildMenu(ZodUISystem ui) : StateAction
{
    protected override void OnEnter() => Play(ui.BuildMenuController.HideMenu().WaitForEnd());
}

/// <summary>Starts closing a lawyer's details. The game does not use it.</summary>
public sealed class ForceCloseLawyerInfoPopup(ZodUISystem ui) : TutorialAction
{
    protected override void OnEnter() => ui.LawyerInfoPopupController.HideMenu();
}

/// <summary>Only reports that a graph still uses it.</summary>
public sealed class GetDataFromImprovementsSubMenu : TutorialAction
{
    protected override void OnEnter() => Log.Error("Using GetDataFromImprovementsSubMenu that's OBSOLETE!");
}

/// <summary>Does nothing: the HUD has no list of pending tasks to expand. The game does not use it.</summary>
public sealed class SetPendingTaskWidgetExpandedOnEnabled : TutorialAction
{
    protected override void OnEnter() { }
}
