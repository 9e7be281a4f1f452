using Autofac;
using Billable.Engine.Injection;
using Billable.Framework.GameData;
using Billable.Framework.GameData.Saves;
using Billable.Framework.GameData.Users;
using Billable.Framework.Server.Accounts;

namespace Billable.Framework.Server;

/// <summary>
/// Binds the server stack, in the root container. It needs the bus, analytics, assertions, the JSON system, the game's
/// models, <see cref="GameSettings"/>, the kernel's settings and, in a game that saves, <see cref="SaveSettings"/>. A later
/// <see cref="CoreServerSettings"/> replaces the default.
/// </summary>
public sealed class DICoreServerInstaller : IInstaller
{
    /// <summary>Off for a game that binds its own subclass of <see cref="UserModel"/>.</summary>
    public bool BindUserModel { get; init; } = true;

    public void Install(ContainerBuilder builder)
    {
        builder.RegisterType<CoreServerSettings>().SingleInstance().PreserveExistingDefaults();
        builder.RegisterType<WebCallJsonEngineSettings>().SingleInstance().PreserveExistingDefaults();
        builder.Single<ServerTimeController>();
        builder.Single<WebCallDefaultScheduler>();
        builder.Single<WebCallJsonEngine>();
        builder.Single<WebCallJsonEngineEventsHandler>();
        builder.Single<CallSecuritySigner>();
        builder.Single<GenericDownloader>();
        builder.Single<CallFactory>();
        builder.Single<CallUserController>();
        builder.Single<CallGeoIp>();
        builder.Single<DeviceIdentity>();
        builder.Single<BundleCache>();
        builder.Single<LocalSaveFile>();
        builder.Single<SaveGate>();
        builder.Single<ServerCallDebugModel>();
        builder.Single<UserController>();
        if (BindUserModel)
            builder.Single<UserModel, UserModel>();
    }
}
