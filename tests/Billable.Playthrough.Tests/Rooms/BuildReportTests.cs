/*
 * Builds a room and reads the last two progress entries of the analytics log that replaces the
 * usual one. The item's tier is one below the level built, so level 3 reports TIER_02 and level 1
 * has no suffix.
 */
namespace Billable.Playthrough.Tests.Rooms;

public sealed class BuildReportTests() : FirmTest(setup => setup with { Overrides = [new AnalyticsLog()] })
{
    [Theory]
    [InlineData("OFFICEROOM_DIVORCE_01", 1, "Zone", "OFFICEROOM_DIVORCE_01")]
    [InlineData("OFFICEROOM_TRAFFIC_01", 3, "Zone", "OFFICEROOM_TRAFFIC_01_TIER_02")]
    [InlineData("PARALEGAL_STATION_01", 2, "Subzone", "PARALEGAL_STATION_01_TIER_01")]
    public void ABuildStartsAndEndsUnderOneId(string room, int level, string kind, string item)
    {
        Firm.Build(room, level);

        Assert.Equal([$"Progress:{kind}:Start:{item}", $"Progress:{kind}:Complete:{item}"], Get<AnalyticsLog>().Progress[^2..]);
    }
}
