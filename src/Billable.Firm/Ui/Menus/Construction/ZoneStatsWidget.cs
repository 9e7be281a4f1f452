/*
 * Passes a room's statistics from the adapter to a list of tiles, when SetData stores the room and
 * again at each Refresh, which is what brings in changed figures.
 */
using Billable.Engine.Injection;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.Statistics;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Lists;
using Billable.Firm.Ui.Menus.Statistics;
using Billable.Framework.Ui;

namespace Billable.Firm.Ui.Menus.Construction;

/// <summary>A room's figures, as a row of tiles.</summary>
public sealed class ZoneStatsWidget : BaseWidget
{
    [Inject]
    private readonly UIZonesAdapter _zones = null!;

    private WidgetList<StatDisplayer, StatModel> _tiles = null!;
    private ZodZoneController? _zone;

    public static ZoneStatsWidget Build()
    {
        var tiles = StatDisplayer.TileRow();
        return tiles.As(new ZoneStatsWidget { _tiles = tiles });
    }

    public void SetData(ZodZoneController zone)
    {
        _zone = zone;
        Refresh();
    }

    /// <summary>
    /// Before SetData there is no room, so the tiles are shown from an empty list and the adapter
    /// is not asked.
    /// </summary>
    public void Refresh() => _tiles.Show(_zone is null ? [] : _zones.GetZoneStats(_zone));

    protected override void InitializeInternal() => Own(_tiles);
}
