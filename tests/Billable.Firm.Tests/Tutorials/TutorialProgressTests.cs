/*
 * Checks which analytics ids are sent as tutorial steps complete, and that completion survives a
 * save and load. The test class itself plays both the settings provider and the analytics
 * provider, so sent events land in _sent.
 */
using Billable.Firm.Tutorials;
using Billable.Framework.Services.Analytics;
using Billable.Modules.Tutorials;

namespace Billable.Firm.Tests.Tutorials;

public sealed class TutorialProgressTests : IAnalyticsProvider, ITutorialSettingsProvider
{
    private readonly List<string> _sent = [];
    private readonly ZodTutorialProgressService _progress;

    public TutorialProgressTests() => _progress = new(this, new ZodTutorialAnalyticsService(this));

    IReadOnlyList<ITutorialSetting> ITutorialSettingsProvider.GetTutorials() =>
        [new TutorialSetting(eZodTutorial.Intro, steps: 3), new TutorialSetting(eZodTutorial.VaultFull, steps: 1)];

    bool IAnalyticsProvider.SendEvent(IEvent? analyticsEvent)
    {
        // IsType demands exactly DesignEvent; a subclass fails the test.
        _sent.Add(Assert.IsType<DesignEvent>(analyticsEvent).Id);
        return true;
    }

    /// <summary>
    /// A tutorial with a single step completes at once but reports only its start. An unlisted id
    /// is ignored without an exception.
    /// </summary>
    [Theory]
    [InlineData("Intro", 1, false, "Tutorial:Intro:Start")]
    [InlineData("Intro", 2, false, "")]
    [InlineData("Intro", 3, true, "Tutorial:Intro:Finish Tutorial_Complete")]
    [InlineData("VaultFull", 1, true, "Tutorial:VaultFull:Start")]
    [InlineData("Unlisted", 9, false, "")]
    public void AStepIsReportedAndTheLastOneCompletesEvenAfterALoad(string id, int step, bool completed, string sent)
    {
        _progress.CompleteStep(id, step);
        // Loads into the same service before the ids are compared, so a load that reported
        // anything again would fail.
        _progress.LoadPersistentData(_progress.GeneratePersistentData());
        Assert.Equal(completed, _progress.IsCompleted(id));
        Assert.Equal(sent, string.Join(' ', _sent));
    }
}
