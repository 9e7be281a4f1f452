/*
 * Builds a small tappable card with an investigation's icon and name, and opens that
 * investigation's upgrade popup on a tap. Build creates the pieces and stores them in the widget,
 * and SetData fills them and keeps the investigation for the tap handler. SetData has to run
 * before a tap, as the handler has no investigation to pass until then.
 */
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Progression.Investigations;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Menus.Investigations;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Buttons;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Reputation;

/// <summary>An investigation that a new reputation level has opened. A tap shows its popup.</summary>
public sealed class ReputationInvestigationWidget : BaseWidget
{
    [Inject]
    private readonly ZodUISystem _ui = null!;

    [Inject]
    private readonly UIInvestigationAdapter _research = null!;

    private Label _name = null!;
    private ButtonBase _button = null!;
    private InvestigationIconWidget _icon = null!;
    private InvestigationController _investigation = null!;

    public static Node Build()
    {
        var widget = new ReputationInvestigationWidget { _icon = InvestigationIconWidget.Build(IconSize.Normal + Space.Tight) };
        widget._icon.IsAlwaysColoured = true;
        var card = Card(widget._icon, widget._name = Tag().Tinted(Theme.Ink).MaxLines(2)).Gap(0).Padded(Space.Tight);
        return (widget._button = Tappable("Investigation", card)).As(widget).Node;
    }

    public void SetData(InvestigationController investigation)
    {
        _investigation = investigation;
        Node.Name = $"ReputationLevelUpPopup_{investigation.Model.Id}";
        _icon.SetData(investigation);
        _name.Text = _research.GetInvestigationName(investigation);
    }

    /// <summary>
    /// The lambda reads the field at the moment of the tap, so a card that is given another
    /// investigation opens the right popup without being wired again.
    /// </summary>
    protected override void InitializeInternal() =>
        Wire(_button, () => _ui.UpgradeInvestigationPopupController.Show(_investigation));
}
