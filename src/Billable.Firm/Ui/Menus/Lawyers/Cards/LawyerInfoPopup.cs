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
    private ZodButtonBase _buttonOption = null!;
    private ZodButtonBase _buttonImproveAttribute = null!;
    private Label _buttonText = null!;
    private ILawyerInfoPopupListener? _listener;
    private LawyerController _lawyer = null!;

    /// <summary>An empty text hides the option.</summary>
    public void SetData(LawyerController lawyer, string optionText, ILawyerInfoPopupListener? listener)
    {
        _lawyer = lawyer;
        _listener = listener;
        _buttonOption.Node.Active = optionText.Length > 0;
        _buttonText.Text = optionText;
        Refresh();
    }

    public void Refresh()
    {
        _card.SetLawyer(_lawyer);
        _buttonImproveAttribute.Node.Active = _lawyer.CanUpgradeAttribute();
    }

    protected override void BuildLayout() =>
        Popup(
            this,
            Header(Icon("icon_lawyers"), Title("UI_LAWYER_INFO_TITLE")),
            Scroll(Column(_card = LawyerDetailInfoWidget.Build())),
            Split(
                _buttonImproveAttribute = Button(
                    "LawyerInfoPopup_Improve",
                    Theme.Premium,
                    Icon("icon_training", IconSize.Small),
                    ButtonText("UI_LAWYER_TRAIN")
                ),
                _buttonOption = Button("LawyerInfoPopup_Option", Theme.Action, _buttonText = ButtonText())
            )
        )
            .Window.Width(Widths.Column - Space.Normal);

    protected override void InitializeInternal()
    {
        base.InitializeInternal();
        Own(_card);
        Wire(_buttonOption, () => _listener?.OnOptionClicked(_lawyer));
        Wire(_buttonImproveAttribute, () => _listener?.OnImproveClicked(_lawyer));
    }
}
