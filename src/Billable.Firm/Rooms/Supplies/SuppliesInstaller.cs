using Autofac;
using Billable.Engine.Injection;
using Billable.Firm.Rooms.StorageRooms;

namespace Billable.Firm.Rooms.Supplies;

/// <summary>Binds the boxes that bring documents, and the signs of how many a room has.</summary>
public sealed class SuppliesInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Single<StorageRoomDocumentsBubbleViewPool>();
        builder.Single<SuppliesBoxSpawnService>();
        builder.Single<SuppliesBoxViewPool>();
        builder.Single<SuppliesBoxContentViewPool>();
    }
}
