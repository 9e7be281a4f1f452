using Billable.Engine.Tweens;
using Billable.Firm.Ui.Stack;

namespace Billable.Firm.Ui.Popups;

/// <summary>Opens the finish-now popup on a feature's job.</summary>
public sealed class FinishWaitPopupController : MenuController<FinishWaitPopup>
{
    public Sequence Show(IFinishWaitPopupDataService dataService)
    {
        Menu.SetData(dataService);
        return ShowMenu();
    }
}
