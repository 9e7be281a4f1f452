/*
 * Tells from the present state of travel, tutorials, dialogs, menus and zones whether an emergency
 * may take its next step. The four checks all start from IsBlocked, and each adds a condition of
 * its own. No answer is kept here, so one holds only for the moment of asking, and a caller that
 * gets false has to ask again later.
 */
using Billable.Engine.Injection;
using Billable.Firm.Dialogs;
using Billable.Firm.Dialogs.Scripts;
using Billable.Firm.Rooms;
using Billable.Firm.Tutorials;
using Billable.Firm.Ui.Stack;
using Billable.Firm.World.Buildings;
using Billable.Firm.World.Travel;
using Billable.Modules.Zones;

namespace Billable.Firm.LiveOps.Emergencies;

/// <summary>Says when an emergency may go on, so that it never cuts into a tutorial, a menu or a travel.</summary>
public interface IEmergenciesSynchronizer
{
    bool ShouldTick(string? emergencyId);

    bool CanPrepareNewEmergency();

    bool ShouldShowStartMessage(string emergencyId);

    bool ShouldStart(string emergencyId);
}

/// <inheritdoc/>
public sealed class EmergenciesSynchronizer : IEmergenciesSynchronizer
{
    [Inject]
    private readonly ZodUISystem _ui = null!;

    [Inject]
    private readonly IZonesSystem _zones = null!;

    [Inject]
    private readonly ZodTutorialsHelper _tutorials = null!;

    [Inject]
    private readonly IDialogService _dialogs = null!;

    [Inject]
    private readonly DialogFromFileSystem _scripts = null!;

    [Inject]
    private readonly IVendrelDependantDataProvider _ids = null!;

    [Inject]
    private readonly ITravelService _travel = null!;

    // Over a lesson that points at the HUD, the announcement would cover the one button that takes taps.
    private bool IsOtherLessonOnScreen =>
        (_tutorials.IsAnyTutorialRunning || _scripts.IsPlaying)
        && _tutorials.ActiveTutorial != nameof(eZodTutorial.FirstEmergencyReady);

    public bool ShouldTick(string? emergencyId) => !IsBlocked(emergencyId) && !_dialogs.IsVisible;

    /// <summary>
    /// No emergency is chosen yet, so null is passed and any running tutorial blocks. A zone that
    /// is missing or not yet built gives false too.
    /// </summary>
    public bool CanPrepareNewEmergency() =>
        !IsBlocked(null) && _zones.Find(_ids.GetIdByCurrentVendrel(ZodZonesConstants.EMERGENCIES_ID)) is { IsBuilt: true };

    public bool ShouldShowStartMessage(string emergencyId) =>
        !IsBlocked(emergencyId) && !IsOtherLessonOnScreen && _ui.IsPlayerAtHud;

    public bool ShouldStart(string emergencyId) => !IsBlocked(emergencyId) && !_ui.EmergencyReadyPopupController.IsOpen;

    /// <summary>
    /// Travel blocks every emergency. A running tutorial blocks all but the one with TutorialId,
    /// which can therefore go on while a lesson runs.
    /// </summary>
    private bool IsBlocked(string? emergencyId) =>
        _travel.IsTraveling || (_tutorials.IsAnyTutorialRunning && emergencyId != EmergencyStaticModel.TutorialId);
}
