using Autofac;
using Billable.Engine.Injection;

namespace Billable.Framework.Services.HelpDesk;

/// <summary>Binds help. The game binds the <see cref="IHelpDesk"/> that gives it.</summary>
public sealed class HelpDeskInstaller(HelpDeskSettings? settings = null) : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Instance(settings ?? new HelpDeskSettings());
        builder.Single<IHelpProviderService, HelpDeskProvider>();
        builder.Single<IHelpSystem, HelpDeskSystem>();
    }
}
