using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Firm.Dialogs;
using Billable.Firm.Dialogs.Scripts;
using Billable.Firm.Tutorials;
using Billable.Firm.Ui.Stack;

namespace Billable.Firm.LiveOps.Seasons;

/// <summary>Plays the dialog of a lost season once nothing else is on screen.</summary>
public interface ISeasonEndDialogService
{
    void AddEndDialogToCache(SeasonController season);

    void TryShowEndDialog();
}

/// <inheritdoc/>
public sealed class ZodSeasonEndDialogService : ISeasonEndDialogService
{
    [Inject]
    private readonly ZodTutorialsHelper _tutorials = null!;

    [Inject]
    private readonly ZodUISystem _ui = null!;

    [Inject]
    private readonly IDialogService _dialogs = null!;

    [Inject]
    private readonly DialogFromFileSystem _scripts = null!;

    private readonly Queue<string> _cachedDialogs = [];

    private bool _canDisplayDialogs;

    private bool IsPlayerFree => _canDisplayDialogs && !_tutorials.IsAnyTutorialRunning && _ui.MenusStack.Count == 0;

    public void EnableEndDialogDisplay()
    {
        _canDisplayDialogs = true;
        TryShowEndDialog();
    }

    /// <summary>For travel. Dialogs that are still waiting play in the next building, once it is ready.</summary>
    public void DisableEndDialogDisplay() => _canDisplayDialogs = false;

    public void AddEndDialogToCache(SeasonController season)
    {
        if (season.HasUnlockedLastClue)
        {
            Log.Error("Tried to add the bad end dialog but the season finished successfully!");
            return;
        }

        _cachedDialogs.Enqueue(season.Model.StaticModel.LoseDialog);
        TryShowEndDialog();
    }

    public void TryShowEndDialog()
    {
        if (!IsPlayerFree || _dialogs.IsVisible)
            return;

        // Scripts that are launched together play one after another.
        while (_cachedDialogs.TryDequeue(out var path))
            _scripts.Launch(path);
    }
}
