using Billable.Engine.Tweens;
using Billable.Firm.Progression.Reputation;
using Billable.Firm.Ui.Stack;

namespace Billable.Firm.Ui.Menus.Reputation;

/// <summary>Opens the celebration of a new reputation level.</summary>
public sealed class ReputationLevelUpPopupController : MenuController<ReputationLevelUpPopup>
{
    public Sequence Show(ReputationLevel newLevel)
    {
        Menu.SetData(newLevel);
        return ShowMenu();
    }
}
