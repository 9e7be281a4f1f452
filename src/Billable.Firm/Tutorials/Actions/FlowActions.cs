using Billable.Engine.Injection;
using Billable.Engine.StateMachines;
using Billable.Firm.Dialogs.Scripts;
using Billable.Modules.Selection;
using Billable.Modules.Tutorials;

namespace Billable.Firm.Tutorials.Actions;

/// <summary>The base of the actions that tutorials' graphs are made of.</summary>
public abstract class TutorialAction : StateAction
{
    [Inject]
    protected ITutorialsService TutorialsService { get; } = null!;

    [Inject]
    protected ZodTutorialsHelper TutorialsHelper { get; } = null!;

    [Inject]
    protected ITutorialProgressService TutorialProgressService { get; } = null!;
}

/// <summary>Starts another tutorial, past the gate.</summary>
public sealed class StartTutorial : TutorialAction
{
    public required eZodTutorial Tutorial { get; set; }

    protected override void OnEnter() => TutorialsService.StartTutorial(Tutorial.ToString());
}

/// <summary>Records a step; the last one completes the tutorial.</summary>
public sealed class CompleteTutorialStep : TutorialAction
{
    public required eZodTutorial Tutorial { get; set; }

    public required int Step { get; set; }

    protected override void OnEnter() => TutorialProgressService.CompleteStep(Tutorial.ToString(), Step);
}

/// <summary>Frees the pointer and ends the tutorial. The tutorial locks are the graph's to lift first.</summary>
public sealed class FinishTutorial(ISelectService selectService) : TutorialAction
{
    public required eZodTutorial Tutorial { get; set; }

    protected override void OnEnter()
    {
        selectService.Unlock();
        TutorialsHelper.OnTutorialCompleted(Tutorial.ToString());
        TutorialsService.FinishTutorial(Tutorial.ToString());
    }
}

/// <summary>Plays a script of <c>content/dialogs</c> to its end.</summary>
public sealed class LaunchDialog(DialogFromFileSystem dialogs) : TutorialAction
{
    public required string DialogName { get; set; }

    protected override void OnEnter()
    {
        KeepRunning();
        dialogs.Launch(DialogFileLoaderSubController.PathPrefix + DialogName, Finish, initializeDialog: true);
    }
}

/// <summary>Bends one of the game's rules.</summary>
public sealed class EnableTutorialLock : TutorialAction
{
    public required eTutorialLock TutorialLock { get; set; }

    protected override void OnEnter() => TutorialsHelper.EnableTutorialLock(TutorialLock);
}

/// <summary>Restores one of the game's rules.</summary>
public sealed class DisableTutorialLock : TutorialAction
{
    public required eTutorialLock TutorialLock { get; set; }

    protected override void OnEnter() => TutorialsHelper.DisableTutorialLock(TutorialLock);
}

/// <summary>Restores all of the game's rules.</summary>
public sealed class DisableAllTutorialLocks : TutorialAction
{
    protected override void OnEnter() => TutorialsHelper.DisableAllTutorialLocks();
}
