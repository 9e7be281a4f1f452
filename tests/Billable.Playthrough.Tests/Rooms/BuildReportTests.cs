using Autofac;
using Billable.Engine.Injection;
using Billable.Framework.Services.Analytics;
using Workbench;

namespace Billable.Playthrough.Tests.Rooms;

public sealed class BuildReportTests : IInstaller, IAnalyticsProvider
{
    private readonly List<string> _sent = [];

    void IInstaller.Install(ContainerBuilder builder) => builder.RegisterDecorator<IAnalyticsProvider>((_, _, _) => this);

    bool IAnalyticsProvider.SendEvent(IEvent? analyticsEvent)
    {
        if (analyticsEvent is DesignEvent { Id: var id } && id.StartsWith("Progress:", StringComparison.Ordinal))
            _sent.Add(id);
        return true;
    }

    [Theory]
    [InlineData("OFFICEROOM_DIVORCE_01", 1, "Zone", "OFFICEROOM_DIVORCE_01")]
    [InlineData("OFFICEROOM_TRAFFIC_01", 3, "Zone", "OFFICEROOM_TRAFFIC_01_TIER_02")]
    [InlineData("PARALEGAL_STATION_01", 2, "Subzone", "PARALEGAL_STATION_01_TIER_01")]
    public void ABuildStartsAndEndsUnderOneId(string room, int level, string kind, string item)
    {
        using var game = new SimulatedGame(adjust: setup => setup with { Overrides = [this] });

        FirmDriver.Start(game).Build(room, level);

        Assert.Equal([$"Progress:{kind}:Start:{item}", $"Progress:{kind}:Complete:{item}"], _sent[^2..]);
    }
}
