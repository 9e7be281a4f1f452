using Billable.Engine.Injection;
using Billable.Engine.Tree;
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

    private ButtonBase _button = null!;
    private InvestigationIconWidget _icon = null!;
    private InvestigationController _investigation = null!;

    public static Node Build()
    {
        var widget = new ReputationInvestigationWidget { _icon = InvestigationIconWidget.Build(IconSize.Normal + Space.Tight) };
        widget._icon.IsAlwaysColoured = true;
        return (widget._button = Tappable("Investigation", Card(widget._icon))).As(widget).Node;
    }

    public void SetData(InvestigationController investigation)
    {
        _investigation = investigation;
        Node.Name = $"ReputationLevelUpPopup_{investigation.Model.Id}";
        _icon.SetData(investigation);
    }

    protected override void InitializeInternal() =>
        Wire(_button, () => _ui.UpgradeInvestigationPopupController.Show(_investigation));
}
