/*
 * Gives typed access to the menu controllers that the UI system holds. Each controller property
 * calls Controller<T>(), which walks the injected list from its start and returns the first entry
 * that is a T. The list must have been injected before a property is read, and a type that is not
 * in it raises an InvalidOperationException, as happens when the installer is given a narrower set
 * of controllers. The loading screen goes another way: it is built as a menu when first read, and
 * then kept.
 */
using Billable.Firm.Ui.Menus.Construction;
using Billable.Firm.Ui.Menus.Emergencies;
using Billable.Firm.Ui.Menus.Investigations;
using Billable.Firm.Ui.Menus.Lawyers.Assigning;
using Billable.Firm.Ui.Menus.Lawyers.Attributes;
using Billable.Firm.Ui.Menus.Lawyers.Cards;
using Billable.Firm.Ui.Menus.Lawyers.Events.Attributes;
using Billable.Firm.Ui.Menus.Lawyers.Events.Raises;
using Billable.Firm.Ui.Menus.Lawyers.Gacha;
using Billable.Firm.Ui.Menus.Lawyers.Hiring;
using Billable.Firm.Ui.Menus.Management;
using Billable.Firm.Ui.Menus.Offices;
using Billable.Firm.Ui.Menus.Quests;
using Billable.Firm.Ui.Menus.Reputation;
using Billable.Firm.Ui.Menus.Sales;
using Billable.Firm.Ui.Menus.Seasons.Offers;
using Billable.Firm.Ui.Menus.Seasons.Track;
using Billable.Firm.Ui.Menus.Settings;
using Billable.Firm.Ui.Menus.Shop;
using Billable.Firm.Ui.Menus.Skills;
using Billable.Firm.Ui.Menus.SpecialRewards;
using Billable.Firm.Ui.Menus.Staff;
using Billable.Firm.Ui.Menus.StaffedRooms;
using Billable.Firm.Ui.Menus.TimeAway;
using Billable.Firm.Ui.Menus.Travel;
using Billable.Firm.Ui.Menus.Video;
using Billable.Firm.Ui.Menus.Vips;
using Billable.Firm.Ui.Popups;
using Billable.Framework.Ui.StartUp;

namespace Billable.Firm.Ui.Stack;

// The way from any feature to any menu. A new controller is bound without being listed; a line here only gives it a name.
public sealed partial class ZodUISystem
{
    /// <summary>Covers the journey between buildings, so it is not disposed with the menus.</summary>
    public LoadingScreen LoadingScreen => field ??= BuildLoadingScreen();

    /// <summary>
    /// For a controller based on MenuController&lt;TMenu&gt;, this lookup builds no menu; that
    /// waits until its Menu is first read.
    /// </summary>
    public PrestigeMenuController PrestigeMenuController => Controller<PrestigeMenuController>();

    public ReceptionBoothMenuController ReceptionBoothMenuController => Controller<ReceptionBoothMenuController>();

    public ReceptionMenuController ReceptionMenuController => Controller<ReceptionMenuController>();

    public ManagementRoomMenuController ManagementRoomMenuController => Controller<ManagementRoomMenuController>();

    public SettingsMenuController SettingsMenuController => Controller<SettingsMenuController>();

    public EmployeesMenuController EmployeesMenuController => Controller<EmployeesMenuController>();

    public VideoMultiplierMenuController VideoMultiplierMenuController => Controller<VideoMultiplierMenuController>();

    public InvestigationsMenuController InvestigationsMenuController => Controller<InvestigationsMenuController>();

    /// <summary>
    /// The search runs again at each read, so code that needs the controller repeatedly does better
    /// to keep the result.
    /// </summary>
    public UpgradeInvestigationPopupController UpgradeInvestigationPopupController =>
        Controller<UpgradeInvestigationPopupController>();

    public ReputationSkillsMenuController ReputationSkillsMenuController => Controller<ReputationSkillsMenuController>();

    public ReputationLevelUpPopupController ReputationLevelUpPopupController => Controller<ReputationLevelUpPopupController>();

    public EmergenciesMenuController EmergenciesMenuController => Controller<EmergenciesMenuController>();

    public EmergencyReadyPopupController EmergencyReadyPopupController => Controller<EmergencyReadyPopupController>();

    public EmergenciesBoosterPopupController EmergenciesBoosterPopupController => Controller<EmergenciesBoosterPopupController>();

    /// <summary>
    /// Controllers are initialised one after another in list order, so one that reads this from its
    /// own Initialize may get a controller whose Initialize has not run yet.
    /// </summary>
    public QuestsMenuController QuestsMenuController => Controller<QuestsMenuController>();

    public ShopMenuController ShopMenuController => Controller<ShopMenuController>();

    public SalesMenuController SalesMenuController => Controller<SalesMenuController>();

    public SpecialCaseMenuController SpecialCaseMenuController => Controller<SpecialCaseMenuController>();

    public SeasonOfferMenuController SeasonOfferMenuController => Controller<SeasonOfferMenuController>();

    public SpecialRewardsMenuController SpecialRewardsMenuController => Controller<SpecialRewardsMenuController>();

    /// <summary>
    /// ShowVipButton hands this controller its ZodVipController before the HUD shows the button, so
    /// the data is there first.
    /// </summary>
    public VipMenuController VipMenuController => Controller<VipMenuController>();

    public BuildMenuController BuildMenuController => Controller<BuildMenuController>();

    public OfficeRoomMenuController OfficeRoomMenuController => Controller<OfficeRoomMenuController>();

    public WelcomeMenuController WelcomeMenuController => Controller<WelcomeMenuController>();

    /// <summary>
    /// The lookup goes by type, not by property name, so a missing binding is reported as "No
    /// VendrelSkillMenuController is bound."
    /// </summary>
    public VendrelSkillMenuController SkillMenuController => Controller<VendrelSkillMenuController>();

    public SkillUseInfoPopupController SkillUseInfoPopupController => Controller<SkillUseInfoPopupController>();

    public LawyerDraftMenuController LawyerDraftMenuController => Controller<LawyerDraftMenuController>();

    public AssignLawyerMenuController AssignLawyerMenuController => Controller<AssignLawyerMenuController>();

    public LawyerInfoPopupController LawyerInfoPopupController => Controller<LawyerInfoPopupController>();

    /// <summary>
    /// Disposing of the UI system leaves the list filled, so a later read still returns the
    /// controller, though it has been disposed of.
    /// </summary>
    public LawyerGachaMenuController LawyerGachaMenuController => Controller<LawyerGachaMenuController>();

    public AttributeDetailPopupController AttributeDetailPopupController => Controller<AttributeDetailPopupController>();

    public AttributeDraftPopupController AttributeDraftPopupController => Controller<AttributeDraftPopupController>();

    public DoctorAttributePopupController DoctorAttributePopupController => Controller<DoctorAttributePopupController>();

    public SalaryIncreasePopupController SalaryIncreasePopupController => Controller<SalaryIncreasePopupController>();

    public GenericPopupController GenericPopupController => Controller<GenericPopupController>();

    public LoadingPopupController LoadingPopupController => Controller<LoadingPopupController>();

    /// <summary>
    /// Quitting relies on this being the same instance at each read: ShowCloseGamePopup opens it
    /// with the application's Quit as a callback, and AskBeforeClosing then asks it whether that
    /// question is up.
    /// </summary>
    public BinaryChoicePopupController BinaryChoicePopupController => Controller<BinaryChoicePopupController>();

    public FinishWaitPopupController FinishWaitPopupController => Controller<FinishWaitPopupController>();

    /// <summary>
    /// The property and the type differ in name; renaming the property changes its callers but not
    /// what is looked up.
    /// </summary>
    public NewVersionZentor2PopupController NewVersion2PopupController => Controller<NewVersionZentor2PopupController>();

    public NotEnoughGemsPopupController NotEnoughGemsPopupController => Controller<NotEnoughGemsPopupController>();
}
