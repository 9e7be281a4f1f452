using Autofac;
using Billable.Engine.Injection;
using Billable.Framework.GameData.Bundles;

namespace Billable.Framework.Ui.Assets;

/// <summary>Binds the look-up of assets by name and the download of bundles. It needs the bus and the server stack.</summary>
public sealed class DIBundleInstaller(CustomAtlasSettings? atlases = null) : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Instance(atlases ?? new CustomAtlasSettings());
        builder.Single<BundleDownloader>();
        builder.Single<BundleIndex>();
        builder.Single<BundleRepositories>();
        builder.Single<FromBundleProvider>();
        builder.Single<FromResourcesFolderProvider>();
        builder.Single<AssetManager>();
    }
}
