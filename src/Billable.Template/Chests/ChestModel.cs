using Autofac;
using Billable.Engine.Injection;
using Billable.Framework.GameData.Gacha;

namespace Billable.Templates.Chests;

/// <summary>A chest that the player owns, with its definition.</summary>
public sealed record ChestModel(ChestDynamicModel Data, ChestStaticModel Template);

/// <summary>Binds chests, whose prices come from the buildings model.</summary>
public sealed class DIChestInstaller : IInstaller
{
    public void Install(ContainerBuilder builder) => builder.Single<ChestSystem>();
}
