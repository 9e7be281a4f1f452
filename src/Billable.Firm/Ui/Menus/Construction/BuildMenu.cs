using Billable.Engine.Injection;
using Billable.Engine.Ui;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Menus.Offices;
using Billable.Firm.Ui.Menus.Seasons;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Formatting;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Construction;

/// <summary>A room that is not built yet: what it is for, and its price, its missing requirement or its running build.</summary>
public sealed class BuildMenu : ZodMenu, IExtendButtonWidgetEventListener
{
    [Inject]
    private readonly UIZonesAdapter _zones = null!;

    [Inject]
    private readonly RoomFraming _framing = null!;

    [Inject]
    private readonly SeasonUIAdapter _season = null!;

    private readonly RoomPoster _poster = RoomPoster.Build();
    private readonly Label _buildTime = Caption();
    private readonly OfficeClientsWidget _clients = OfficeClientsWidget.Build();

    private Label _title = null!;
    private Image _icon = null!;
    private Label _description = null!;
    private NextLevelWidget _firstLevel = null!;

    public ZodZoneController Zone { get; private set; } = null!;

    public void SetData(ZodZoneController zone)
    {
        Zone = zone;
        _title.Text = _zones.GetZoneName(zone);
        _description.Text = _season.DescribeIdleRoom(zone) ?? _zones.GetZoneDescription(zone);
        _icon.Sprite = _zones.GetZoneBuildIcon(zone);
        _poster.Show(zone);
        _buildTime.Text = Texts.Format("UI_BUILD_TIME", TextSheets.Ui, zone.Model.GetBuildDuration(1).ToShortReadableTime(Texts));
        _firstLevel.SetData(zone, this, construction: null);
        Refresh();
    }

    public override void Refresh()
    {
        // The menu is about to close, and what it offers is for an unbuilt room.
        if (Zone.IsBuilt)
            return;
        _firstLevel.Refresh();
        // The offer has the time beside its price.
        _buildTime.Node.Active = !_firstLevel.IsOnOffer;
        var offeredOffice = _firstLevel.IsOnOffer ? Zone as OfficeRoomController : null;
        _clients.Node.Active = offeredOffice is not null;
        _clients.Refresh(offeredOffice);
    }

    public void OnExtendButtonClicked() => Refresh();

    protected override void BuildLayout()
    {
        ShowHeader = true;
        Sheet(
                this,
                Header(Icon("icon_builder"), _title = Title(), Subtitle("UI_NOT_BUILT_YET")),
                Row(IconTile(_icon = Icon(), IconSize.Huge), Lines(_description = Body(), _buildTime).Gap(Space.Tight).Flex())
                    .Gap(Space.Wide),
                Well(_firstLevel = NextLevelWidget.Build(nameof(BuildMenu), "Build")),
                _clients
            )
            .WithPoster(_poster);
    }

    protected override void InitializeInternal()
    {
        base.InitializeInternal();
        Own(_firstLevel);
    }

    protected override void PreShow()
    {
        base.PreShow();
        _framing.Focus(Zone, RoomFraming.OverShortSheet);
    }

    protected override void PreHide()
    {
        base.PreHide();
        _framing.Restore();
    }

    // A build may end while a popup lies over this menu, which can only close once it is in front again.
    protected override void TickInternal(float deltaTime)
    {
        if (Zone.IsBuilt && HasFocus && !IsTransitioning && UISystem.CurrentMenuInStack == this)
            OnCloseButtonClicked();
    }
}
