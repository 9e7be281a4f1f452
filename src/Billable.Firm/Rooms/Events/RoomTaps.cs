/*
 * Routes a tap through a fixed order of questions. A tap on the scene is first resolved to a room
 * through its zone view, while a click that already names a room enters at OnRoomTapped. There
 * skill aiming comes first, then the menu of a built room, then the notice for a room that is held
 * back, then a first-tap tutorial, and the build menu is what remains. The class keeps no state of
 * its own; what it remembers goes into the preferences.
 */
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Storage;
using Billable.Engine.Tree;
using Billable.Firm.Rooms.Construction;
using Billable.Firm.Rooms.Meetings;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.Tutorials;
using Billable.Firm.Ui.Menus.Seasons;
using Billable.Firm.Ui.Stack;
using Billable.Firm.World.Buildings;
using Billable.Framework.Ui;
using Billable.Modules.Selection;
using Billable.Modules.Tutorials;
using Billable.Modules.Zones;
using static Billable.Firm.Rooms.ZodZonesConstants;

namespace Billable.Firm.Rooms.Events;

/// <summary>Decides what a tap on a room does: cast a skill, open its menu, or offer to build it.</summary>
public sealed class RoomTaps : ISelectServiceEventsListener
{
    [Inject]
    private readonly IZonesSystem _zones = null!;

    [Inject]
    private readonly IZoneDependenciesService _dependencies = null!;

    [Inject]
    private readonly IVendrelDependantDataProvider _ids = null!;

    [Inject]
    private readonly ITutorialProgressService _tutorialProgress = null!;

    [Inject]
    private readonly ITutorialsService _tutorials = null!;

    [Inject]
    private readonly Preferences _preferences = null!;

    [Inject]
    private readonly Localizer _texts = null!;

    [Inject]
    private readonly ZodUISystem _ui = null!;

    [Inject]
    private readonly SeasonUIAdapter _season = null!;

    /// <summary>
    /// Optional, so taps also work where no skills menu is registered; null then counts as not
    /// aiming.
    /// </summary>
    [Inject(Optional = true)]
    private readonly ISkillAiming? _aiming = null;

    public void OnSceneObjectSelected(Node sceneObject)
    {
        if (sceneObject.Get<IZoneView>() is { } view)
        {
            // A view whose id finds no room of this kind is ignored without a notice.
            if (_zones.Find(view.Id) is ZodZoneController room)
                OnRoomTapped(room);
        }
        else if (_aiming is not { IsAiming: true })
        {
            ShowComingSoon();
        }
    }

    /// <summary>
    /// The order of the branches matters: while aiming, even a tap that cannot cast anything must
    /// not open a menu.
    /// </summary>
    public void OnRoomTapped(ZodZoneController room)
    {
        if (_aiming is { IsAiming: true })
            CastSkill(_aiming, room);
        else if (room.IsBuilt)
            OpenMenu(room);
        else if (IsHeldBack(room))
            ShowComingSoon();
        else if (!TryStartFirstTapTutorial(room))
            _ui.BuildMenuController.ShowMenu(room);
    }

    private static void CastSkill(ISkillAiming aiming, ZodZoneController room)
    {
        // An unbuilt room, no selected skill or a target the skill refuses ends the tap silently,
        // and aiming goes on.
        if (!room.IsBuilt || aiming.SelectedSkill is not { } skill || !skill.CanTargetZone(room.Model.Id, room.ZoneType))
            return;
        if (skill.TryActivate(room.Model.Id, room.ZoneType))
        {
            aiming.OnSkillCast();
            Log.Info($"#SKILLS ON ZONES# Skill activated on {room.View?.Node.Name}");
        }
        else if (skill.Charges == 0)
        {
            // A failed activation is reported only when the charges are at zero; with charges left
            // the tap has no effect.
            aiming.OnSkillOutOfCharges(skill);
        }
    }

    private void OpenMenu(ZodZoneController room)
    {
        // The first matching case wins, so offices are taken by class before the zone types are
        // compared. A built room that matches no case opens nothing.
        switch (room)
        {
            case OfficeRoomController office:
                _ui.OfficeRoomMenuController.ShowMenu(office);
                break;
            case {
                ZoneType: RECEPTION_TYPE
                    or EMERGENCIES_TYPE
                    or DELIVERY_TYPE
                    or ICU_TYPE
                    or PARALEGAL_STORAGE_TYPE
                    or ARCHIVE_STORAGE_TYPE
                    or DETECTIVE_STORAGE_TYPE
                    or ANESTHESIA_STORAGE_TYPE,
            }:
                _ui.ReceptionBoothMenuController.ShowMenu(room);
                break;
            case { ZoneType: VAULT_TYPE }:
                _ui.ManagementRoomMenuController.ShowMenu(room);
                break;
            // This case must stay above the plain meeting room case, which catches both a season
            // that has not started and no season at all.
            case MeetingRoomController when _season.GetCurrentSeason() is { HasStarted: true }:
                _season.ShowSpecialCaseMenu();
                break;
            case MeetingRoomController:
                ShowNotice("UI_SEASON_WAIT_TITLE", _season.DescribeNextSeason());
                break;
        }
    }

    /// <summary>The rooms of live events stay closed until their event comes.</summary>
    private bool IsHeldBack(ZodZoneController room)
    {
        // Each live-event room asks its own dependency check. Any other room fails all the id
        // tests, so the last line makes it open through !Is(MEETINGROOM_ID).
        var isOpen =
            Is(EMERGENCIES_ID) || Is(HELIPORT_ID) ? _dependencies.CanBuildEmergenciesZone()
            : Is(ICU_ID) ? _dependencies.CanBuildICUZone()
            : !Is(MEETINGROOM_ID) || _dependencies.CanBuildMeetingRoomZone();
        // Tutorial dependencies apply to each room, so one whose event is open can still be held
        // back here.
        return !isOpen || !_dependencies.AreTutorialDependenciesMet(room);

        // Ids are resolved for the current Vendrel before comparing, since a room's id depends on
        // it.
        bool Is(string id) => room.Model.Id == _ids.GetIdByCurrentVendrel(id);
    }

    private bool TryStartFirstTapTutorial(ZodZoneController room) =>
        room.Model.Id switch
        {
            MEDICATION_SUPPLIES_ID => TryStart(
                eZodTutorial.FirstClickOverMedicationSupplies,
                TutorialCounters.ParalegalRoomTappedPreference
            ),
            DELIVERY_ROOM_ID => TryStart(eZodTutorial.FirstClickOverDeliveryRoom, TutorialCounters.DeliveryRoomTappedPreference),
            _ => false,
        };

    /// <summary>
    /// Returns true only if the tutorial really started, which is what keeps the build menu closed
    /// for this tap.
    /// </summary>
    private bool TryStart(eZodTutorial tutorial, string enablingPreference)
    {
        if (_tutorialProgress.IsCompleted($"{tutorial}") || _tutorials.IsAnyTutorialRunning)
            return false;
        // Written before the attempt to start, and it stays at 1 even if the tutorial does not
        // start on this tap.
        _preferences.SetInt(enablingPreference, 1);

        // When the tutorial is not due the tap must still open the build menu, or the room could never be built.
        return _tutorials.TryStartTutorial($"{tutorial}");
    }

    private void ShowComingSoon() => ShowNotice("UI_ZONE_SOON_TITLE", _texts.Get("UI_ZONE_SOON_DESC", TextSheets.Ui));

    private void ShowNotice(string titleKey, string message) =>
        _ui.GenericPopupController.ShowMenu(
            _texts.Get(titleKey, TextSheets.Ui),
            message,
            _texts.Get("UI_CONTINUE", TextSheets.Ui),
            showIcon: false
        );
}
