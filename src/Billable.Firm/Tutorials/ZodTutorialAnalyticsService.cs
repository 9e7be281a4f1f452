using System.Globalization;
using Billable.Framework.Services.Analytics;

namespace Billable.Firm.Tutorials;

/// <summary>Reports the player's way through the tutorials.</summary>
public sealed class ZodTutorialAnalyticsService(IAnalyticsProvider analytics)
{
    public const string MAIN_TUTORIAL_ID = "Intro";

    private const string Category = "Tutorial";

    public void SendTutorialStartedAnalytic(string tutorialId) => Send("Start", [Category, tutorialId]);

    public void SendTutorialStepCompletedAnalytic(string tutorialId, int step) =>
        Send(step.ToString("00", CultureInfo.InvariantCulture), [Category, tutorialId, "Steps"]);

    public void SendTutorialFinishedAnalytic(string tutorialId)
    {
        Send("Finish", [Category, tutorialId]);
        if (tutorialId == MAIN_TUTORIAL_ID)
            SendMainTutorialCompletedAnalytic();
    }

    public void SendMainTutorialCompletedAnalytic() => Send("Tutorial_Complete", null);

    private void Send(string name, string[]? categories) => analytics.SendEvent(new DesignEvent(name, categories: categories));
}
