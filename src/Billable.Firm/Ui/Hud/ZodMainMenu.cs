/*
 * Runs the HUD: it opens menus from its buttons and brings its widgets into line with the state of
 * the game. InitializeInternal wires the pieces that BuildLayout made and collects their alerts,
 * PreShow refreshes everything and saves, and TickInternal keeps the running times current. The
 * narrower public methods refresh one part each. Several of them have no check of IsInitialized,
 * so a caller must wait until the HUD is set up.
 */
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Engine.Storage;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Boot;
using Billable.Firm.LiveOps.Emergencies;
using Billable.Firm.LiveOps.Quests;
using Billable.Firm.Progression.Investigations;
using Billable.Firm.Progression.Skills;
using Billable.Firm.Progression.Video;
using Billable.Firm.Tutorials;
using Billable.Firm.Ui.Kit.Alerts;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Firm.Ui.Menus.Video;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Services.SignIn;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Buttons;

namespace Billable.Firm.Ui.Hud;

/// <summary>The HUD: the buttons over the building while no menu is open. Each time it comes back, the game is saved.</summary>
public sealed partial class ZodMainMenu : ZodMenu
{
    private const float BottomFadeDuration = 0.15f;

    [Inject]
    private readonly IEmergenciesSystem _emergencies = null!;

    [Inject]
    private readonly GameSystem _game = null!;

    [Inject]
    private readonly IAuthenticationSystem _authentication = null!;

    [Inject]
    private readonly Preferences _preferences = null!;

    [Inject]
    private readonly IVideoService _video = null!;

    [Inject]
    private readonly ZodQuestSystem _quests = null!;

    [Inject]
    private readonly ISkillsSystem _skills = null!;

    [Inject]
    private readonly ZodTutorialsHelper _tutorials = null!;

    /// <summary>
    /// From here down to the icon, the fields stay null until BuildLayout assigns them.
    /// </summary>
    private CanvasGroup _bottomContent = null!;
    private InvestigationsButtonWidget _investigationsButton = null!;
    private ButtonBase _statisticsButton = null!;
    private ButtonBase _employeesButton = null!;
    private ButtonBase _prestigeButton = null!;
    private ButtonBase _gameServicesButton = null!;
    private ButtonBase _settingsButton = null!;
    private ButtonBase _lawyersButton = null!;
    private SkillsButtonWidget _skillsButton = null!;
    private StackLayout _offers = null!;
    private VideoMultiplierButtonWidget _multiplierButton = null!;
    private ShopButton _shopButton = null!;
    private QuestsButtonWidget _questsButtonWidget = null!;
    private ButtonBase _vipButton = null!;
    private MainMenuEmergencyWidget _emergencyWidget = null!;
    private EmergenciesBoostWidget _emergencyBoostWidget = null!;
    private HUDBonusWorkerWidget _bonusWorkerBuilderWidget = null!;
    private HUDBonusWorkerWidget _bonusWorkerInvestigatorWidget = null!;
    private MainMenuSalesWidget _salesWidget = null!;
    private ActiveSeasonWidget _activeSeasonWidget = null!;
    private SeasonPassOfferButtonWidget _seasonOfferButton = null!;
    private ShopButton _noAdsButton = null!;
    private Image _gameServicesIcon = null!;
    /// <summary>
    /// Empty until InitializeInternal fills it, so a loop over it before then does nothing.
    /// </summary>
    private IAlert[] _alerts = [];

    public ZodMainMenu() => ShowHeader = true;

    protected override bool PlaySound => false;

    /// <summary>Does nothing before the HUD is set up or after it is taken down, when the systems still report.</summary>
    public override void Refresh()
    {
        if (!IsInitialized)
            return;
        // This hides the parent of the shop, multiplier and no-ads buttons, so the no-ads button
        // is seen only when both this and HasNoAdsVisible are true.
        _offers.Node.Active = _tutorials.AreFirstLessonsOver;
        RefreshInvestigationsButton();
        RefreshQuestButton();
        RefreshNoAdsButton();
        _salesWidget.Refresh();
        RefreshSkillsButton();
        RefreshSeasonWidgets();
        _quests.RefreshActiveQuestGroup();
        RefreshAlerts();
        _multiplierButton.Refresh();
        // Updates the widget's content only. Whether it is shown at all is decided in
        // RefreshEmergencyWidget.
        _emergencyWidget.Refresh();
        RefreshEmergenciesBooster();
        RefreshBonusWorkerBuilderWidget();
        RefreshBonusWorkerInvestigatorWidget();
    }

    public void ShowVipButton()
    {
        // The button moves to the end only as it goes from hidden to shown, so calling this again
        // while it is visible does not reorder the column.
        if (!_vipButton.Node.Active)
            _vipButton.Node.ComeLast();
        _vipButton.Node.Active = true;
    }

    public void HideVipButton() => _vipButton.Node.Active = false;

    public void HideBottomContent() => FadeBottomContent(visible: false);

    public void ShowBottomContent() => FadeBottomContent(visible: true);

    public void RefreshInvestigationsButton() => _investigationsButton.Refresh();

    public void RefreshBonusWorkerBuilderWidget() => _bonusWorkerBuilderWidget.Refresh();

    public void RefreshBonusWorkerInvestigatorWidget() => _bonusWorkerInvestigatorWidget.Refresh();

    /// <summary>The quests are first measured before the HUD is set up.</summary>
    public void RefreshQuestButton()
    {
        if (IsInitialized)
            _questsButtonWidget.Refresh();
    }

    public void RefreshEmergencyWidget()
    {
        // With no current emergency there is nothing to draw, so the widget is hidden and its
        // refresh is skipped.
        if (_emergencies.CurrentEmergency is null)
        {
            _emergencyWidget.Hide();
            return;
        }

        _emergencyWidget.Show();
        _emergencyWidget.Refresh();
    }

    public void RefreshEmergenciesBooster() => _emergencyBoostWidget.Refresh();

    public void RefreshNoAdsButton() => _noAdsButton.Node.Active = _video.HasNoAdsVisible;

    public void RefreshSkillsButton()
    {
        // One unlocked skill is enough. FindFirst gives null when none is unlocked, and the button
        // is then hidden.
        _skillsButton.Node.Active = _skills.FindFirst(static skill => skill.Model.IsUnlocked) is not null;
        _skillsButton.Refresh();
    }

    public void RefreshSeasonWidgets()
    {
        if (!IsInitialized)
            return;

        _activeSeasonWidget.Refresh();
        _seasonOfferButton.Refresh();
    }

    /// <summary>
    /// Each alert asks its calculator again. Those based on AlertsCalculator answer 0 while a
    /// tutorial runs, which hides their badges.
    /// </summary>
    public void RefreshAlerts()
    {
        foreach (var alert in _alerts)
            alert.Refresh();
    }

    /// <summary>
    /// Grey means signed out. The button can still be pressed, and a click then starts the sign-in.
    /// </summary>
    public void RefreshSocialStatus() => _gameServicesIcon.Grey = !_authentication.IsAuthenticated();

    public override void OnCurrencyRefresh()
    {
        // Some alerts depend on what the player can afford, so a change of currency can turn them
        // on or off. A hidden HUD can skip this because PreShow refreshes the alerts anyway.
        if (IsVisible && IsInitialized)
            RefreshAlerts();
    }

    protected override void InitializeInternal()
    {
        base.InitializeInternal();
        WireMenus();
        Wire(_gameServicesButton, OnGameServicesClicked);
        // Read once here, so a later change of IsOffered does not show or hide the button.
        _gameServicesButton.Node.Active = _authentication.IsOffered;
        _shopButton.Initialize();
        _noAdsButton.Initialize();
        Own(_multiplierButton);
        Own(_emergencyWidget);
        Own(_emergencyBoostWidget);
        Own(_salesWidget);
        Own(_activeSeasonWidget);
        Own(_bonusWorkerBuilderWidget);
        Own(_bonusWorkerInvestigatorWidget);
        // Inactive nodes must be included: an alert with a count of 0 switches off its badge,
        // which by default is its own node. The list is taken once, so an alert added later would
        // not be refreshed.
        _alerts = [.. Node.FindAll<IAlert>(includeInactive: true)];
        // Initialize is where an alert finds its calculator. Without it, the count would stay at
        // 0.
        foreach (var alert in _alerts)
            alert.Initialize();
        HideVipButton();
    }

    protected override void DisposeInternal()
    {
        // Disposing an alert drops its calculator, and a ButtonColorAlert also stops its pulse and
        // gets its resting colour back.
        foreach (var alert in _alerts)
            alert.Dispose();
        base.DisposeInternal();
    }

    protected override void TickInternal(float deltaTime)
    {
        _investigationsButton.Tick(deltaTime);
        // Only the label is redrawn each frame. The rest of the offer waits for
        // RefreshSeasonWidgets.
        _seasonOfferButton.RefreshTimerLabel();
    }

    protected override void PreShow()
    {
        base.PreShow();
        Refresh();
        // Refresh does not touch the sign-in icon, so it is brought up to date separately.
        RefreshSocialStatus();
        _game.SaveGame(false);
    }

    private void WireMenus()
    {
        Wire(_investigationsButton, () => UISystem.InvestigationsMenuController.Show(eInvestigationType.LAWFIRM));
        // Passed as a method, not a lambda, so the controller is looked up now and must already
        // exist. The lambdas look theirs up at each click. MeetVip below works like this one.
        Wire(_statisticsButton, UISystem.ManagementRoomMenuController.ShowStatistics);
        Wire(_employeesButton, () => UISystem.EmployeesMenuController.ShowMenu());
        Wire(_lawyersButton, () => UISystem.LawyerDraftMenuController.Show());
        Wire(_seasonOfferButton, () => UISystem.SeasonOfferMenuController.ShowMenu());
        Wire(_vipButton, UISystem.VipMenuController.MeetVip);
        Wire(_questsButtonWidget, () => UISystem.QuestsMenuController.ShowMenu());
        Wire(_prestigeButton, () => UISystem.PrestigeMenuController.ShowMenu());
        Wire(_settingsButton, () => UISystem.SettingsMenuController.ShowMenu());
        Wire(_skillsButton, () => UISystem.SkillMenuController.ShowMenu());
    }

    private void FadeBottomContent(bool visible)
    {
        // Stops a fade that is still running, so that hiding and showing in quick succession do
        // not pull the alpha both ways.
        _bottomContent.Node.KillTweens();
        // Switches at once, not when the fade ends, so a button that is fading out can no longer
        // be pressed.
        _bottomContent.BlocksRaycasts = visible;
        _bottomContent.TweenAlpha(visible ? 1 : 0, BottomFadeDuration);
    }

    private void OnGameServicesClicked()
    {
        if (_authentication.IsAuthenticated())
        {
            ShowAchievements();
            return;
        }

        // Success ends in the same popup as a click while signed in. Failure opens nothing and
        // only logs the error and refreshes the icon.
        _authentication.Authenticate(
            _ => ShowAchievements(),
            error =>
            {
                Log.Info(error);
                RefreshSocialStatus();
            }
        );
    }

    private void ShowAchievements()
    {
        UISystem.GenericPopupController.ShowMenu(
            Texts.Get("UI_HUD_ACHIEVEMENTS", TextSheets.Ui),
            Texts.Get("UI_HUD_NO_ACHIEVEMENTS", TextSheets.Ui),
            Texts.Get("UI_ACCEPT", TextSheets.Ui),
            iconSprite: "icon_trophy"
        );
        // The state is read again, not assumed, and stored as 1 for signed in or 0 for signed out.
        _preferences.SetInt(IAuthenticationSystem.HasBeenAuthenticatedKey, _authentication.IsAuthenticated() ? 1 : 0);
        RefreshSocialStatus();
    }
}
