namespace Billable.Firm.Rooms.Statistics;

/// <summary>One figure about a room, ready to show. Only those of the management screen have a coloured value.</summary>
public sealed record StatModel(string IconName, string Value, string Title);

/// <summary>Works out the figures of one room.</summary>
public interface IZoneStatProvider
{
    List<StatModel> GetZoneStats();
}

/// <summary>The figures that a room's own menu and the management screen show.</summary>
public interface IZonesStatsService
{
    List<StatModel> GetStatsForZone(ZodZoneController zone);

    List<StatModel> GetManagementStatsForZone(ZodZoneController zone);
}

/// <summary>Works the figures out afresh for each call.</summary>
public sealed class ZonesStatsService(IZoneStatProviderFactory providers) : IZonesStatsService
{
    public List<StatModel> GetStatsForZone(ZodZoneController zone) => providers.GetZoneStatProvider(zone).GetZoneStats();

    public List<StatModel> GetManagementStatsForZone(ZodZoneController zone) =>
        providers.GetManagementZoneStatProvider(zone).GetZoneStats();
}
