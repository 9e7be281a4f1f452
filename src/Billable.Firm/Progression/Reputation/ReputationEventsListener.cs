/*
 * Answers the changes that ReputationSystem.Refresh finds. Progress only updates the header, while
 * a new level also starts a routine that waits for a quiet moment, locks camera and selection,
 * shows the popup and then announces the level. Dispose stops the routine held in _celebration.
 */
using Billable.Engine.Injection;
using Billable.Engine.Routines;
using Billable.Firm.Dialogs.Scripts;
using Billable.Firm.Tutorials;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Ui;
using Billable.Modules.Cameras;
using Billable.Modules.Selection;

namespace Billable.Firm.Progression.Reputation;

/// <summary>Shows a change of reputation, and holds the player's input for a moment when a level is gained.</summary>
public sealed class ReputationEventsListener
{
    private const float LockSeconds = 1f;

    [Inject]
    private readonly ICameraService _camera = null!;

    [Inject]
    private readonly ISelectService _selection = null!;

    [Inject]
    private readonly IGameplayEventsListener _gameplayEvents = null!;

    [Inject]
    private readonly RoutineRunner _routines = null!;

    [Inject]
    private readonly ZodTutorialsHelper _tutorials = null!;

    [Inject]
    private readonly DialogFromFileSystem _dialogs = null!;

    [Inject]
    private readonly ZodUISystem _ui = null!;

    private Routine? _celebration;

    public void Dispose() => _celebration?.Stop();

    public void OnReputationProgressChanged(ReputationLevel level) => _ui.Header.ShowReputation(level);

    public void OnReputationLevelChanged(ReputationLevel level)
    {
        OnReputationProgressChanged(level);
        // A change to level 0 updates the header but is not celebrated.
        if (level.Level >= 1)
            _celebration = _routines.Start(Celebrate(level));
    }

    private IEnumerable<Wait> Celebrate(ReputationLevel level)
    {
        // The popup would cover whatever is being pointed at, or a call to the server that the player waits for.
        while (_tutorials.IsAnyTutorialRunning || _dialogs.IsPlaying || _ui.LoadingPopupController.IsBusy)
            yield return Wait.NextFrame;

        // Locked only after the wait above, so the player keeps control while a tutorial, dialog
        // or loading popup is busy.
        _camera.Lock();
        _selection.Lock(InputConstants.LOCK_ALL_FILTER);
        try
        {
            _ui.ReputationLevelUpPopupController.Show(level);
            yield return Wait.Seconds(LockSeconds);
        }
        finally
        {
            // Being in the finally block, the unlocks also run if showing the popup throws or the
            // routine's iterator is disposed during the wait. Without them the player would stay
            // locked out.
            _camera.Unlock();
            _selection.Unlock();
        }

        // Comes after the unlock, so listeners hear of the level once camera and selection have
        // been released.
        _gameplayEvents.OnReputationLevelUp(level.Level);
    }
}
