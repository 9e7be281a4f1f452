using Autofac;
using Billable.Engine.Injection;

namespace Billable.Framework.Ui.Assets;

/// <summary>Binds the look-up of assets by name.</summary>
public sealed class DIBundleInstaller : IInstaller
{
    public void Install(ContainerBuilder builder) => builder.Single<IAssetProvider, AssetManager>();
}
