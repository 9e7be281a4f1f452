/*
 * Starts a lesson when a certain menu is in front for the first time. The shared base joins two
 * facts: the derived class says whether its menu is in front, and a statistic says whether it has
 * been seen. That statistic also marks the lesson completed, so a player who closed the menu
 * before is not taught again.
 */
using Billable.Firm.Ui.Menus.Construction;
using Billable.Firm.Ui.Menus.Investigations;
using Billable.Firm.Ui.Menus.Management;
using Billable.Firm.Ui.Menus.Offices;
using Billable.Firm.Ui.Menus.Quests;
using Billable.Firm.Ui.Menus.StaffedRooms;
using Billable.Firm.Ui.Popups;
using Billable.Modules.Tutorials;

namespace Billable.Firm.Tutorials.Catalogue;

/// <summary>Explains a menu the first time it is in front. The menu sets the statistic as it closes.</summary>
public abstract class FirstVisitTutorialController(ITutorialView view, string seenStatistic) : ZodTutorialController(view)
{
    protected abstract bool IsMenuInFront { get; }

    /// <summary>
    /// This relies on the statistic still being unset during the first visit. If the menu set it on
    /// opening, both conditions could not hold together and the lesson would not start.
    /// </summary>
    public override bool ShouldStart() => IsMenuInFront && !HasHappened(seenStatistic);

    public override bool ShouldBeCompleted() => HasHappened(seenStatistic);
}

/// <summary>Every builder is busy.</summary>
public sealed class FirstTimeWithNoBuilders_TutorialController(ITutorialView view)
    : FirstVisitTutorialController(view, "FINISH_WAIT_POPUP_OPENED_BUILDERS")
{
    /// <summary>
    /// The wait popup serves builders and investigators alike, so the menu beneath it tells which
    /// are busy. A further menu that leads to this popup must be listed here, or the lesson will
    /// not start from it.
    /// </summary>
    protected override bool IsMenuInFront =>
        UISystem.CurrentMenuInStack is FinishWaitPopup
        && UISystem.NextMenuInStack
            is BuildMenu
                or ManagementRoomMenu
                or OfficeRoomMenu
                or ReceptionBoothMenu
                or ReceptionMenu
                or DeliveryRoomMenu
                or StorageRoomMenu;
}

/// <summary>Every investigator is busy.</summary>
public sealed class FirstTimeWithNoInvestigators_TutorialController(ITutorialView view)
    : FirstVisitTutorialController(view, "FINISH_WAIT_POPUP_OPENED_INVESTIGATORS")
{
    /// <summary>
    /// The popup beneath tells this case from the one for builders, whose list does not include it.
    /// </summary>
    protected override bool IsMenuInFront =>
        UISystem is { CurrentMenuInStack: FinishWaitPopup, NextMenuInStack: UpgradeInvestigationPopup };
}

/// <summary>The quests have been opened.</summary>
public sealed class Quests_01_TutorialController(ITutorialView view)
    : FirstVisitTutorialController(view, QuestsMenu.OpenedCounter)
{
    protected override bool IsMenuInFront => UISystem.CurrentMenuInStack is QuestsMenu;
}

/// <summary>The research has been opened.</summary>
public sealed class Researches_01_TutorialController(ITutorialView view)
    : FirstVisitTutorialController(view, "INVESTIGATIONS_MENU_OPENED")
{
    protected override bool IsMenuInFront => UISystem.CurrentMenuInStack is InvestigationsMenu;
}
