/*
 * Shows a built office in two tabs, and keeps them in step with the lawyer who sits in it. SetZone
 * fills the header, hands the office to its own tab and ends in Refresh, which gives the lawyer
 * tab its lawyer along with the controller that answers its buttons. Showing the sheet turns to
 * the first tab and focuses the framing on the room; hiding it restores the framing.
 */
using Billable.Engine.Injection;
using Billable.Engine.Ui;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Tabs;
using Billable.Firm.Ui.Menus.Construction;
using Billable.Firm.Ui.Menus.Lawyers.Assigning;
using Billable.Firm.Ui.Menus.Rooms;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Offices;

/// <summary>The sheet of a built office, with a tab for the room and one for its lawyer.</summary>
public sealed class OfficeRoomMenu : ZodSkillZoneMenu<OfficeRoomController>, IZoneLevelWidgetEventsListener
{
    [Inject]
    private readonly UIZonesAdapter _zones = null!;

    [Inject]
    private readonly RoomFraming _framing = null!;

    [Inject]
    private readonly OfficeRoomMenuController _controller = null!;

    private Image _icon = null!;
    private Label _title = null!;
    private Label _description = null!;
    private TabSubMenusController _tabs = null!;
    private LawyerSubMenu _lawyerSubMenu = null!;
    private Panel _vacancy = null!;

    public OfficeSubMenu OfficeSubMenu { get; private set; } = null!;

    /// <summary>None while one page gives way to the other.</summary>
    public SubMenu? CurrentSubMenu => _tabs.IsChangingPage ? null : _tabs.CurrentSubMenu;

    public override void SetZone(OfficeRoomController zone)
    {
        base.SetZone(zone);
        _icon.Sprite = _zones.GetZoneHeaderIcon(zone);
        _title.Text = _zones.GetZoneName(zone);
        _description.Text = _zones.GetZoneDescription(zone);
        // Has to come before Refresh, because the office tab redraws from the office that it was
        // last given.
        OfficeSubMenu.SetData(zone);
        Refresh();
    }

    public override void Refresh()
    {
        // The "!" badge on the lawyer tab is lit only while the office has no lawyer.
        _vacancy.Node.Active = Zone.Lawyer is null;
        // The lawyer is read from the zone at each refresh, since one may be assigned or removed
        // while the sheet is open.
        _lawyerSubMenu.SetData(Zone.Lawyer, _controller);
        OfficeSubMenu.Refresh();
    }

    public void OnZoneLevelUp() => OfficeSubMenu.Refresh();

    /// <summary>
    /// The fields are filled while the arguments are evaluated, so none of them can be used before
    /// this has run. The pages follow the order of their tabs.
    /// </summary>
    protected override void BuildLayout() =>
        Sheet(
            this,
            Header(_icon = Icon(), _title = Title(), _description = Subtitle()),
            _tabs = Tabbed(
                    TabBar(
                        Tab("OfficeRoomMenu_OfficeTab", ButtonText("UI_OFFICE_TAB")),
                        Tab("OfficeRoomMenu_LawyerTab", ButtonText("UI_OFFICE_LAWYER_TAB"))
                            .With(_vacancy = Badge(Tag().Says("!")))
                    ),
                    OfficeSubMenu = OfficeSubMenu.Build(),
                    _lawyerSubMenu = LawyerSubMenu.Build()
                )
                .Gap(Space.Tight)
        );

    protected override void InitializeInternal()
    {
        base.InitializeInternal();
        Own(_tabs);
    }

    protected override void PreShow()
    {
        base.PreShow();
        // Page 0 is the office tab, so the sheet does not reopen on the tab where it was left.
        _tabs.SetCurrentSubMenu(0, setVisual: true);
        _framing.Focus(Zone);
    }

    protected override void PreHide()
    {
        base.PreHide();
        _framing.Restore();
    }
}
