/*
 * Shows one lawyer's card with up to two kinds of action below it and passes presses on to a
 * listener. SetData stores the lawyer and listener, chooses between the ordinary option and the
 * firing row, and ends in Refresh, which redraws the card and decides on the training button. The
 * handlers are wired once and read the stored fields when pressed, so the popup can be given
 * another lawyer without wiring again.
 */
using Billable.Engine.Ui;
using Billable.Firm.People.Lawyers;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Firm.Ui.Stack;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Lawyers.Cards;

/// <summary>Hears the two buttons under a lawyer's card.</summary>
public interface ILawyerInfoPopupListener
{
    void OnOptionClicked(LawyerController lawyer);

    void OnImproveClicked(LawyerController lawyer);
}

/// <summary>One lawyer's full card, with training and the one option that its opener offers.</summary>
public sealed class LawyerInfoPopup : ZodMenu
{
    private LawyerDetailInfoWidget _card = null!;
    private StackLayout _buttons = null!;
    private ZodButtonBase _buttonOption = null!;
    private ZodButtonBase _buttonImproveAttribute = null!;
    private Label _buttonText = null!;
    private StackLayout _firing = null!;
    private ZodButtonBase _buttonFire = null!;
    private Label _fireText = null!;
    /// <summary>
    /// May be null; the buttons then do nothing when pressed.
    /// </summary>
    private ILawyerInfoPopupListener? _listener;
    private LawyerController _lawyer = null!;

    /// <summary>An empty text hides the option.</summary>
    public void SetData(LawyerController lawyer, string optionText, ILawyerInfoPopupListener? listener, bool isFiring)
    {
        _lawyer = lawyer;
        _listener = listener;
        // The option and the firing row exclude each other. With the text "Move" and isFiring
        // false, only the option shows; with isFiring true, only the firing row does, bearing the
        // same text.
        _buttonOption.Node.Active = optionText.Length > 0 && !isFiring;
        _buttonText.Text = optionText;
        _firing.Node.Active = isFiring;
        _fireText.Text = optionText;
        Refresh();
    }

    public override void Refresh()
    {
        // Needs a lawyer from SetData, so that has to run before any refresh.
        _card.SetLawyer(_lawyer);
        _buttonImproveAttribute.Node.Active = _lawyer.CanUpgradeAttribute();
        // Read after both buttons are settled, so that the row takes no space when neither shows.
        // While firing, that leaves it to the training button alone.
        _buttons.Node.Active = _buttonImproveAttribute.Node.Active || _buttonOption.Node.Active;
    }

    protected override void BuildLayout() =>
        Popup(
            this,
            Header(Icon("icon_lawyers"), Title("UI_LAWYER_INFO_TITLE")),
            Scroll(Column(_card = LawyerDetailInfoWidget.Build())),
            _buttons = Split(
                _buttonImproveAttribute = Button(
                    "LawyerInfoPopup_Improve",
                    Theme.Premium,
                    Icon("icon_training", IconSize.Small),
                    ButtonText("UI_LAWYER_TRAIN")
                ),
                _buttonOption = Button(
                    new ZodButtonBase { MustBeMeant = true },
                    "LawyerInfoPopup_Option",
                    Theme.Action,
                    _buttonText = ButtonText()
                )
            ),
            _firing = Row(
                _buttonFire = Button("LawyerInfoPopup_Fire", Theme.Alert, _fireText = ButtonText()),
                Caption("UI_LAWYER_WITHOUT_OFFICE").Flex()
            )
        )
            .Window.Width(Widths.Column - Space.Normal);

    protected override void InitializeInternal()
    {
        base.InitializeInternal();
        Own(_card);
        Wire(_buttonOption, () => _listener?.OnOptionClicked(_lawyer));
        // Firing reports through the same callback as the option; the listener has to know which
        // of the two it asked for.
        Wire(_buttonFire, () => _listener?.OnOptionClicked(_lawyer));
        Wire(_buttonImproveAttribute, () => _listener?.OnImproveClicked(_lawyer));
    }
}
