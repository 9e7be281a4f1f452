using Billable.Engine.Injection;
using Billable.Firm.Data.Globals;
using Billable.Firm.Dialogs;
using Billable.Firm.Progression.Reputation;
using Billable.Firm.Tutorials;
using Billable.Firm.Ui.Stack;

namespace Billable.Firm.People.Lawyers.Events;

/// <summary>Keeps lawyer events away while the player is busy or the firm is still small.</summary>
public sealed class DoctorEventsSynchronizer
{
    [Inject]
    private readonly ZodTutorialsHelper _tutorials = null!;

    [Inject]
    private readonly IDialogService _dialogs = null!;

    [Inject]
    private readonly IReputationSystem _reputation = null!;

    [Inject]
    private readonly IGlobalsSystem _globals = null!;

    [Inject]
    private readonly ZodUISystem _ui = null!;

    // An open salary or attribute popup holds events back too, since it keeps the menu stack from being empty.
    public bool ShouldTick() =>
        !_tutorials.IsAnyTutorialRunning
        && !_dialogs.IsVisible
        && _reputation.GetReputationLevel().Level >= _globals.GetInt("DOCTOR_EVENT_MIN_REPUTATION");

    public bool ShouldTriggerEvent() => _ui.TopMostMenu is null;
}
