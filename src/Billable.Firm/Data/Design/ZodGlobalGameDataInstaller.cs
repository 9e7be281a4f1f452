using Autofac;
using Billable.Engine.Injection;
using Billable.Framework.GameData.Users;

namespace Billable.Firm.Data.Design;

/// <summary>Binds the firm's models in the root container, where the login fills them.</summary>
public sealed class ZodGlobalGameDataInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Single<RuvAdevOzorudOvezo>();
        builder.Single<RezIrerEdevaraZovaz>();
        builder.Single<UserModel, ZodUserModel>();
    }
}
