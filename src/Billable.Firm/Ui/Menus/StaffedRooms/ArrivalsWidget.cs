/*
 * Shows a single line with the present flow of arriving clients. It holds no figure between
 * refreshes, so the text is only as recent as the last Refresh.
 */
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Ui;
using Billable.Firm.Progression.Marketing;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Formats;
using Billable.Framework.Ui;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.StaffedRooms;

/// <summary>How many clients come, to hold against what the desks and the offices could serve.</summary>
public sealed class ArrivalsWidget : RefreshableWidget
{
    [Inject]
    private readonly ClientFlow _flow = null!;

    [Inject]
    private readonly Localizer _texts = null!;

    private readonly Label _text = Caption();

    public static ArrivalsWidget Build()
    {
        var widget = new ArrivalsWidget();
        return Row(Icon("icon_clients", IconSize.Tiny), widget._text.Flex()).Gap(Space.Tight).Named("Arrivals").As(widget);
    }

    /// <summary>
    /// The sentence depends on whether stars can still bring more clients: if they can't, the same
    /// number is given as the most that will come. It is shown with at most one decimal.
    /// </summary>
    public override void Refresh() =>
        _text.Text = _texts.Format(
            _flow.CanStarsBringMore ? "UI_CLIENTS_COMING" : "UI_CLIENTS_COMING_AT_MOST",
            TextSheets.Ui,
            _flow.GetArrivals().ToDotSeparatedOptionalDecimals(1)
        );
}
