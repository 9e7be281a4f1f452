/*
 * Watches for three conditions and starts one of two task lists. A sync error on the global bus,
 * or a return from a long stay in the background, goes through Restart, while idleness, checked on
 * each update, starts the inactivity list. Background time is measured by the server's clock and
 * idle time by the stage's game clock, so the two are not comparable.
 */
using Billable.Engine;
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Engine.Input;
using Billable.Engine.Tree;
using Billable.Framework.Core.Messaging;
using Billable.Framework.Core.Scenes;
using Billable.Framework.Core.Tasks;
using Billable.Framework.GameData.Users;
using Billable.Framework.Server;

namespace Billable.Framework.Core.Restarts;

/// <summary>Starts the game over after a sync error or a long stay in the background, and notices an idle player.</summary>
public sealed class RestartManager(TaskManager restartTasks, TaskManager inactivityTasks) : Component
{
    [Inject]
    private readonly IMessageBusGlobalSubscriber _messageBus = null!;

    [Inject]
    private readonly KernelSettings _kernelSettings = null!;

    [Inject]
    private readonly Application _application = null!;

    [Inject]
    private readonly InputState _input = null!;

    [Inject(Optional = true)]
    private readonly ServerTimeController? _serverTime = null;

    [Inject(Optional = true)]
    private readonly UserModel? _user = null;

    /// <summary>
    /// Server time at which the game last went to the background. While it is null the elapsed time
    /// is null too, and the comparison with the limit is false.
    /// </summary>
    private int? _pauseTime;
    private double _lastTouchTime;

    /// <summary>Raised at once, some frames before the restart list reaches the scene.</summary>
    public event Action? Restarting;

    public TaskManager RestartTasks => restartTasks;

    public TaskManager InactivityTasks => inactivityTasks;

    public bool IsMinimizedCheckDisabled { get; set; }

    /// <summary>
    /// Switching the check on starts the idle time afresh. It switches itself off when it fires and at a restart.
    /// </summary>
    public bool IsInactivityCheckDisabled
    {
        get;
        // The initial value bypasses this setter, so the stage's clock is not read during
        // construction.
        set
        {
            field = value;
            if (!value)
                ResetIdleTime();
        }
    } = true;

    public void Restart()
    {
        IsMinimizedCheckDisabled = false;
        IsInactivityCheckDisabled = true;
        // Listeners run before the restart list starts, and find the idle check already off.
        Restarting?.Invoke();
        restartTasks.StartTasks();
    }

    protected override void OnCreated()
    {
        _messageBus.SubscribeToGlobalBus<SyncErrorEvent>(OnSyncError);
        _application.BackgroundChanged += OnBackgroundChanged;
    }

    protected override void OnDestroyed()
    {
        _messageBus.UnSubscribeFromGlobalBus<SyncErrorEvent>(OnSyncError);
        _application.BackgroundChanged -= OnBackgroundChanged;
    }

    protected override void OnUpdate(float deltaTime)
    {
        if (_user is null || IsInactivityCheckDisabled)
            return;
        // A held pointer only blocks the check; its release restarts the count. A running tutorial
        // blocks it too but does not reset the time, so the list may start on the first update
        // after the tutorial ends.
        if (_input.PointerPressed || _input.PointerReleased)
        {
            ResetIdleTime();
        }
        else if (
            !_input.PointerHeld
            && !_user.IsTutorialRunning
            && Stage.Clock.GameTime - _lastTouchTime >= _kernelSettings.MaxInactivityDuration
        )
        {
            // Switched off first, so that the list starts once and not again on each following
            // update.
            IsInactivityCheckDisabled = true;
            inactivityTasks.StartTasks();
        }
    }

    private void OnSyncError(SyncErrorEvent error)
    {
        Log.Error("Sync Error event received");
        Restart();
    }

    private void OnBackgroundChanged(bool inBackground)
    {
        // Without a server time, neither the pause nor the idle time is touched. With a limit of
        // 60, a pause at 1000 restarts the game on a return at 1060 but not at 1059.
        if (_serverTime?.GetServerTimestamp() is not { } now)
            return;
        if (inBackground)
            _pauseTime = now;
        else if (!IsMinimizedCheckDisabled && now - _pauseTime >= _kernelSettings.MaxMinimizedDuration)
            Restart();
        else
            ResetIdleTime();
    }

    private void ResetIdleTime() => _lastTouchTime = Stage.Clock.GameTime;
}
