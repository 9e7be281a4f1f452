using Billable.Engine.Injection;
using Billable.Engine.Ui;
using Billable.Firm.Progression.Investigations;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Alerts;
using Billable.Firm.Ui.Kit.Tabs;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Investigations;

/// <summary>The tab of one investigation type, with a count of those that could be started.</summary>
public sealed class InvestigationTabButton(eInvestigationType type) : FolderTabButton
{
    [Inject]
    private readonly UIInvestigationAdapter _research = null!;

    private Image _icon = null!;
    private Alert _alert = null!;

    public static InvestigationTabButton Build(eInvestigationType type)
    {
        var tab = new InvestigationTabButton(type)
        {
            _icon = Icon(),
            _alert = AlertBadge(new InvestigationAlertsCalculator(type)),
        };

        // Not over the edge, where the next tab would cover it.
        tab._alert.Pinned(Anchor.TopRight, -Space.Tight / 2, Space.Tight);
        return Tab(tab, $"InvestigationsMenu_Tab{type}", ButtonText(), tab._icon).With(tab._alert);
    }

    /// <summary>A type with nothing to list has no tab.</summary>
    public override void Refresh()
    {
        Node.Active = _research.IsAnyInvestigationOfTypeAvailable(type);
        _alert.Refresh();
    }

    protected override void InitializeInternal()
    {
        base.InitializeInternal();
        _alert.Initialize();
        _icon.Sprite = _research.GetInvestigationTypeIcon(type);
        SetLabel(_research.GetInvestigationTypeNameKey(type), UIInvestigationAdapter.INVESTIGATIONS_LANGUAGE_SHEET);
    }

    protected override void DisposeInternal()
    {
        _alert.Dispose();
        base.DisposeInternal();
    }
}
