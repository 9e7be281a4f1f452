using Billable.Firm.Ui.Stack;
using Billable.Framework.Services.Reviews;
using Billable.Modules.Tutorials;

namespace Billable.Firm.Tutorials;

/// <summary>
/// Brings back what the HUD hides during a lesson, and asks for a review once the player has seen the whole of the firm's work,
/// documents included.
/// </summary>
public sealed class ZodTutorialEventsListener(ZodUISystem ui, IReviewService reviews) : ITutorialEventsListener
{
    public void OnTutorialStepCompleted(string tutorialId, int step) { }

    public void OnTutorialFinished(string tutorialId)
    {
        ui.MainMenu.Refresh();
        if (tutorialId == nameof(eZodTutorial.FirstProcedureWithRequirements))
            reviews.RequestReview();
    }
}
