using Billable.Firm.Hud.MenuStack;

namespace Billable.Firm.Menus.ProfitBoost;

/// <summary>Opens the menu of the profit boost.</summary>
public sealed class VideoMultiplierMenuController : MenuController<VideoMultiplierMenu>
{
    public void Show() => ShowMenu();
}
