using Autofac;
using Billable.Engine.Injection;
using Billable.Firm.Ui.Menus.Statistics;

namespace Billable.Firm.Rooms.Statistics;

/// <summary>Binds the figures that rooms and the statistics menu show.</summary>
public sealed class RoomStatisticsInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Single<OfficeRoomsProfitsService>();
        builder.Single<ZonesStatsService>();
        builder.Single<ZoneStatProviderFactory>();
        builder.Single<UIManagementStatisticsAdapter>();
    }
}
