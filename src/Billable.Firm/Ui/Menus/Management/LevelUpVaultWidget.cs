/*
 * Shows the card that offers the vault's next level, with its price and building time, or a way to
 * the unmet dependency that blocks it. The owner calls SetData first and then Refresh, which reads
 * the zone anew and swaps the improve button for the solve button. A press on improve starts the
 * level up through the zones adapter and then tells the listener, which redraws the page around
 * the card. The card doesn't refresh itself.
 */
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Ui;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.ProblemSolving;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Firm.Ui.Menus.Construction;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Buttons;
using Billable.Framework.Ui.Formatting;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Management;

/// <summary>Hears that the player has asked for a larger vault, whether or not a builder was free.</summary>
public interface ILevelUpVaultWidgetEventListener
{
    /// <summary>
    /// Called after the level up has been requested, so a listener can read the zone's new state at
    /// once.
    /// </summary>
    void OnVaultLevelUp();
}

/// <summary>The price and building time of the vault's next level, or what stands in its way.</summary>
public sealed class LevelUpVaultWidget : BaseWidget
{
    [Inject]
    private readonly UIZonesAdapter _zones = null!;

    [Inject]
    private readonly ISolveService _solver = null!;

    [Inject]
    private readonly Localizer _texts = null!;

    /// <summary>
    /// Null until SetData has run, in spite of the type. Refresh and both buttons need it.
    /// </summary>
    private ZodZoneController _zone = null!;
    private ILevelUpVaultWidgetEventListener _listener = null!;
    private Label _alert = null!;
    private Label _time = null!;
    private BuyButton _improve = null!;
    private ButtonBase _solve = null!;

    public static LevelUpVaultWidget Build()
    {
        // Made before its layout, because the expression below fills the widget's fields while it
        // builds the pieces.
        var widget = new LevelUpVaultWidget();
        return Card(
                Row(
                    Icon("icon_builder"),
                    Lines(
                            Heading("UI_VAULT_ENLARGE"),
                            Row(Icon("icon_clock", Space.Wide), widget._time = Caption()).Gap(Space.Tight),
                            widget._alert = Caption().Tinted(Theme.Negative)
                        )
                        .Flex(),
                    widget._improve = PriceButton("ManagementRoomMenu_Improve"),
                    widget._solve = Button("ManagementRoomMenu_Solve", Theme.Action, ButtonText("UI_VAULT_SOLVE"))
                        .Width(Widths.Price)
                )
            )
            .As(widget);
    }

    /// <summary>
    /// Only stores the two references. Nothing on the card changes until Refresh is called.
    /// </summary>
    public void SetData(ZodZoneController zone, ILevelUpVaultWidgetEventListener listener)
    {
        _zone = zone;
        _listener = listener;
    }

    public void Refresh()
    {
        // Decides between two layouts: the improve button alone, or the solve button with the
        // alert. The four lines below must stay in step, or both buttons could show at once.
        var isAllowed = _zones.AreZoneDependenciesMet(_zone);
        _improve.Node.Active = isAllowed;
        _solve.Node.Active = !isAllowed;
        _alert.Node.Active = !isAllowed;
        _alert.Text = isAllowed ? "" : _zones.GetZoneDependencyTextShort(_zone);

        // The price and time are filled in even while dependencies are missing, so the player sees
        // the time either way. The vault tab skips this call at the maximum level, where there is
        // nothing further to buy.
        var next = _zone.ZodModel.NextLevel;
        _improve.SetPrice(_zone.GetBuildMoneyCost(next));
        _time.Text = _zone.Model.GetBuildDuration(next).ToShortReadableTime(_texts, 2);
    }

    protected override void InitializeInternal()
    {
        Wire(_improve, OnImproveEventClick);
        // The lambda reads the zone at the moment of the press, so the buttons can be wired before
        // SetData has supplied one.
        Wire(_solve, () => _solver.FocusOnZoneDependency(_zone.Model.Id));
    }

    /// <summary>
    /// The buy button has no tick of its own here and depends on the card to pass the time on.
    /// </summary>
    protected override void TickInternal(float deltaTime) => _improve.Tick(deltaTime);

    private void OnImproveEventClick()
    {
        // The level up comes first, because the listener redraws from the zone's state and would
        // otherwise show the old one.
        _zones.LevelUpZone(_zone);
        _listener.OnVaultLevelUp();
    }
}
