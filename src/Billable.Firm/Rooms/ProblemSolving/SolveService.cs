/*
 * Finds what blocks a room, an investigation or the heliport, then closes the open menus and shows
 * the player that blocker. The public methods choose the target and start an async sequence
 * without waiting for it. For a room the sequence centres the camera and then acts as if the room
 * had been tapped; for an investigation it opens the tree and then the popup. Menu and camera
 * steps run inside WhileLocked, which holds off input, camera and tutorials until they end.
 */
using Billable.Engine.Routines;
using Billable.Engine.Tweens;
using Billable.Firm.Progression.Investigations;
using Billable.Firm.Rooms.Construction;
using Billable.Firm.Tutorials;
using Billable.Firm.Ui.Stack;
using Billable.Firm.World.Buildings;
using Billable.Framework.Ui;
using Billable.Modules.Cameras;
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
public sealed class SolveService(
    ZodUISystem ui,
    IZonesSystem zones,
    IZoneDependenciesService dependencies,
    IInvestigationSystem investigations,
    IZonesEventsListenerProxy taps,
    ICameraService camera,
    FilteredInputModule input,
    ZodTutorialsHelper tutorials,
    IVendrelDependantDataProvider ids,
    RoutineRunner routines
) : ISolveService
{
    private const float CameraSeconds = 0.2f;

    public void FocusOnZoneDependency(string id)
    {
        if (zones.Find(id) is not ZodZoneController room)
            return;

        // Requirements are read for the level to come, so a room at level 2 is asked what level 3
        // needs. One blocker is followed per call, investigations before rooms, and vault capacity
        // matters just for a room that is not built yet. If nothing blocks, nothing opens.
        var next = room.Model.Level + 1;
        if (!dependencies.AreInvestigationDependenciesMet(room))
            FocusOnInvestigation(room.ZodModel.GetInvestigationRequired(next));
        else if (!dependencies.AreZoneDependenciesMet(room))
            FocusOnZone(room.ZodModel.GetZoneRequired(next));
        else if (!room.IsBuilt && !dependencies.IsVaultCapacityEnough(room, out _))
            FocusOnZone(ids.GetIdByCurrentVendrel(ZodZonesConstants.VAULT_ID));
    }

    public void FocusOnInvestigationDependency(string id)
    {
        if (FindParentInvestigationNotUnlocked(id) is { } locked)
            FocusOnInvestigation(locked);
    }

    public void FocusOnEmergencyDependency()
    {
        if (zones.Find(ids.GetIdByCurrentVendrel(ZodZonesConstants.HELIPORT_ID)) is not ZodZoneController heliport)
            return;

        if (dependencies.AreInvestigationDependenciesMet(heliport))
            FocusOnZone(heliport.Model.Id);
        else
            FocusOnInvestigation(heliport.ZodModel.GetInvestigationRequired(1));
    }

    /// <summary>
    /// Looks at direct parents alone and takes the first locked one in the order of ParentIds.
    /// Parents that cannot be found are passed over, and an unknown id gives null.
    /// </summary>
    private string? FindParentInvestigationNotUnlocked(string id) =>
        investigations
            .Find(id)
            ?.Model.StaticModel.ParentIds.FirstOrDefault(parent => investigations.Find(parent) is { Model.IsUnlocked: false });

    private void FocusOnZone(string id) => OpenZoneMenu(id).Forget();

    private void FocusOnInvestigation(string id) => WhileLocked(() => OpenInvestigationPopup(id)).Forget();

    private async Future OpenZoneMenu(string id)
    {
        // Checked before any menu closes, so a room that is unknown or has no view leaves the
        // screen as it was.
        if (FindFirstToBuild(id) is not { View: { } view } room)
            return;

        await WhileLocked(async () =>
        {
            await CloseMenusUntil(null);
            await camera.CenterOn(view.ZoomPoint.Transform.Position, CameraSeconds);
        });

        // A menu locks input itself while it opens, so this comes last. Another may have turned up by now.
        if (ui.CurrentMenuInStack is null)
            taps.OnZoneClicked(room);
    }

    /// <summary>A desk cannot stand on an empty plot, so its room comes first.</summary>
    private ZodZoneController? FindFirstToBuild(string id)
    {
        // Goes up one level at most: a desk in an unbuilt room gives the room, a desk in a built
        // room gives the desk itself.
        var zone = zones.Find(id) as ZodZoneController;
        return zone?.Hierarchy.ParentZone is ZodZoneController { IsBuilt: false } room ? room : zone;
    }

    private async Future OpenInvestigationPopup(string id)
    {
        var tree = ui.InvestigationsMenuController;
        // A tree that is already showing stays, and just the menus above it close.
        await CloseMenusUntil(tree.IsVisible ? tree.Menu : null);
        if (investigations.Find(id) is not { } investigation)
            return;

        // Chosen before the tree is shown, so that it comes up with the right type selected.
        tree.Menu.SelectInstantly(investigation.Model.StaticModel.Type);
        if (!tree.IsVisible)
            await UntilEnd(tree.ShowMenu());

        await UntilEnd(ui.UpgradeInvestigationPopupController.Show(investigation));
    }

    private Future UntilEnd(Sequence animation) => routines.When(animation.WaitForEnd());

    private async Future CloseMenusUntil(Menu? keep)
    {
        // The top is read afresh after each menu is hidden. With null, or a menu that is not in
        // the stack, this goes on until the stack is empty.
        while (ui.CurrentMenuInStack is { } top && top != keep)
            await ui.HideTopMostMenuAsync();
    }

    private async Future WhileLocked(Func<Future> steps)
    {
        // Each menu that comes or goes lifts the lock.
        input.Unlocked += input.Lock;
        input.Lock();
        camera.Lock();
        tutorials.Disable();
        try
        {
            await steps();
        }
        finally
        {
            // The handler has to go before the unlock, or it would answer by locking input again.
            // All of this sits in finally so that a step that throws still gives the player
            // control back.
            input.Unlocked -= input.Lock;
            input.Unlock();
            camera.Unlock();
            tutorials.Enable();
        }
    }
}
