/*
 * Lays out the sheet of an office as a header above a tab strip, and fills both from the room's
 * controller. SetData has to run before the menu shows, because PreShow frames whatever Zone
 * holds. While the sheet is open, Refresh and OnZoneLevelUp update the office tab alone, and the
 * header stays as SetData left it. PreHide gives back the framing that PreShow took.
 */
using Billable.Engine.Injection;
using Billable.Engine.Ui;
using Billable.Firm.Hud.Kit;
using Billable.Firm.Hud.Tabs;
using Billable.Firm.Menus.Construction;
using Billable.Firm.Menus.Skills;
using Billable.Firm.Rooms.Offices;
using static Billable.Firm.Hud.Kit.Pieces;

namespace Billable.Firm.Menus.Offices;

/// <summary>The sheet of a built office, with a tab for the room and one for its lawyer.</summary>
public sealed class OfficeRoomMenu : ZodSkillZoneMenu<OfficeRoomController>, IZoneLevelWidgetEventsListener
{
    [Inject] private readonly UIZonesAdapter _zones = null!;
    [Inject] private readonly RoomFraming _framing = null!;

    private Image _icon = null!;
    private Label _title = null!;
    private Label _description = null!;
    private TabSubMenusController _tabs = null!;

    public OfficeSubMenu OfficeSubMenu { get; private set; } = null!;

    public SubMenu? CurrentSubMenu => _tabs.CurrentSubMenu;

    public void SetData(OfficeRoomController office)
    {
        // Besides keeping the room in Zone, this passes its zone type and id to the inherited
        // SetData overload, which stores them for the skills.
        SetZone(office);
        (_icon.Sprite, _title.Text, _description.Text) = (_zones.GetZoneHeaderIcon(office), _zones.GetZoneName(office), _zones.GetZoneDescription(office));
        OfficeSubMenu.SetData(office);
    }

    public void Refresh()
    {
        OfficeSubMenu.Refresh();
    }

    public void OnZoneLevelUp() => OfficeSubMenu.Refresh();

    protected override void BuildLayout() => Sheet(this,
        Header(_icon = Icon(), _title = Title(), _description = Subtitle().MaxLines(1)),
        _tabs = Tabbed(
            TabBar(Tab("OfficeRoomMenu_OfficeTab", ButtonText("UI_OFFICE_TAB"), Icon("icon_desk"))),
            OfficeSubMenu = OfficeSubMenu.Build()).Gap(Space.Tight));

    protected override void InitializeInternal()
    {
        base.InitializeInternal();
        Own(_tabs);
    }

    protected override void PreShow()
    {
        base.PreShow();
        // Each opening starts on the tab at index 0, the office tab, whatever was selected before.
        _tabs.SetCurrentSubMenu(0, setVisual: true);
        _framing.Focus(Zone);
    }

    protected override void PreHide()
    {
        base.PreHide();
        _framing.Restore();
    }
}
