namespace Billable.Firm.Tutorials;

/// <summary>Reports how far players get in each tutorial.</summary>
// TODO: send the events.
public sealed class ZodTutorialAnalyticsService
{
    public void SendTutorialStepCompletedAnalytic(string tutorialId, int step) { }
}
