/*
 * Shows a card with the documents an office needs and a line of advice. SetData only stores the
 * office; Refresh decides whether the card is visible and fills it, and the tick repeats that
 * twice a second. The supply names an idle room or says whether stock has run out, and that answer
 * selects the advice.
 */
using Billable.Engine.Injection;
using Billable.Engine.Ui;
using Billable.Firm.Progression.Marketing;
using Billable.Firm.Rooms.Markers;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.Rooms.Offices.Procedures;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Menus.Construction;
using Billable.Firm.Ui.Menus.Statistics;
using Billable.Framework.Ui;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Offices;

/// <summary>Says which documents an office waits for, and what to do. Hidden while they are on their usual round.</summary>
public sealed class MissingDocumentsWidget : BaseWidget
{
    private const float SecondsBetweenLooks = 0.5f;

    [Inject]
    private readonly DocumentSupply _supply = null!;

    [Inject]
    private readonly UIZonesAdapter _zones = null!;

    [Inject]
    private readonly UIManagementStatisticsAdapter _statistics = null!;

    private readonly DocumentListView _documents = DocumentListView.Build();
    private readonly Label _advice = Caption();
    private OfficeRoomController? _office;
    /// <summary>
    /// Starts at zero, so the first tick refreshes at once instead of after half a second.
    /// </summary>
    private float _secondsToNextLook;

    public static MissingDocumentsWidget Build()
    {
        var widget = new MissingDocumentsWidget();
        var card = ListRow(AlarmTile(widget._documents), Lines(Heading("UI_DOCUMENTS_AWAITED"), widget._advice));
        card.Shape = card.Shape with { BorderColor = Theme.Alert };
        return card.Padded(Space.Tight).Named("MissingDocuments").Hidden().As(widget);
    }

    public void SetData(OfficeRoomController office) => _office = office;

    public void Refresh()
    {
        // Without an office the list is empty, the room null and the stalled test false, so the
        // card hides.
        var needed = _office?.GetNeededDocuments() ?? [];
        // The office can't be null where it is used, since a null one gives an empty list.
        var idleRoom = needed.Count > 0 ? _supply.FindIdleRoom(_office!) : null;
        // Either reason is enough: a room that stands idle, or an office that has stalled.
        Node.Active = idleRoom is not null || _office is { IsStalled: true };
        if (!Node.Active)
            return;

        _documents.Show(needed);
        // An idle room takes precedence. Without one, the office must be stalled to get here, and
        // the advice is about document desks if stock has run out and about couriers otherwise.
        _advice.Text = idleRoom is null
            ? _statistics.GetAdvice(_supply.AreOutOfStock(_office!) ? Bottleneck.DocumentDesks : Bottleneck.Couriers)
            : _zones.GetIdleRoomAdvice(idleRoom);
    }

    // Documents come and go while the sheet is open.
    protected override void TickInternal(float deltaTime)
    {
        _secondsToNextLook -= deltaTime;
        if (_secondsToNextLook > 0)
            return;

        // Starts a full interval again and drops any overshoot, so a long frame causes one refresh
        // and not several in a row.
        _secondsToNextLook = SecondsBetweenLooks;
        Refresh();
    }
}
