/*
 * Lays out and fills the card of a staffed station, and is the base of the richer cards. SetData
 * stores the station, lets the subclass pass it to its own parts through SetDataInternal, and then
 * refreshes. RefreshInternal reads name, portrait, figures and colours from the adapters. A
 * subclass must build its layout with LayOutWorker and LayOutCard, because these set the parts
 * that a refresh writes to.
 */
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Rooms.StaffedRooms;
using Billable.Firm.Rooms.Statistics;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Lists;
using Billable.Firm.Ui.Menus.Construction;
using Billable.Firm.Ui.Menus.Staff;
using Billable.Firm.Ui.Menus.Statistics;
using Billable.Framework.Ui;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.StaffedRooms;

/// <summary>A station's card: who works there and its figures, in colours that tell staffed from empty.</summary>
public class EmployeeZoneInfoWidget : BaseWidget
{
    [Inject]
    private readonly UIEmployeesAdapter _employees = null!;

    private Panel _card = null!;
    private Panel _namePlate = null!;
    private Image _portrait = null!;
    private Label _name = null!;

    /// <summary>
    /// Null until the first SetData; Refresh does nothing until then.
    /// </summary>
    public ZodEmployeeZoneController? Station { get; private set; }

    [Inject]
    protected UIZonesAdapter ZonesAdapter { get; } = null!;

    protected WidgetList<StatDisplayer, StatModel> Stats { get; private set; } = null!;

    /// <summary>Of the portrait.</summary>
    protected Panel Frame { get; private set; } = null!;

    /// <summary>Takes the portrait frame's colour, on the cards that have one.</summary>
    protected Panel? RankPanel { get; set; }

    public static EmployeeZoneInfoWidget Build()
    {
        var card = new EmployeeZoneInfoWidget();
        // LayOutWorker runs first, as an argument of LayOutCard. A null badge leaves its place in
        // the row empty.
        return card.LayOutCard(card.LayOutWorker(badge: null)).As(card);
    }

    public void SetData(ZodEmployeeZoneController station)
    {
        // Stored before the hook and the refresh, as Refresh reads it from here.
        Station = station;
        SetDataInternal(station);
        Refresh();
    }

    public void Refresh()
    {
        if (Station is not null)
            RefreshInternal(Station);
    }

    /// <summary>
    /// Runs before the first refresh for this station, so a subclass can bind its own widgets here.
    /// </summary>
    protected virtual void SetDataInternal(ZodEmployeeZoneController station) { }

    /// <summary>
    /// An override calls this for the common parts and may then hide some of them.
    /// </summary>
    protected virtual void RefreshInternal(ZodEmployeeZoneController station)
    {
        _name.Text = _employees.GetEmployeeName(station);
        _portrait.Sprite = _employees.GetEmployeeIcon(station);
        Stats.Show(ZonesAdapter.GetZoneStats(station));

        // This one answer picks all four colours, so frame, name plate, card and name change
        // together.
        var hasWorker = UIEmployeesAdapter.HasAssignedEmployee(station);
        Frame.Color = _employees.GetColor1(hasWorker);
        // Skipped on a card without a rank panel.
        RankPanel?.Color = Frame.Color;
        _namePlate.Color = _employees.GetColor2(hasWorker);
        _card.Color = _employees.GetColor3(hasWorker);
        _name.Color = _employees.GetColor4(hasWorker);
    }

    /// <summary>
    /// An override must call this, or the figures have no owner.
    /// </summary>
    protected override void InitializeInternal() => Own(Stats);

    /// <summary>
    /// Keeps the panel, whose colour each refresh sets.
    /// </summary>
    protected Panel LayOutCard(params ReadOnlySpan<Component?> rows) => _card = Card(rows);

    /// <summary>
    /// The portrait with the name and figures beside it; the badge follows the name, and more lines go underneath.
    /// </summary>
    protected StackLayout LayOutWorker(Component? badge, params ReadOnlySpan<Component?> more) =>
        Row(
            Frame = Portrait(_portrait = Icon(), IconSize.Large),
            Lines([
                    Row(_namePlate = Pill(Theme.Sky, _name = Heading().MaxLines(1)), badge).Gap(Space.Tight),
                    Stats = StatDisplayer.CompactRow(),
                    .. more,
                ])
                .Gap(Space.Tight)
                .Flex()
        );
}
