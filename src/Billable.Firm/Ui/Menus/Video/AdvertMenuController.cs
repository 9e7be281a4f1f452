using Billable.Firm.Ui.Stack;

namespace Billable.Firm.Ui.Menus.Video;

/// <summary>Shows the advert's stand-in, and says afterwards whether it was sat through.</summary>
public sealed class AdvertMenuController : MenuController<AdvertMenu>
{
    public void ShowMenu(Action<bool> onClosed)
    {
        Menu.Closed += Report;
        ShowMenu();

        void Report(bool completed)
        {
            Menu.Closed -= Report;
            onClosed(completed);
        }
    }
}
