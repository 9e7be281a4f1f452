using Autofac;
using Billable.Engine.Injection;
using Billable.Framework.GameData.Bundles;

namespace Billable.Framework.Ui.Assets;

/// <summary>Binds the look-up of assets by name, and in bundles.</summary>
public sealed class DIBundleInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Single<IAssetProvider, AssetManager>();
        builder.Single<IAssetBundleSource, ShippedBundleSource>();
        builder.Single<BundleRepositories>();
    }
}
