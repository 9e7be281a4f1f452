using Billable.Engine.Injection;
using Billable.Firm.Ui.Stack;

namespace Billable.Firm.Progression.Managers;

/// <summary>Redraws the menus that show managers after one is hired or fired.</summary>
public sealed class ManagerServiceEventListener
{
    [Inject]
    private readonly ZodUISystem _ui = null!;

    public void OnManagersChanged() => _ui.RefreshMenus();
}
