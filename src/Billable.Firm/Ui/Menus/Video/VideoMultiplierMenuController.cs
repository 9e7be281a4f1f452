using Billable.Firm.Ui.Stack;

namespace Billable.Firm.Ui.Menus.Video;

/// <summary>Opens the menu of the profit boost.</summary>
public sealed class VideoMultiplierMenuController : MenuController<VideoMultiplierMenu>
{
    public void Show() => ShowMenu();
}
