using Autofac;
using Billable.Engine.Injection;

namespace Billable.Firm.World.Scenery;

/// <summary>Makes the rooms' pictures available as sprites. It belongs in the root container.</summary>
public sealed class RoomPicturesInstaller : IInstaller
{
    public void Install(ContainerBuilder builder) => builder.Single<RoomPictures>();
}
