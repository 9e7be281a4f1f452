/*
 * Combines the offer, the unmet requirement and the running build of one zone, and shows one of
 * them at a time. SetData hands the zone to the child widgets and ends in Refresh, which chooses
 * the state, refreshes the children and then works out what the level would bring. Fee, gain and
 * document advice exist only for an OfficeRoomController; other zones have those labels hidden.
 * The advice depends on whether the requirement is visible, so the state has to be settled first.
 */
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.Rooms.Offices.Procedures;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Formats;
using Billable.Framework.Ui;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Construction;

/// <summary>A room's next level in one of its three states: on offer, waiting for a requirement, or being built.</summary>
public sealed class NextLevelWidget : BaseWidget
{
    /// <summary>In every state, so that nothing below it moves when a build starts or ends.</summary>
    public const float Height = 144;

    [Inject]
    private readonly UIZonesAdapter _zones = null!;

    [Inject]
    private readonly OfficeGains _gains = null!;

    [Inject]
    private readonly DocumentSupply _supply = null!;

    [Inject]
    private readonly Localizer _texts = null!;

    private Component _offer = null!;
    private ZonesLevelWidget _level = null!;
    private Label _buildHint = null!;
    private Label _fee = null!;
    private Label _gain = null!;
    private Label _documents = null!;
    private ExtendButtonWidget _button = null!;
    private SolvePanelWidget _requirement = null!;
    private ZoneUnderConstructionAdsWidget _construction = null!;
    private ZodZoneController? _zone;

    /// <summary>
    /// Also true at the top level with no build running, because the offer then stays visible and
    /// its button widget shows the top-level pill.
    /// </summary>
    public bool IsOnOffer => _offer.Node.Active;

    public static NextLevelWidget Build(string menu, string role = "LevelUp")
    {
        var widget = new NextLevelWidget();
        var what = Lines(
            widget._level = ZonesLevelWidget.Build(),
            widget._buildHint = Heading("UI_BUILD_IT"),
            widget._fee = Caption().Tinted(Theme.Positive),
            Row(widget._gain = Tag().Tinted(Theme.Positive))
        );
        var states = Column(
                widget._offer = Row(what.Flex(), widget._button = ExtendButtonWidget.Build(menu, role)),
                widget._requirement = SolvePanelWidget.Build(menu),
                widget._construction = ZoneUnderConstructionAdsWidget.Build(menu).Hidden(),
                // It stays through the build, or what is below it would move under the pointer.
                widget._documents = Caption().Tinted(Theme.Negative)
            )
            .Gap(Space.Tight)
            .Justified(Align.Center);
        // The document caption is left out of the fixed height, as it is shown along with any of
        // the three states.
        foreach (var state in (Component[])[widget._offer, widget._requirement, widget._construction])
            state.Node.Element().MinHeight = Height;
        return states.Named("NextLevel").As(widget);
    }

    public void SetData(
        ZodZoneController zone,
        IExtendButtonWidgetEventListener listener,
        IZoneUnderConstructionWidgetEventListener? construction
    )
    {
        // Children get their zone before Refresh, since refreshing them redraws from the zone each
        // one stores.
        _zone = zone;
        _level.SetData(zone);
        _button.SetData(zone, listener);
        _requirement.SetData(zone);
        _construction.SetData(zone, construction);
        Refresh();
    }

    public void Refresh()
    {
        if (_zone is not { Build.IsBuilding: var isBuilding })
            return;
        // A room counts as blocked only when there is a level left to buy and nothing is being
        // built. For example, an idle room below its top level with an unmet dependency shows the
        // requirement, while the same room during a build shows the construction.
        var isBlocked = !isBuilding && !_zone.IsAtMaxLevel && !_zones.AreZoneDependenciesMet(_zone);
        _construction.Node.Active = isBuilding;
        _requirement.Node.Active = isBlocked;
        _offer.Node.Active = !isBuilding && !isBlocked;
        // An unbuilt room has no level to show, so the hint to build takes that place.
        _level.Node.Active = _zone.IsBuilt;
        _buildHint.Node.Active = !_zone.IsBuilt;
        _level.Refresh();
        _button.Refresh();
        _requirement.Refresh();
        _construction.Refresh();
        // Has to come after the requirement's visibility is set above, because the advice reads
        // it. The cast gives null for a room that is no office.
        RefreshProspects(_zone as OfficeRoomController);
    }

    protected override void InitializeInternal()
    {
        Own(_button);
        Own(_requirement);
        Own(_construction);
    }

    private void RefreshProspects(OfficeRoomController? office)
    {
        // Without an office there is no idle room and a gain of 0, which hides the labels below
        // instead of leaving the figures of a previous room on show.
        var idleRoom = office is null ? null : _supply.FindIdleRoomForNextLevel(office);
        var gain = office is null ? 0 : _gains.GetGainOfNextLevelPerHour(office);
        _fee.Node.Active = office is not null;
        // A level that brings no additional income shows no gain line, rather than a zero.
        _gain.Node.Active = gain > 0;
        _gain.Text = _texts.Format("UI_IMPROVEMENT_GAIN", TextSheets.Ui, gain.ToDotSeparatedOptionalDecimals(0));
        // The warning appears when the next level would need documents from a room that is idle.
        // It is independent of the three states, so it can stand below an offer, a requirement or
        // a build.
        _documents.Node.Active = idleRoom is not null;
        if (office is not null)
        {
            var fee = _gains.GetFeeOfNextLevel(office).ToDotSeparatedDefaultOptionalDecimals();
            _fee.Text = _texts.Format("UI_NEXT_LEVEL_FEE", TextSheets.Ui, fee);
        }

        if (idleRoom is not null)
        {
            // A level that waits for something says itself what to build first.
            var advice = _requirement.Node.Active ? "" : _zones.GetIdleRoomAdvice(idleRoom);
            _documents.Text = _texts.Format("UI_NEXT_LEVEL_DOCUMENTS", TextSheets.Ui, advice);
        }
    }
}
