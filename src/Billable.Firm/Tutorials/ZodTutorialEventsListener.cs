using Billable.Modules.Tutorials;

namespace Billable.Firm.Tutorials;

/// <summary>Asks for a review once the player has seen the whole of the firm's work, documents included.</summary>
public sealed class ZodTutorialEventsListener : ITutorialEventsListener
{
    public void OnTutorialStepCompleted(string tutorialId, int step) { }

    // TODO: request a review after FirstProcedureWithRequirements, once there is a review service.
    public void OnTutorialFinished(string tutorialId) { }
}
