using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Engine.Routines;
using Billable.Firm.Dialogs.Commands;
using Billable.Firm.Dialogs.Pointers;
using Billable.Firm.Dialogs.Popups;
using Billable.Firm.Tutorials;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Ui;
using Billable.Modules.Cameras;
using Billable.Modules.Selection;
using Billable.Modules.Tasks;

namespace Billable.Firm.Dialogs.Scripts;

/// <summary>Plays scripts one after another, and lets the player tap only what the current command allows.</summary>
public sealed class DialogFromFileSystem
{
    /// <summary>A name that no node has.</summary>
    public const string NoTaps = "bmhfxvjyyaaac930";

    private const string TutorialPrefix = DialogFileLoaderSubController.PathPrefix + "Tutorial/";

    private readonly Queue<Script> _scripts = [];

    [Inject]
    private readonly IDialogService _dialogService = null!;

    [Inject]
    private readonly ITaskService _taskService = null!;

    [Inject]
    private readonly ISelectService _selectService = null!;

    [Inject]
    private readonly ICameraService _cameraService = null!;

    [Inject]
    private readonly IScreenPointerService _screenPointer = null!;

    [Inject]
    private readonly IWorldPointerService _worldPointer = null!;

    [Inject]
    private readonly ZodTutorialAnalyticsService _tutorialAnalytics = null!;

    [Inject]
    private readonly ZodTutorialsHelper _tutorialsHelper = null!;

    [Inject]
    private readonly ZodUISystem _ui = null!;

    [Inject]
    private readonly Injector _injector = null!;

    private (string Name, Menu? Over)? _tapLock;
    private bool _hasEndedEarly;
    private int _step;

    /// <summary>Also true while a script has put the popup away.</summary>
    public bool IsPlaying => _scripts.Count > 0;

    /// <param name="filename">"Vod/Dialogs/" and the script's name.</param>
    /// <param name="onFinished">Called once the popup has begun to hide, also after an early end.</param>
    /// <param name="initializeDialog">Whether to open the popup first, and to close it and free taps and camera at the end.</param>
    public void Launch(string filename, Action? onFinished = null, bool initializeDialog = true) =>
        Launch(filename, _injector.Create<DialogFileLoaderSubController>().LoadFromFile(filename), onFinished, initializeDialog);

    /// <summary>Plays commands that have been parsed already.</summary>
    public void Launch(
        string name,
        IReadOnlyList<DialogCommandBase> commands,
        Action? onFinished = null,
        bool initializeDialog = true
    )
    {
        _scripts.Enqueue(new Script(name, commands, onFinished, initializeDialog));
        if (_scripts.Count == 1)
            _taskService.StartTask(Execute(_scripts.Peek()));
    }

    /// <summary>
    /// A menu lifts every lock as it comes or goes, so the script's is put back. A menu that has opened uninvited
    /// is left free, or nobody could close it.
    /// </summary>
    public void RestoreLock()
    {
        if (
            _tapLock is var (name, over)
            && string.IsNullOrEmpty(_selectService.ObjectNameFilter)
            && (_ui.CurrentMenuInStack == over || (over is not null && !_ui.IsOnStack(over)))
        )
            LockTaps(name);
    }

    /// <summary>Drops the playing script and those that wait, without calling anyone back.</summary>
    public void Stop()
    {
        if (!IsPlaying)
            return;

        _taskService.StopAllTasks();
        _scripts.Clear();
        HidePointers();
        Release();
    }

    /// <summary>Lets taps reach only the node of this name, until the next command.</summary>
    public void LockTaps(string name)
    {
        _tapLock = (name, _ui.CurrentMenuInStack);
        _selectService.Lock(name);
    }

    /// <summary>Skips what is left of the script, but for its clean-up commands.</summary>
    public void ForceTutorialToFinish()
    {
        _hasEndedEarly = true;
        HidePointers();
    }

    private static IEnumerable<Wait> StepsOf(DialogCommandBase command)
    {
        foreach (var wait in command.Process())
            yield return wait;
    }

    // A command that fails must not leave the player locked out, so the script goes on without it.
    private static bool TryAdvance(IEnumerator<Wait> steps, Script script)
    {
        try
        {
            return steps.MoveNext();
        }
        catch (Exception error)
        {
            Log.Error($"A command of {script.Name} failed: {error.Message}", error);
            return false;
        }
    }

    private IEnumerable<Wait> Execute(Script script)
    {
        _step = 1;
        _hasEndedEarly = false;
        if (script.InitializeDialog)
        {
            LockTaps(NoTaps);
            _cameraService.Lock();

            // A script that only points begins by hiding the popup. An empty box would flash up.
            if (script.Commands is not [DialogCommandVisibility { IsShow: false }, ..])
            {
                var isShown = false;
                _dialogService.ShowPopup(() => isShown = true);
                yield return Wait.Until(() => isShown);
            }
        }

        foreach (var command in script.Commands.Where(command => !_hasEndedEarly || command.IsCleanUp))
        {
            LockTaps(command.BlockDialogInput ? NoTaps : DialogPopup.BackgroundButtonName);
            using var steps = StepsOf(command).GetEnumerator();
            while (TryAdvance(steps, script))
                yield return steps.Current;
            if (command.IsTutorialStep && !_hasEndedEarly)
                TrySendTutorialAnalytic(script);
        }

        Finish(script);
    }

    private void Finish(Script script)
    {
        _tapLock = null;
        if (script.InitializeDialog || _hasEndedEarly)
            Release();
        if (script.OnFinished is { } onFinished)
            Log.Guard(onFinished);
        // Only now, so that a script launched by the callback takes its turn.
        if (_scripts.TryPeek(out var first) && ReferenceEquals(first, script))
        {
            _scripts.Dequeue();
            if (_scripts.TryPeek(out var next))
                _taskService.StartTask(Execute(next));
        }
    }

    private void Release()
    {
        _tapLock = null;
        _dialogService.HidePopup();
        _dialogService.FinishCurrentDialog();
        _selectService.Unlock();
        _cameraService.Unlock();
    }

    private void HidePointers()
    {
        _screenPointer.HideScreenPointer();
        _worldPointer.HideWorldPointer();
    }

    private void TrySendTutorialAnalytic(Script script)
    {
        if (!_tutorialsHelper.IsAnyTutorialRunning || _tutorialsHelper.ActiveTutorial is null or "" or "Unknown")
            return;

        var tutorialId = script.Name.Replace(TutorialPrefix, "");
        _tutorialAnalytics.SendTutorialStepCompletedAnalytic(tutorialId, _step);
        Log.Info($"#Tutorial# Tutorial step! {tutorialId} {_step}");
        _step++;
    }

    private sealed record Script(
        string Name,
        IReadOnlyList<DialogCommandBase> Commands,
        Action? OnFinished,
        bool InitializeDialog
    );
}
