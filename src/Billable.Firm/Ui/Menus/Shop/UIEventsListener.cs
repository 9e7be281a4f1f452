using Billable.Engine.Injection;
using Billable.Firm.Ui.Stack;

namespace Billable.Firm.Ui.Menus.Shop;

/// <summary>Has the open menus show their prices anew when the store's catalogue arrives.</summary>
public sealed class UIEventsListener
{
    [Inject]
    private readonly ZodUISystem _ui = null!;

    public void OnNativeInAppInitialized()
    {
        foreach (var menu in _ui.MenusStack.OfType<INativeInAppRefreshMenu>().ToList())
            menu.OnInAppsRefresh();
    }
}
