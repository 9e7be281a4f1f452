/*
 * Lays out the welcome-back popup and links its three widgets with the controller. BuildLayout
 * makes one VideoButton and shares it: the income widget runs it, while the bottom row gives it
 * its place. SetData fills in the absence, a manager's multiplier may follow, and PreShow then
 * redraws everything. Hiding the menu calls the listener, which pays the income.
 */
using Billable.Engine.Injection;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Backgrounds;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Buttons;
using Billable.Framework.Ui.Formatting;
using Billable.Modules.Away;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.TimeAway;

/// <summary>The income of an absence, a video that doubles it, and the vault that it goes into.</summary>
public sealed class WelcomeMenu : ZodMenu
{
    public const string WELCOME_CONTEXT = "Welcome";

    [Inject]
    private readonly IWelcomeMenuEventsListener _listener = null!;

    private Label _timeAwayLabel = null!;
    private OfflineIncomeWidget _offlineIncomeWidget = null!;
    private VaultInfoWidget _vaultInfoWidget = null!;
    private OfflineOfferWidget _offlineOfferWidget = null!;
    private BackgroundParallax _pattern = null!;
    private ButtonBase _continueButton = null!;

    public WelcomeMenu()
    {
        ShowHeader = true;
        Counters = HeaderCounters.Money;
    }

    /// <summary>
    /// The controller pays this figure, so the sum on the label and the sum paid come from the same
    /// calculation.
    /// </summary>
    public double IncomeAmount => _offlineIncomeWidget.IncomeAmount;

    // The start-up shows the HUD once this menu has gone.
    protected override bool ShouldShowMainMenuOnHide => false;

    public void SetData(IAwaySimulationResult result)
    {
        _timeAwayLabel.Text = Texts.Format(
            "UI_WELCOME_OFFLINE_TIME_NOT_EXCEEDED",
            TextSheets.Ui,
            result.GameTimeElapsed.ToShortReadableTime(Texts, 2)
        );
        _offlineIncomeWidget.SetData(result);
        _offlineOfferWidget.SetData(OfflineOfferWidgetType.CAPACITY);
    }

    /// <summary>
    /// Call it after SetData, which resets the multiplier to 1. It does not redraw, so the label
    /// follows at the next Refresh, such as the one in PreShow.
    /// </summary>
    public void SetAddedManagerIncomeMultiplier(double multiplier) =>
        _offlineIncomeWidget.AddedManagerIncomeMultiplier = multiplier;

    public override void Refresh()
    {
        _offlineIncomeWidget.Refresh();
        _vaultInfoWidget.Refresh();
        _offlineOfferWidget.Refresh();
    }

    protected override void InitializeInternal()
    {
        base.InitializeInternal();
        // The video button is not passed to Own, because the income widget initialises, refreshes
        // and disposes it.
        Own(_offlineIncomeWidget);
        Own(_vaultInfoWidget);
        Own(_offlineOfferWidget);
        Wire(_continueButton, OnCloseButtonClicked);
        _pattern.Initialize();
    }

    protected override void PreShow()
    {
        base.PreShow();
        Refresh();
    }

    /// <summary>
    /// Payment hangs on hiding and not on the click, so other ways of closing pay as well. The
    /// controller clears its owed flag on the first call, so a repeated one pays nothing.
    /// </summary>
    protected override void PreHide() => _listener.OnContinueButtonClicked();

    protected override void BuildLayout()
    {
        // Since closing collects the income, a stray click beside the popup must not end the
        // chance to double it.
        ClosesOnOutsideClick = false;
        var video = VideoButton.Build("WelcomeMenu_Video", WELCOME_CONTEXT, ButtonText("UI_WELCOME_DOUBLE"));
        var frame = Popup(
            this,
            Header(Icon("icon_hourglass"), Title("UI_WELCOME_TITLE"), _timeAwayLabel = Subtitle()),
            _offlineIncomeWidget = OfflineIncomeWidget.Build(video),
            _vaultInfoWidget = VaultInfoWidget.Build(),
            _offlineOfferWidget = OfflineOfferWidget.Build("WelcomeMenu_Offer"),
            Split(video, _continueButton = Button("WelcomeMenu_Continue", Theme.Confirm, ButtonText("UI_WELCOME_COLLECT")))
        );
        _pattern = frame.AddPattern("pattern_money");
    }
}
