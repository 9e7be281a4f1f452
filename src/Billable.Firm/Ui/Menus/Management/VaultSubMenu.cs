/*
 * Draws the vault page: present level and capacity, the next ones, and one card for what can be
 * done. SetData stores the zone, passes it with this page as listener to the level-up and
 * construction widgets, and calls Refresh. Refresh chooses the cards from two facts, whether the
 * vault is at its maximum level and whether it is being built. Both widgets report back through
 * their listener interfaces, which lead to Refresh again, so a started or accelerated build
 * changes the card at once.
 */
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Rooms;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Tabs;
using Billable.Firm.Ui.Menus.Construction;
using Billable.Framework.Ui.Formatting;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Management;

/// <summary>The vault tab: what the vault holds now, what it would hold next, and the way there.</summary>
public sealed class VaultSubMenu : SubMenu, ILevelUpVaultWidgetEventListener, IZoneUnderConstructionWidgetEventListener
{
    [Inject]
    private readonly UIZonesAdapter _zones = null!;

    [Inject]
    private readonly Localizer _texts = null!;

    private readonly RoomPoster _poster = RoomPoster.Build();

    /// <summary>
    /// Null until SetData, and again after Initialize. Refresh does nothing in that state.
    /// </summary>
    private ZodZoneController? _zone;
    private Label _description = null!;
    private Label _level = null!;
    private Label _capacity = null!;
    private Component _infoBar = null!;
    private Label _nextLevel = null!;
    private Label _nextCapacity = null!;
    private LevelUpVaultWidget _levelUp = null!;
    private ZoneUnderConstructionAdsWidget _construction = null!;
    private Component _maxLevel = null!;

    public static VaultSubMenu Build()
    {
        var page = new VaultSubMenu();
        // Kept in a local so that the layout callback at the end can hide it on wide screens.
        var showcase = Showcase(Icon("icon_money_big", IconSize.Huge));
        return Page(
                page,
                Column(showcase, page._description = Body().Centered()).Justified(Align.Center).Flex(),
                Split(
                    StatTile(Icon("icon_vault"), page._level = Caption(), page._capacity = Number()),
                    page._infoBar = StatTile(
                        Icon("icon_upgrade"),
                        page._nextLevel = Caption(),
                        page._nextCapacity = Number().Tinted(Theme.Positive)
                    )
                ),
                page._levelUp = LevelUpVaultWidget.Build(),
                page._construction = ZoneUnderConstructionAdsWidget.Build("ManagementRoomMenu"),
                page._maxLevel = Card(Row(Icon("icon_star"), Heading("UI_VAULT_MAX_LEVEL").Flex()))
            )
            .WithPoster(page._poster)
            .Adaptive(isWide => showcase.Node.Active = !isWide);
    }

    public void SetData(ZodZoneController zone)
    {
        // The zone and both widgets must be set before Refresh, since Refresh goes on to refresh
        // the widget that is visible, and that needs its own zone.
        _zone = zone;
        _levelUp.SetData(zone, this);
        _construction.SetData(zone, this);
        Refresh();
    }

    public override void Initialize()
    {
        base.Initialize();
        // Forgets any earlier zone, so SetData has to come after Initialize, or the page would
        // stay undrawn.
        _zone = null;
        Own(_levelUp);
        Own(_construction);
    }

    public override void Refresh()
    {
        if (_zone is not { } vault)
            return;

        _poster.Show(vault);
        _description.Text = _zones.GetZoneDescription(vault);
        _level.Text = _zones.GetZoneCurrentLevelLabel(vault);
        _capacity.Text = _zones.GetVaultCapacity().ToShortUnitWithUnits(_texts);
        // Also filled in at the maximum level, which does no harm to the page because the tile
        // that holds it is hidden below.
        _nextLevel.Text = _zones.GetZoneNextLevelLabel(vault);
        _nextCapacity.Text = _zones.GetNextVaultCapacity().ToShortUnitWithUnits(_texts);

        // The maximum-level card depends on the level alone, the construction card on the build
        // alone, and the level-up card needs neither to hold. A vault below its maximum with no
        // build under way thus shows the level-up card and the tile for the next level; during a
        // build the tile stays and the construction card takes over.
        _maxLevel.Node.Active = vault.IsAtMaxLevel;
        _infoBar.Node.Active = !vault.IsAtMaxLevel;
        _construction.Node.Active = vault.Build.IsBuilding;
        _levelUp.Node.Active = !vault.IsAtMaxLevel && !vault.Build.IsBuilding;
        // Refreshes only a card that is shown. The level-up card asks for the cost of the next
        // level, so it must not be refreshed at the maximum.
        if (vault.Build.IsBuilding)
            _construction.Refresh();
        else if (!vault.IsAtMaxLevel)
            _levelUp.Refresh();
    }

    /// <summary>
    /// The level-up widget calls this after its request, and the redraw then shows whichever card
    /// fits the zone's state.
    /// </summary>
    public void OnVaultLevelUp() => Refresh();

    public void OnZoneBuildAccelerated() => Refresh();
}
