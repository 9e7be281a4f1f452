/*
 * Lays out the office's page and redraws its widgets together. Build creates the widgets, SetData
 * binds them to an office, and Refresh writes what they show, so a new office needs SetData and
 * then Refresh. The level and improvement widgets report back to this page, and each of their
 * events redraws the whole of it.
 */
using Billable.Firm.Rooms.Offices;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Tabs;
using Billable.Firm.Ui.Menus.Construction;
using Billable.Firm.Ui.Menus.Improvements;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Offices;

/// <summary>The office's own tab: its level, its figures and its improvements.</summary>
public sealed class OfficeSubMenu : SubMenu, IZoneImprovementsListWidgetEventListener, IZoneLevelWidgetEventsListener
{
    private readonly RoomPoster _poster = RoomPoster.Build();

    private OfficeRoomController? _office;
    private VacancyWidget _vacancy = null!;
    private MissingDocumentsWidget _missing = null!;
    private ZoneLevelWidget_old _level = null!;
    private ZoneStatsWidget _stats = null!;
    private OfficeClientsWidget _clients = null!;
    private ZoneImprovementsListWidget _improvements = null!;

    public static OfficeSubMenu Build()
    {
        var page = new OfficeSubMenu();
        var column = Page(
            page,
            page._vacancy = VacancyWidget.Build(),
            page._level = ZoneLevelWidget_old.Build(nameof(OfficeRoomMenu)),
            page._stats = ZoneStatsWidget.Build(),
            page._clients = OfficeClientsWidget.Build(),
            page._improvements = ZoneImprovementsListWidget.Build(nameof(OfficeRoomMenu)),
            // Last, because it comes and goes, and no button may move under the pointer.
            page._missing = MissingDocumentsWidget.Build()
        );
        return column.WithPoster(page._poster).Adaptive(isWide => column.Gap(isWide ? Space.Normal : Space.Tight));
    }

    /// <summary>
    /// Binds without a redraw of the page; OfficeRoomMenu calls Refresh after it.
    /// </summary>
    public void SetData(OfficeRoomController office)
    {
        _office = office;
        _missing.SetData(office);
        _stats.SetData(office);
        // The page passes itself as listener, which is how a level gained comes back to
        // OnZoneLevelUp.
        _level.SetData(office, office.Improvements, this);
        _improvements.SetData(office.Improvements, this);
    }

    public override void Initialize()
    {
        base.Initialize();
        Own(_vacancy);
        Own(_missing);
        Own(_level);
        Own(_stats);
        Own(_clients);
        Own(_improvements);
    }

    public override void Refresh()
    {
        // Before the first SetData there is no office: the poster is skipped, while the vacancy
        // notice hides and the client count goes blank on null.
        if (_office is not null)
            _poster.Show(_office);
        _vacancy.Refresh(_office);
        _missing.Refresh();
        _stats.Refresh();
        _clients.Refresh(_office);
        _level.Refresh();
        _improvements.Refresh();
    }

    /// <summary>
    /// An improvement redraws the level and the figures too, not just its own list.
    /// </summary>
    public void OnImproveLevelUp() => Refresh();

    public void OnRewardReceived() => Refresh();

    public void OnZoneLevelUp() => Refresh();
}
