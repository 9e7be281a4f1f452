using Billable.Engine.Injection;
using Billable.Engine.Ui;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Menus.Statistics;
using Billable.Framework.Ui;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Offices;

/// <summary>How many clients come for the offices of one kind, since a faster office is worth nothing without them.</summary>
public sealed class OfficeClientsWidget : BaseWidget
{
    [Inject]
    private readonly UIManagementStatisticsAdapter _statistics = null!;

    private readonly Label _text = Caption();

    public static OfficeClientsWidget Build()
    {
        var widget = new OfficeClientsWidget();
        return Row(Icon("icon_clients", IconSize.Tiny), widget._text.Flex()).Gap(Space.Tight).Named("Clients").As(widget);
    }

    public void Refresh(OfficeRoomController? office) =>
        _text.Text = office is null ? "" : _statistics.GetClientsOfType(office.ProcedureType);
}
