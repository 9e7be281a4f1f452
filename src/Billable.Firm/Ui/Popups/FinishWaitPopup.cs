/*
 * Shows a running job with its time left, and offers to finish it for a price in gems or to go and
 * hire more workers. What it displays and what its buttons do comes from the data service given to
 * SetData, so the popup knows nothing of the kind of job. Refresh writes the texts and the wait,
 * while the tick renews only the wait and tells the service when the time is up.
 */
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Firm.Ui.Kit.Formats;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Ui.Buttons;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Popups;

/// <summary>Says that every worker is busy, shows the job that ends first, and offers to finish it for gems.</summary>
public sealed class FinishWaitPopup : ZodMenu
{
    /// <summary>
    /// Null until the first SetData, which is why Refresh, the tick and the buttons check it.
    /// </summary>
    private IFinishWaitPopupDataService? _dataService;
    private Label _title = null!;
    private Label _description = null!;
    private Label _elementName = null!;
    private TimeLabel _timeLeft = null!;
    private Slider _progress = null!;
    private BuyButton _finish = null!;
    private ButtonBase _hireMore = null!;
    private Label _hireMoreLabel = null!;

    public void SetData(IFinishWaitPopupDataService dataService)
    {
        _dataService = dataService;
        // The service chooses its job here, so this must come before Refresh reads the name, price
        // and time of that job.
        dataService.SetUp();
        Refresh();
    }

    public override void Refresh()
    {
        if (_dataService is not { } dataService)
            return;
        _title.Text = dataService.GetPopupTitle();
        _description.Text = dataService.GetPopupDescription();
        _elementName.Text = dataService.GetElementName();
        _hireMoreLabel.Text = dataService.GetPurchaseButtonText();
        // Hides the whole button, not just its label, when the service has nothing more to sell.
        _hireMore.Node.Active = dataService.IsPurchaseBuildersButtonVisible();
        ShowWait(dataService);
    }

    protected override void InitializeInternal()
    {
        base.InitializeInternal();
        // The field is read at the click and not at the wiring, so the button follows whichever
        // service was set last.
        Wire(_finish, () => _dataService?.OnFinishButtonClicked());
        Wire(_hireMore, () => _dataService?.OnGoToBuildersShopButtonClicked());
    }

    protected override void TickInternal(float deltaTime)
    {
        if (_dataService is not { } service)
            return;
        ShowWait(service);
        // Exactly zero counts as finished. The popup does not close itself, and this call repeats
        // on each tick until it is closed or the service reports time left again, so the service
        // must bear being told more than once.
        if (service.GetWaitTimeLeft() <= 0f)
            service.OnWaitTimeFinished();
    }

    private void ShowWait(IFinishWaitPopupDataService service)
    {
        // The price is asked for along with the time, so the button shows what the service charges
        // at this moment.
        _finish.SetPrice(service.GetInstantFinishPrice());
        _progress.Value = service.GetWaitProgress();
        _timeLeft.Show(service.GetWaitTimeLeft());
    }

    protected override void BuildLayout()
    {
        var time = Tag();
        // The label shares its tag with the progress bar below, which places the time on the job's
        // row.
        _timeLeft = time.As(new TimeLabel());
        Popup(
            this,
            Header(Icon("icon_clock"), _title = Title()),
            _description = Body().Centered(),
            ListRow(
                null,
                Column(_elementName = Heading(), _progress = ProgressBar(Theme.Gold, time)).Gap(Space.Tight),
                _finish = PriceButton("FinishWaitPopup_Finish", eCurrencyType.GEMS, Caption("UI_POPUP_FINISH_NOW"))
            ),
            _hireMore = Button(
                new ZodButtonBase { MustBeMeant = true },
                "FinishWaitPopup_Shop",
                Theme.Action,
                _hireMoreLabel = ButtonText()
            )
        );
    }
}
