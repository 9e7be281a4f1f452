using Billable.Engine.Tweens;
using Billable.Firm.Progression.Investigations;
using Billable.Firm.Ui.Stack;
using Billable.Firm.World.Sound;
using Billable.Framework.Services.Audio;

namespace Billable.Firm.Ui.Menus.Investigations;

/// <summary>The host of the research tree's tiles.</summary>
public interface IInvestigationsMenuEventsListener : IInvestigationWidgetEventsListener;

/// <summary>Opens the research tree, and keeps it in step with research while it is open.</summary>
public sealed class InvestigationsMenuController(ISoundService sounds)
    : MenuController<InvestigationsMenu>,
        IInvestigationsMenuEventsListener
{
    public Sequence Show(eInvestigationType type)
    {
        Menu.SelectInstantly(type);
        return ShowMenu();
    }

    public void OnInvestigationWidgetClicked(InvestigationController investigation) =>
        UISystem.UpgradeInvestigationPopupController.Show(investigation);

    public void OnInvestigationFinished(InvestigationController investigation)
    {
        if (!IsVisible)
            return;

        sounds.PlaySound(ZodSounds.INVESTIGATION_UNLOCK);
        Menu.PlayUnlockEffect(investigation);
        Menu.Refresh();
    }
}
