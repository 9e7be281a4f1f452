/*
 * Shows a room's figures in a row of reusable tiles, hiding itself when there are none. SetData
 * stores the room and draws it, and Refresh alone rereads the figures of the same room.
 */
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Firm.Hud.Kit;
using Billable.Firm.Rooms;
using Billable.Framework.Ui;
using static Billable.Firm.Hud.Kit.Pieces;

namespace Billable.Firm.Menus.Construction;

/// <summary>A room's figures, as a row of tiles.</summary>
public sealed class ZoneStatsWidget : BaseWidget
{
    [Inject] private readonly UIZonesAdapter _zones = null!;

    private readonly List<StatDisplayer> _tiles = [];
    private ZodZoneController? _zone;

    public static ZoneStatsWidget Build() => Split().Gap(Space.Tight).Named("Stats").As(new ZoneStatsWidget());

    public void SetData(ZodZoneController zone)
    {
        _zone = zone;
        Refresh();
    }

    public void Refresh()
    {
        var stats = _zone is null ? [] : _zones.GetZoneStats(_zone);
        // Tiles are added but never removed: after a room with four figures, one with two hides
        // the last two tiles and keeps them for later.
        while (_tiles.Count < stats.Count)
            _tiles.Add(StatDisplayer.Build().Flex().Do(tile => this.With(tile)));
        foreach (var (index, tile) in _tiles.Index())
        {
            tile.Node.Active = index < stats.Count;
            if (tile.Node.Active)
                tile.SetStatProvider(stats[index]);
        }

        Node.Active = stats.Count > 0;
    }
}
