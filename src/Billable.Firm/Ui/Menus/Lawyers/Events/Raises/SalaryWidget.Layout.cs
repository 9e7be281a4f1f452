/*
 * Builds the controls of the player's half of the raise talk. Build creates the widget first and
 * then the tree around it, filling the fields from inside the nested calls. The offer, the
 * counter-offer and the result are separate groups stacked in one area, and Present, in the other
 * half of the class, shows one of them or the scales. Texts that depend on the lawyer are left
 * empty here and written later.
 */
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Firm.Ui.Menus.Lawyers.Hiring;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Lawyers.Events.Raises;

public sealed partial class SalaryWidget
{
    /// <summary>
    /// Prefixes the button names, as in SalaryIncreasePopup_Offer, so renaming the popup class
    /// renames the buttons too.
    /// </summary>
    private const string MenuName = nameof(SalaryIncreasePopup);
    /// <summary>
    /// Fixed, so that the panel keeps its size when one group gives way to another.
    /// </summary>
    private const float ContentHeight = 348;

    private Label _currentSalary = null!;
    private Label _expectedSalary = null!;
    private Label _warning = null!;
    /// <summary>
    /// Visible while none of the three groups is, which is when the lawyer is speaking or thinking.
    /// </summary>
    private Image _waiting = null!;
    private CanvasGroup _offerContent = null!;
    private OfferStepper _stepper = null!;
    private ZodButtonBase _offerButton = null!;
    private ZodButtonBase _declineButton = null!;
    private CanvasGroup _counterOfferContent = null!;
    private Label _counterOfferLabel = null!;
    private ZodButtonBase _acceptCounterOfferButton = null!;
    private ZodButtonBase _counterOfferDeclineButton = null!;
    private CanvasGroup _resultContent = null!;
    private Image _resultIcon = null!;
    private Label _resultTitle = null!;
    private Label _resultDetail = null!;
    private ZodButtonBase _closeButton = null!;

    /// <summary>
    /// Exposed so that the popup can reset its colour for a new talk and tint it with the verdict.
    /// </summary>
    public Panel Background { get; private set; } = null!;

    public static SalaryWidget Build()
    {
        var panel = new SalaryWidget();
        panel._waiting = Icon("icon_scales", IconSize.Large).Tinted(Theme.White.WithAlpha(0.35f)).AlignSelf(Align.Center);
        // Offer, CounterOffer and Result run while this tree is being built, and each also stores
        // its group for Present. Leaving one out would leave its fields null when the buttons are
        // wired.
        panel.Background = Well(
                Fact(Caption("UI_SALARY_CURRENT"), panel._currentSalary = Number()),
                Fact(Caption("UI_SALARY_EXPECTED"), panel._expectedSalary = Number()),
                Divider(),
                Lines(panel._waiting, panel.Offer(), panel.CounterOffer(), panel.Result()).Height(ContentHeight)
            )
            .Gap(Space.Tight);
        return panel.Background.As(panel);
    }

    private CanvasGroup Offer() =>
        _offerContent = Column(
                _stepper = OfferStepper.Build(MenuName),
                Split(
                    _declineButton = Button($"{MenuName}_Decline", Theme.Alert, ButtonText("UI_SALARY_DECLINE")),
                    _offerButton = Button($"{MenuName}_Offer", Theme.Confirm, ButtonText("UI_DRAFT_MAKE_OFFER"))
                ),
                _warning = Caption().Centered()
            )
            .Grouped();

    private CanvasGroup CounterOffer() =>
        _counterOfferContent = Column(
                Lines(
                    Caption("UI_SALARY_COUNTEROFFER").Centered(),
                    Row(Icon("icon_money", IconSize.Small), _counterOfferLabel = Number())
                        .Gap(Space.Tight)
                        .Justified(Align.Center)
                ),
                Split(
                    _counterOfferDeclineButton = Button(
                        $"{MenuName}_DeclineCounter",
                        Theme.Alert,
                        ButtonText("UI_SALARY_DECLINE_COUNTER")
                    ),
                    _acceptCounterOfferButton = Button(
                        $"{MenuName}_AcceptCounter",
                        Theme.Confirm,
                        ButtonText("UI_SALARY_ACCEPT_COUNTER")
                    )
                )
            )
            .Grouped();

    /// <summary>
    /// Built without a sprite or texts, since ShowResult supplies them for the outcome that was
    /// reached.
    /// </summary>
    private CanvasGroup Result() =>
        _resultContent = Column(
                Row(_resultIcon = Icon(size: IconSize.Large), Lines(_resultTitle = Heading(), _resultDetail = Caption()).Flex()),
                _closeButton = Button($"{MenuName}_Close", Theme.Action, ButtonText("UI_LAWYER_BACK_TO_WORK"))
            )
            .Grouped();
}
