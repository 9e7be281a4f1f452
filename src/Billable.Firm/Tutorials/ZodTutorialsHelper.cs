using Billable.Framework.Ui;
using Billable.Modules.Zones;

namespace Billable.Firm.Tutorials;

/// <summary>The gate through which the game starts tutorials and asks what they have locked.</summary>
// TODO: the start rules and the locks.
public sealed class ZodTutorialsHelper(ITutorialsService tutorials)
{
    public bool IsAnyTutorialRunning => tutorials.IsAnyTutorialRunning;

    public string ActiveTutorial => "";

    public void EnableTutorialLock(eTutorialLock tutorialLock) { }

    public void DisableTutorialLock(eTutorialLock tutorialLock) { }

    public void Initialize() { }

    public void Dispose() { }

    public void Enable() { }

    public void Disable() { }

    public bool IsLockedByTutorial(eTutorialLock tutorialLock) => false;

    public bool TryStartTutorial(eZodTutorial tutorial) => false;

    public bool TryStartAnyTutorial() => false;

    public bool TryStartTutorialAfterMenuOpens(Menu menu) => false;

    public bool TryStartTutorialAfterMenuCloses() => false;

    public bool TryStartBuildRelatedTutorial(ZoneController zone) => false;

    public bool TryStartProcedureStartTutorial() => false;

    public bool TryStartProcedureFinishTutorial() => false;

    public bool TryStartCurrencyRelatedTutorials() => false;
}
