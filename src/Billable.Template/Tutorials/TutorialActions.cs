using System.Globalization;
using Billable.Engine.StateMachines;
using Billable.Framework.Services.Analytics;
using Billable.Framework.Services.Audio;
using Billable.Framework.Ui;

namespace Billable.Templates.Tutorials;

/// <summary>An action in the graph of a <see cref="TutorialController"/>.</summary>
public abstract class TutorialAction : StateAction
{
    protected TutorialController Controller => Machine.Node.Require<TutorialController>();
}

/// <summary>Reports every step up to this one that has not been reported.</summary>
public sealed class TrackTutorialStep(IAnalyticsProvider analytics) : TutorialAction
{
    public required int TutorialStep { get; set; }

    protected override void OnEnter()
    {
        for (var step = Controller.GetTrackingProgress() + 1; step <= TutorialStep; step++)
            analytics.SendEvent(
                new DesignEvent(step.ToString(CultureInfo.InvariantCulture), null, ["Tutorial", Controller.TutorialId], 0)
            );
        Controller.SetTrackingProgress(TutorialStep);
    }
}

public sealed class SetTutorialProgress : TutorialAction
{
    public required int ProgressLevel { get; set; }

    protected override void OnEnter() => Controller.SetProgress(ProgressLevel);
}

/// <summary>Lets presses reach only the named objects, and tells the graph of each as "OnTouchHandled" or "OnTouchUnhandled".</summary>
public sealed class FilterInput : TutorialAction
{
    /// <summary>By default, a name that no object has.</summary>
    public string ClickableObject { get; set; } = "fdsagdfhgfdhdgasd";

    public string[] ClickableWithoutCallbackObjects { get; set; } = [];

    protected override void OnEnter()
    {
        var input = Controller.InputModule;
        UnfilterInput.Unfilter(input);
        input.ClickableObject = ClickableObject;
        input.ClickableWithoutCallbackObjects = ClickableWithoutCallbackObjects;
        input.OnTouchUnhandled += () => Send("OnTouchUnhandled");
        input.OnTouchHandled += () => Send("OnTouchHandled");
    }
}

public sealed class UnfilterInput : TutorialAction
{
    public static void Unfilter(FilteredInputModule inputModule)
    {
        inputModule.ClickableObject = null;
        inputModule.ClickableWithoutCallbackObjects = null;
        inputModule.ForgetTouchListeners();
    }

    protected override void OnEnter() => Unfilter(Controller.InputModule);
}

/// <summary>Ends the tutorial. Only a <see cref="SetTutorialProgress"/> of 100000 keeps it from coming back.</summary>
public class FinishTutorial : TutorialAction
{
    private Action? _finishCallback;

    /// <summary>Called after the controller has finished, if it is through this action that it does.</summary>
    public void SetFinishCallback(Action? finishCallback) => _finishCallback = finishCallback;

    public virtual void DoFinishTutorial()
    {
        Controller.Finish();
        _finishCallback?.Invoke();
    }

    protected override void OnEnter() => DoFinishTutorial();
}

public sealed class PlaySound(ISoundService sounds) : StateAction
{
    public required string SoundName { get; set; }

    protected override void OnEnter() => sounds.PlaySound(SoundName);
}

/// <summary>Marks a state that a tutorial may start from. A game derives from it to say when, and what skipping it does.</summary>
public class ResumableTutorialStep : TutorialAction
{
    public int TutorialStep { get; set; } = -1;

    public virtual bool ShouldResume() => false;

    public virtual void SkipTutorialStep() { }

    protected override void OnEnter() { }
}
