/*
 * Shows one StatisticsModule as a card with an icon, a name, a row of figures and, where the
 * module has one, a capacity. Build makes an empty card and SetData fills it, replacing everything
 * that an earlier module left there.
 */
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Rooms.Statistics;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Lists;
using Billable.Framework.Ui;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Statistics;

/// <summary>The figures of one kind of case, one kind of document or one service.</summary>
public sealed class StatisticsModuleWidget : BaseWidget
{
    private Image _icon = null!;
    private Label _label = null!;
    private Component _capacity = null!;
    private Label _capacityAmount = null!;
    private Label _capacityPercentage = null!;
    private WidgetList<StatDisplayer, StatModel> _stats = null!;

    public static Node Build()
    {
        var module = new StatisticsModuleWidget();
        // The capacity parts sit in a row of their own, so that SetData can hide the caption,
        // shelf icon and both numbers with one switch.
        module._capacity = Row(
                Caption("UI_STAT_STORAGE"),
                Icon("icon_shelf", IconSize.Tiny),
                module._capacityAmount = Heading(),
                module._capacityPercentage = Body()
            )
            .Gap(Space.Tight);
        return Card(
                Row(module._icon = Icon(size: IconSize.Small), (module._label = Heading()).Flex(), module._capacity),
                module._stats = StatDisplayer.TileRow()
            )
            .Gap(Space.Tight)
            .As(module)
            .Node;
    }

    public void SetData(StatisticsModule module)
    {
        _icon.Sprite = module.Icon;
        _label.Text = module.Label;
        // The amount alone decides whether the row shows; a percentage without an amount stays
        // hidden. Missing texts become empty, so no old number lingers.
        _capacity.Node.Active = module.CapacityAmount is not null;
        _capacityAmount.Text = module.CapacityAmount ?? "";
        _capacityPercentage.Text = module.CapacityPercentage ?? "";
        _stats.Show(module.Stats);
    }

    protected override void InitializeInternal() => Own(_stats);
}
