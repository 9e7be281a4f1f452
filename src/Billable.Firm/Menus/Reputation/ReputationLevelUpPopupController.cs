/*
 * Gives the popup its new level before showing it, and returns the show sequence so that a caller
 * can chain on it.
 */
using Billable.Engine.Tweens;
using Billable.Firm.Hud.MenuStack;
using Billable.Firm.Progression.Reputation;

namespace Billable.Firm.Menus.Reputation;

/// <summary>Opens the celebration of a new reputation level.</summary>
public sealed class ReputationLevelUpPopupController : MenuController<ReputationLevelUpPopup>
{
    public Sequence Show(ReputationLevel newLevel)
    {
        Menu.SetData(newLevel);
        return ShowMenu();
    }
}
