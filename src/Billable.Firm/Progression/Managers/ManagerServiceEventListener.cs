namespace Billable.Firm.Progression.Managers;

/// <summary>Redraws the menus that show managers after one is hired or fired.</summary>
public sealed class ManagerServiceEventListener
{
    public void OnManagersChanged()
    {
        // TODO: the shop menu refreshes here, once there is one.
        // TODO(ui): _ui.WelcomeMenuController.TryRefresh();
    }
}
