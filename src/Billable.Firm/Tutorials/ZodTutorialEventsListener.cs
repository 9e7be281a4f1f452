using Billable.Engine.Injection;
using Billable.Framework.Services.Reviews;
using Billable.Modules.Tutorials;

namespace Billable.Firm.Tutorials;

/// <summary>Asks for a review once the player has seen the whole of the firm's work, documents included.</summary>
public sealed class ZodTutorialEventsListener : ITutorialEventsListener
{
    [Inject]
    private readonly IReviewService _reviews = null!;

    public void OnTutorialStepCompleted(string tutorialId, int step) { }

    public void OnTutorialFinished(string tutorialId)
    {
        if (tutorialId == nameof(eZodTutorial.FirstProcedureWithRequirements))
            _reviews.RequestReview();
    }
}
