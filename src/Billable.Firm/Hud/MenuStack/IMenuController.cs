namespace Billable.Firm.Hud.MenuStack;

/// <summary>A menu's controller, as the UI system that starts and ends them all sees it.</summary>
public interface IMenuController
{
    void Initialize();

    void Dispose();
}
