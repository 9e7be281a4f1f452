/*
 * Counts down until a skill has all its charges and offers to buy off the wait. SetData must come
 * first, because Refresh, the tick and the recharge button all read _skill. Each tick calls
 * ShowWait, which updates the slider, the time and the price together from the skill's current
 * state. The end of the wait and a click on recharge are both passed to the injected listener,
 * which has to act on them.
 */
using Billable.Engine.Injection;
using Billable.Engine.Ui;
using Billable.Firm.Economy.GemPrices;
using Billable.Firm.Progression.Skills;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Firm.Ui.Kit.Formats;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Buttons;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Skills;

/// <summary>Says how long a spent skill needs to refill, and sells the refill for gems.</summary>
public sealed class SkillUseInfoPopup : ZodMenu
{
    private const float LastSecondsNotForSale = 5f;

    [Inject]
    private readonly ISkillsSystem _skills = null!;

    [Inject]
    private readonly ITimeToGemsService _timeToGems = null!;

    [Inject]
    private readonly UISkillAdapter _adapter = null!;

    [Inject]
    private readonly ISkillUseInfoEventsListener _listener = null!;

    private Image _icon = null!;
    private Label _rechargeLabel = null!;
    private TimeLabel _timeLeftLabel = null!;
    private Slider _timeSlider = null!;
    private ButtonBase _cancelButton = null!;
    private DeactivableBuyButton _rechargeButton = null!;
    private SkillController _skill = null!;

    public SkillUseInfoPopup()
    {
        ShowHeader = true;
        Counters = HeaderCounters.Gems;
    }

    /// <summary>Until every charge is back; negative once they are.</summary>
    public float RemainingTime => (SecondsPerCharge * (_skill.Model.MaxCharges - _skill.Charges - 1)) + _skill.Cooldown;

    /// <summary>
    /// The share of the full wait that is over. With 1 of 3 charges, 60 seconds for each and 20
    /// left on the cooldown, RemainingTime is 60 * (3 - 1 - 1) + 20 = 80, and progress is 1 - 80 /
    /// 180, about 0.56. The charge now refilling is left out of the product because the cooldown
    /// already covers it. With 3 of 3 and no cooldown, RemainingTime is -60 and progress goes above
    /// 1.
    /// </summary>
    public float Progress => 1 - (RemainingTime / (SecondsPerCharge * _skill.Model.MaxCharges));

    private float SecondsPerCharge => _skill.Model.GetCooldown(_skill.Level);

    /// <summary>An empty id keeps the skill shown before.</summary>
    public void SetData(string modelId)
    {
        // An id that finds nothing also keeps the earlier skill. The first call has none to keep,
        // so its id must be a known one.
        _skill = _skills.Find(modelId) ?? _skill;
        Refresh();
    }

    public override void Refresh()
    {
        _icon.Sprite = _adapter.GetSkillIcon(_skill);
        _rechargeLabel.Text = Texts.Format("UI_RECHARGE_X_POINTS", TextSheets.Ui, _skill.Model.MaxCharges);
        ShowWait();
    }

    protected override void InitializeInternal()
    {
        base.InitializeInternal();
        Wire(_cancelButton, OnAndroidBackButtonClicked);
        // The price is read at the click, so the listener gets the one that ShowWait set last.
        Wire(_rechargeButton, () => _listener.OnRechargeButtonPressed((int)_rechargeButton.Price, _skill.Id));
    }

    protected override void TickInternal(float deltaTime)
    {
        ShowWait();
        // Without focus the call waits for a later tick. The test can hold on several ticks in a
        // row, so the listener may be called more than once.
        if (RemainingTime <= 0 && HasFocus)
            _listener.OnCooldownFinished();
    }

    private void ShowWait()
    {
        _timeSlider.Value = Progress;
        _timeLeftLabel.Show(RemainingTime);
        // The refill cannot be bought once 5 seconds or less remain, which also covers the
        // negative time after the last charge is back.
        _rechargeButton.ForceDisable = RemainingTime <= LastSecondsNotForSale;
        // Negative time is raised to 0, so the gem cost is never asked for a wait below zero.
        _rechargeButton.SetPrice(_timeToGems.GetGemsCost(Math.Max(RemainingTime, 0)));
    }

    protected override void BuildLayout() =>
        Popup(
            this,
            Header(_icon = Icon(), Title("UI_INSUFFICIENT_CHARGES_TITLE")),
            Body("UI_INSUFFICIENT_CHARGES_DESCRIPTION").Centered(),
            Well(
                Row(
                    Icon("icon_clock"),
                    _timeSlider = ProgressBar(Theme.Gold, Tag().Do(time => _timeLeftLabel = time.As(new TimeLabel()))).Flex()
                )
            ),
            Split(
                _cancelButton = Button("SkillUseInfoPopup_Cancel", Theme.Slate, ButtonText("UI_POPUP_NOT_NOW")),
                _rechargeButton = PriceButton(
                    new DeactivableBuyButton(),
                    "SkillUseInfoPopup_Recharge",
                    eCurrencyType.GEMS,
                    _rechargeLabel = Caption()
                )
            )
        );
}
