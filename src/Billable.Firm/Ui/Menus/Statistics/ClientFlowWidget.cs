/*
 * Shows the flow of clients as three figures and marks the one that holds the firm back. Refresh
 * asks ClientFlow for the bottleneck once and uses that answer both for the colours and for the
 * advice, so the two agree. Below the figures comes a line for each type of client, worded by the
 * statistics adapter. Nothing updates by itself: the owner has to call Refresh.
 */
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Ui;
using Billable.Firm.Progression.Marketing;
using Billable.Firm.Rooms.Statistics;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Formats;
using Billable.Firm.Ui.Kit.Lists;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Colours;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Statistics;

/// <summary>The clients who come, check in and see a lawyer, with what limits them in red, and what to do about that.</summary>
public sealed class ClientFlowWidget : BaseWidget
{
    [Inject]
    private readonly ClientFlow _flow = null!;

    [Inject]
    private readonly UIManagementStatisticsAdapter _statistics = null!;

    [Inject]
    private readonly Localizer _texts = null!;

    [Inject]
    private readonly IColorLibrary _colors = null!;

    private readonly Label _types = Caption();
    private readonly Label _advice = Caption().Tinted(Theme.Ink);
    private readonly WidgetList<StatDisplayer, StatModel> _figures = StatDisplayer.TileRow();

    public static ClientFlowWidget Build()
    {
        var widget = new ClientFlowWidget();
        return Card(
                Row(Icon("icon_clients", IconSize.Small), Heading("UI_STATISTICS_CLIENTS").Flex()),
                widget._figures,
                widget._types,
                widget._advice
            )
            .Gap(Space.Tight)
            .Named("ClientFlow")
            .As(widget);
    }

    public void Refresh()
    {
        var bottleneck = _flow.FindBottleneck();
        var isForClients = bottleneck is Bottleneck.Clients;
        var isForReception = bottleneck is Bottleneck.Reception;
        // Exactly one figure is marked short on each refresh. The cases take every bottleneck
        // other than clients and reception, so a lack of couriers or of document desks also turns
        // the cases red.
        _figures.Show([
            Figure(ZoneStatsConstants.ClientsIcon, "UI_STATISTICS_ARRIVALS", _flow.GetArrivals(), isForClients),
            Figure(ZoneStatsConstants.WorkersIcon, "UI_STATISTICS_CHECK_INS", _flow.GetCheckIns(), isForReception),
            Figure(
                ZoneStatsConstants.DocumentsIcon,
                "UI_STATISTICS_CASES",
                _flow.GetServed(),
                isShort: !isForClients && !isForReception
            ),
        ]);
        _advice.Text = _statistics.GetAdvice(bottleneck);

        var byType = _flow.GetArrivalsByType();
        // With a single type the breakdown would only repeat the arrivals above, so the label
        // shows from two types on.
        _types.Node.Active = byType.Count > 1;
        _types.Text = string.Join('\n', byType.Keys.Select(_statistics.GetClientsOfType));
    }

    protected override void InitializeInternal() => Own(_figures);

    /// <summary>
    /// The colour is written into the value's text, so the tile that shows it needs no colour of
    /// its own. The title is looked up here because StatModel takes finished text, not a key.
    /// </summary>
    private StatModel Figure(string icon, string titleKey, float perMinute, bool isShort)
    {
        var color = isShort ? ZoneStatsConstants.NegativeColor : ZoneStatsConstants.NeutralColor;
        var figure = perMinute.ToDotSeparatedOptionalDecimals(1);
        return new StatModel(
            icon,
            ZoneStatsConstants.GetManagementColorFormat(_colors, color, figure),
            _texts.Get(titleKey, TextSheets.Ui)
        );
    }
}
