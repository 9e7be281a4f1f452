using Billable.Framework.Services.Reviews;
using Billable.Modules.Tutorials;

namespace Billable.Firm.Tutorials;

/// <summary>Asks for a review once the player has seen the whole of the firm's work, documents included.</summary>
public sealed class ZodTutorialEventsListener(IReviewService reviews) : ITutorialEventsListener
{
    public void OnTutorialStepCompleted(string tutorialId, int step) { }

    public void OnTutorialFinished(string tutorialId)
    {
        if (tutorialId == nameof(eZodTutorial.FirstProcedureWithRequirements))
            reviews.RequestReview();
    }
}
