/*
 * Offers a lawyer's daily courses in a fixed row of widgets and lets the player choose at most
 * one. SetData sets the lawyer and clears the choice; Refresh fills the widgets, restores a choice
 * that is still on offer and updates price and timer. All changes of choice pass through Select,
 * which also decides whether the buy button works. The tick watches the server's clock and
 * refreshes the offers when a new day begins. Buying is left to the listener.
 */
using System.Globalization;
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Engine.Ui;
using Billable.Firm.Economy.Currencies;
using Billable.Firm.People.Lawyers;
using Billable.Firm.People.Lawyers.Attributes;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Core.Utilities;
using Billable.Framework.Server;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Formatting;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Lawyers.Attributes;

/// <summary>Hears that a course was chosen, at the price shown.</summary>
public interface IAttributeDraftEventsListener
{
    void OnBuyPressed(AttributeModel attribute, int price);
}

/// <summary>The attributes that a lawyer can train today, of which the player picks one and pays in tokens.</summary>
public sealed class AttributeDraftPopup : ZodMenu
{
    public const string REFRESH_KEY = "UI_ATTRIBUTE_DRAFT_REFRESH";

    [Inject]
    private readonly IAttributeDailyDraft _offers = null!;

    [Inject]
    private readonly TrainingCourses _courses = null!;

    [Inject]
    private readonly IAttributeDraftEventsListener _listener = null!;

    [Inject]
    private readonly ICurrencyService _currencies = null!;

    [Inject]
    private readonly ServerTimeController _time = null!;

    private AttributeDraftWidget[] _widgets = [];
    private AttributeDraftWidget? _selected;
    private Label _refresh = null!;
    private Label _price = null!;
    private ZodButtonBase _buyButton = null!;
    /// <summary>
    /// The seconds last written to the label. Real values are at least 1, so -1 makes the first
    /// tick refresh if nothing has done so before.
    /// </summary>
    private int _secondsShown = -1;
    private LawyerController _doctor = null!;

    /// <summary>
    /// Days turn at multiples of a day in server time, not at the player's midnight. At timestamp
    /// 90000 the remainder is 3600, which leaves 82800 seconds; exactly on the boundary a whole day
    /// is left, so the result does not reach zero.
    /// </summary>
    private int SecondsToNextDay => TimeUtils.SECONDS_IN_DAY - (_time.GetServerTimestamp() % TimeUtils.SECONDS_IN_DAY);

    public void SetData(LawyerController doctor)
    {
        _doctor = doctor;
        _selected = null;
        Refresh();
    }

    /// <summary>A course stays chosen while it is on offer.</summary>
    public override void Refresh()
    {
        var lawyer = _doctor.LawyerModel;
        // The model is taken before the loop, since SetData below replaces the models in the
        // widgets. Comparing models and not widgets lets the choice follow its offer to another
        // slot.
        var chosen = _selected?.Model;
        var offers = _offers.GetDailyAttributeUpgrades(lawyer.UniqueId);
        // The surplus offers are logged and then left out, as the loop runs over the widgets.
        if (offers.Count > _widgets.Length)
            Log.Warning("Draft has too many attributes!");
        foreach (var (index, widget) in _widgets.Index())
        {
            var offer = offers.ElementAtOrDefault(index);
            // A slot is hidden if it has no offer or if the lawyer already owns the attribute, as
            // happens to a course just learnt. The other offers keep their slots.
            widget.Node.Active = offer is not null && lawyer.Attributes.All(owned => owned.UniqueID != offer.UniqueID);
            if (offer is not null)
                widget.SetData(offer);
        }

        _price.Text = _courses.Price.ToString(CultureInfo.InvariantCulture);
        // The widget must be active as well, because a slot without an offer still holds its old
        // model. If nothing matches, null clears the choice and disables the button.
        Select(_widgets.FirstOrDefault(widget => widget.Node.Active && widget.Model == chosen));
        RefreshTimer();
    }

    protected override void BuildLayout()
    {
        ShowHeader = true;
        Counters = HeaderCounters.Tokens;
        // There is one widget for each offer of a day, made once and refilled on later refreshes.
        // The index goes into the name of the widget's button.
        _widgets =
        [
            .. Enumerable
                .Range(0, AttributeDailyDraft.OffersPerDay)
                .Select(index => AttributeDraftWidget.Build(index, OnWidgetClicked)),
        ];
        Popup(
            this,
            Header(Icon("icon_training"), Title("UI_ATTRIBUTE_DRAFT_TITLE"), Subtitle("UI_ATTRIBUTE_DRAFT_DESC")),
            Column(_widgets).Gap(Space.Tight),
            Row(
                Icon("icon_clock", IconSize.Small),
                (_refresh = Caption()).Flex(),
                _buyButton = Button(
                    "AttributeDraftPopup_Buy",
                    Theme.Confirm,
                    ButtonText("UI_LAWYER_TRAIN"),
                    Icon("icon_tokens", IconSize.Small),
                    _price = ButtonText()
                )
            )
        );
    }

    protected override void InitializeInternal()
    {
        base.InitializeInternal();
        foreach (var widget in _widgets)
            Own(widget);
        // The choice cannot be null here as long as the button reacts only while interactable,
        // which Select allows only with a widget chosen.
        Wire(_buyButton, () => _listener.OnBuyPressed(_selected!.Model, _courses.Price));
    }

    protected override void TickInternal(float deltaTime)
    {
        // The countdown only falls within a day, so a rise, such as from 1 to 86400, means that
        // the day has turned and the offers must be read again. A mere fall needs a new label and
        // no more, and an unchanged second needs nothing.
        if (SecondsToNextDay > _secondsShown)
            Refresh();
        else if (SecondsToNextDay != _secondsShown)
            RefreshTimer();
    }

    /// <summary>
    /// A second click on the chosen course takes the choice back.
    /// </summary>
    private void OnWidgetClicked(AttributeDraftWidget widget) => Select(widget == _selected ? null : widget);

    private void Select(AttributeDraftWidget? chosen)
    {
        _selected = chosen;
        foreach (var widget in _widgets)
            widget.SetSelected(widget == chosen);
        // Whether the tokens suffice is tested here and not on each tick, so a change in the
        // balance reaches the button with the next refresh or click.
        _buyButton.Interactable = chosen is not null && _currencies.LawyerTokenController.CanAffordPremiumPrice(_courses.Price);
    }

    private void RefreshTimer()
    {
        _secondsShown = SecondsToNextDay;
        _refresh.Text = Texts.Format(REFRESH_KEY, TextSheets.Ui, ((double)_secondsShown).ToShortReadableTime(Texts, 3));
    }
}
