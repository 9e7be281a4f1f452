using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Ui.Buttons;
using Billable.Framework.Ui.Formatting;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Popups;

/// <summary>Says that every worker is busy, shows the job that ends first, and offers to finish it for gems.</summary>
public sealed class FinishWaitPopup : ZodMenu
{
    private IFinishWaitPopupDataService? _dataService;
    private float _shownSeconds;

    public Label TitleLabel { get; set; } = null!;

    public Label DescriptionLabel { get; set; } = null!;

    public Label ElementNameLabel { get; set; } = null!;

    public Label TimerLabel { get; set; } = null!;

    public Slider ProgressBarSlider { get; set; } = null!;

    public BuyButton FinishButton { get; set; } = null!;

    /// <summary>The first label below it takes the service's text.</summary>
    public ButtonBase PurchaseBuildersButton { get; set; } = null!;

    public void SetData(IFinishWaitPopupDataService dataService)
    {
        _dataService = dataService;
        _shownSeconds = float.NaN;
        dataService.SetUp();
        TitleLabel.Text = dataService.GetPopupTitle();
        DescriptionLabel.Text = dataService.GetPopupDescription();
        ElementNameLabel.Text = dataService.GetElementName();
        PurchaseBuildersButton.Node.Find<Label>(includeInactive: true)?.Text = dataService.GetPurchaseButtonText();
        PurchaseBuildersButton.Node.Active = dataService.IsPurchaseBuildersButtonVisible();
        Refresh(dataService);
    }

    protected override void InitializeInternal()
    {
        base.InitializeInternal();
        Wire(FinishButton, () => _dataService?.OnFinishButtonClicked());
        Wire(PurchaseBuildersButton, () => _dataService?.OnGoToBuildersShopButtonClicked());
        FinishButton.SetCurrencyType(eCurrencyType.GEMS);
    }

    protected override void TickInternal(float deltaTime)
    {
        if (_dataService is not { } service)
            return;
        Refresh(service);
        if (service.GetWaitTimeLeft() <= 0f)
            service.OnWaitTimeFinished();
    }

    private void Refresh(IFinishWaitPopupDataService service)
    {
        FinishButton.SetPrice(service.GetInstantFinishPrice());
        ProgressBarSlider.Value = service.GetWaitProgress();
        var seconds = MathF.Floor(Math.Max(service.GetWaitTimeLeft(), 0f));
        if (seconds != _shownSeconds)
            TimerLabel.Text = (_shownSeconds = seconds).ToShortReadableTime(Texts);
    }

    protected override void BuildLayout() =>
        Popup(
            this,
            Header(Icon("icon_clock"), TitleLabel = Title()),
            DescriptionLabel = Body().Centered(),
            ListRow(
                null,
                Column(ElementNameLabel = Heading(), ProgressBarSlider = ProgressBar(Theme.Gold, TimerLabel = Tag()))
                    .Gap(Space.Tight),
                FinishButton = PriceButton("FinishWaitPopup_Finish", eCurrencyType.GEMS, Caption("UI_POPUP_FINISH_NOW"))
            ),
            PurchaseBuildersButton = Button("FinishWaitPopup_Shop", Theme.Action, ButtonText())
        );
}
