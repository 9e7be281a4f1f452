/*
 * Hosts the vault tab and the statistics tab under one shared header. SetZone hands the zone to
 * the vault page, and PreShow then subscribes to tab changes, opens the remembered tab and frames
 * the room in view. A tab is opened either by code through OpenTab, which sets title and icon
 * directly, or by the tab controller's event, which animates the title. Hiding restores the view,
 * ends the subscription and makes the vault tab the default again.
 */
using Billable.Engine.Injection;
using Billable.Engine.Ui;
using Billable.Firm.Rooms;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Tabs;
using Billable.Firm.Ui.Menus.Construction;
using Billable.Firm.Ui.Menus.Rooms;
using Billable.Firm.Ui.Menus.Statistics;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Ui;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Management;

/// <summary>The vault's menu: one tab enlarges it, the other shows the firm's figures.</summary>
public sealed class ManagementRoomMenu : ZodSkillZoneMenu<ZodZoneController>
{
    /// <summary>
    /// These are positions: the tabs in the bar and the pages in BuildLayout must stand in this
    /// same order.
    /// </summary>
    public const int VaultTab = 0;
    public const int StatisticsTab = 1;

    [Inject]
    private readonly RoomFraming _framing = null!;

    private TabSubMenusController _tabs = null!;
    private VaultSubMenu _vault = null!;
    private StatisticsSubMenu _statistics = null!;
    private ZodMenuHeader _header = null!;
    private Image _icon = null!;
    /// <summary>
    /// The tab that PreShow opens. OpenTab records its choice here, so a request for statistics
    /// holds whether it comes before or after PreShow.
    /// </summary>
    private int _tabToOpen;

    protected override bool ShouldShowMainMenuOnHide => true;

    public override void SetZone(ZodZoneController zone)
    {
        // The base goes first; then the vault page gets the zone, which also redraws it.
        base.SetZone(zone);
        _vault.SetData(zone);
    }

    public override void Refresh() => _tabs.Refresh();

    public void OpenTab(int tabIndex)
    {
        _tabToOpen = tabIndex;
        _tabs.SetCurrentSubMenu(tabIndex, setVisual: true);
        _header.Title.Text = TitleOf(tabIndex);
        _icon.Sprite = IconOf(tabIndex);
    }

    protected override void BuildLayout()
    {
        var title = Title();
        // Wraps the title label that the sheet below also uses, so both the header object and the
        // layout work on one label.
        _header = title.As(new ZodMenuHeader { Title = title });
        Sheet(
            this,
            Header(_icon = Icon(), title),
            _tabs = Tabbed(
                TabBar(
                    Tab("ManagementRoomMenu_VaultTab", Heading("UI_MANAGEMENT_VAULT_TAB"), Icon(IconOf(VaultTab))),
                    Tab("ManagementRoomMenu_StatisticsTab", Heading("UI_MANAGEMENT_STATISTICS_TAB"), Icon(IconOf(StatisticsTab)))
                ),
                _vault = VaultSubMenu.Build(),
                _statistics = StatisticsSubMenu.Build()
            )
        );
    }

    protected override void InitializeInternal()
    {
        base.InitializeInternal();
        // Only the tab controller is taken over here, and it already holds both pages.
        Own(_tabs);
        _tabToOpen = VaultTab;
    }

    protected override void PreShow()
    {
        base.PreShow();
        // Removing the handler first does nothing if it is absent, and keeps a repeated PreShow
        // from subscribing twice, which would run the title's animation twice per change.
        _tabs.OnSubMenuSelectedEvent -= OnSubMenuChanged;
        _tabs.OnSubMenuSelectedEvent += OnSubMenuChanged;
        OpenTab(_tabToOpen);
        _framing.Focus(Zone);
    }

    protected override void PreHide()
    {
        base.PreHide();
        _framing.Restore();
    }

    protected override void PostHide()
    {
        base.PostHide();
        _tabs.OnSubMenuSelectedEvent -= OnSubMenuChanged;
        // A menu that was left on statistics opens on the vault next time, unless OpenTab is
        // called again.
        _tabToOpen = VaultTab;
    }

    /// <summary>
    /// Any index other than the vault's counts as statistics, here and in TitleOf. A third tab
    /// needs a case in both.
    /// </summary>
    private static string IconOf(int tabIndex) => tabIndex == VaultTab ? "icon_vault" : "icon_statistics";

    private void OnSubMenuChanged(int tabIndex)
    {
        _header.AnimateHeaderTitle(TitleOf(tabIndex));
        _icon.Sprite = IconOf(tabIndex);
    }

    private string TitleOf(int tabIndex) =>
        Texts.Get(tabIndex == VaultTab ? "UI_MANAGEMENT_VAULT_TAB" : "UI_MANAGEMENT_STATISTICS_TAB", TextSheets.Ui);
}
