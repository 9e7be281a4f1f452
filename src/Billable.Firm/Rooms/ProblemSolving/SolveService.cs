using Billable.Engine.Injection;
using Billable.Engine.Routines;
using Billable.Engine.Tweens;
using Billable.Firm.Progression.Investigations;
using Billable.Firm.Rooms.Construction;
using Billable.Firm.Tutorials;
using Billable.Firm.Ui.Stack;
using Billable.Firm.World.Buildings;
using Billable.Framework.Ui;
using Billable.Modules.Cameras;
using Billable.Modules.Selection;
using Billable.Modules.Zones;

namespace Billable.Firm.Rooms.ProblemSolving;

/// <summary>
/// Takes the player to the one thing that blocks them. Each call returns at once and plays out over later frames.
/// </summary>
public interface ISolveService
{
    void FocusOnZoneDependency(string id);

    void FocusOnInvestigationDependency(string id);

    void FocusOnEmergencyDependency();
}

/// <summary>Closes what is open and opens the room or the investigation that the player needs first.</summary>
public sealed class SolveService : ISolveService
{
    private const float CameraSeconds = 0.2f;

    [Inject]
    private readonly ZodUISystem _ui = null!;

    [Inject]
    private readonly IZonesSystem _zones = null!;

    [Inject]
    private readonly IZoneDependenciesService _dependencies = null!;

    [Inject]
    private readonly IInvestigationSystem _investigations = null!;

    [Inject]
    private readonly IZonesEventsListenerProxy _taps = null!;

    [Inject]
    private readonly ICameraService _camera = null!;

    [Inject]
    private readonly ISelectService _selection = null!;

    [Inject]
    private readonly ZodTutorialsHelper _tutorials = null!;

    [Inject]
    private readonly IVendrelDependantDataProvider _ids = null!;

    [Inject]
    private readonly RoutineRunner _routines = null!;

    public void FocusOnZoneDependency(string id)
    {
        if (_zones.Find(id) is not ZodZoneController room)
            return;

        var next = room.Model.Level + 1;
        if (!_dependencies.AreInvestigationDependenciesMet(room))
            FocusOnInvestigation(room.ZodModel.GetInvestigationRequired(next));
        else if (!_dependencies.AreZoneDependenciesMet(room))
            FocusOnZone(room.ZodModel.GetZoneRequired(next));
        else if (!room.IsBuilt && !_dependencies.IsVaultCapacityEnough(room, out _))
            FocusOnZone(_ids.GetIdByCurrentVendrel(ZodZonesConstants.VAULT_ID));
    }

    public void FocusOnInvestigationDependency(string id)
    {
        if (FindParentInvestigationNotUnlocked(id) is { } locked)
            FocusOnInvestigation(locked);
    }

    public void FocusOnEmergencyDependency()
    {
        if (_zones.Find(_ids.GetIdByCurrentVendrel(ZodZonesConstants.HELIPORT_ID)) is not ZodZoneController heliport)
            return;

        if (_dependencies.AreInvestigationDependenciesMet(heliport))
            FocusOnZone(heliport.Model.Id);
        else
            FocusOnInvestigation(heliport.ZodModel.GetInvestigationRequired(1));
    }

    private string? FindParentInvestigationNotUnlocked(string id) =>
        _investigations
            .Find(id)
            ?.Model.StaticModel.ParentIds.FirstOrDefault(parent => _investigations.Find(parent) is { Model.IsUnlocked: false });

    private void FocusOnZone(string id) => WhileLocked(() => OpenZoneMenu(id)).Forget();

    private void FocusOnInvestigation(string id) => WhileLocked(() => OpenInvestigationPopup(id)).Forget();

    private async Future OpenZoneMenu(string id)
    {
        await CloseMenusUntil(null);
        if (FindFirstToBuild(id) is not { View: { } view } room)
            return;

        await _camera.CenterOn(view.ZoomPoint.Transform.Position, CameraSeconds);

        // Input is free again once the last menu has gone, so another may have come up by now.
        if (_ui.CurrentMenuInStack is null)
            _taps.OnZoneClicked(room);
    }

    /// <summary>A desk cannot stand on an empty plot, so its room comes first.</summary>
    private ZodZoneController? FindFirstToBuild(string id)
    {
        var zone = _zones.Find(id) as ZodZoneController;
        return zone?.Hierarchy.ParentZone is ZodZoneController { IsBuilt: false } room ? room : zone;
    }

    private async Future OpenInvestigationPopup(string id)
    {
        var tree = _ui.InvestigationsMenuController;
        await CloseMenusUntil(tree.IsVisible ? tree.Menu : null);
        if (_investigations.Find(id) is not { } investigation)
            return;

        tree.Menu.SelectInstantly(investigation.Model.StaticModel.Type);
        if (!tree.IsVisible)
            await UntilEnd(tree.ShowMenu());

        await UntilEnd(_ui.UpgradeInvestigationPopupController.Show(investigation));
    }

    private Future UntilEnd(Sequence animation) => _routines.When(animation.WaitForEnd());

    private async Future CloseMenusUntil(Menu? keep)
    {
        while (_ui.CurrentMenuInStack is { } top && top != keep)
            await _ui.HideTopMostMenuAsync();
    }

    private async Future WhileLocked(Func<Future> steps)
    {
        _camera.Lock();
        _selection.Lock(InputConstants.LOCK_ALL_FILTER);
        _tutorials.Disable();
        try
        {
            await steps();
        }
        finally
        {
            _camera.Unlock();
            _selection.Unlock();
            _tutorials.Enable();
        }
    }
}
