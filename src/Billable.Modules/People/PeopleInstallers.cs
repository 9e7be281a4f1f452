using Autofac;
using Billable.Engine.Injection;
using Billable.Engine.StateMachines;
using Billable.Engine.Tree;

namespace Billable.Modules.People;

/// <summary>Binds the people system and its actions. The game binds the factories, the templates and the views pool.</summary>
public sealed class PeopleModuleInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Single<PeopleSystem>();
        builder.Install(ActionSource.Of<PeopleSystem>());
    }
}

/// <summary>
/// Binds plain people who all look like one template. The game still binds an <see cref="IPeopleStaticModelsService"/>.
/// </summary>
public sealed class PeopleDefaultsInstaller(Template view) : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Single<PeopleModelDefaultFactory>();
        builder.Single<PeopleControllerDefaultFactory>();
        builder
            .RegisterType<PeopleViewsPoolDefaultService>()
            .As<IPeopleViewsPoolService>()
            .WithParameter(TypedParameter.From(view))
            .SingleInstance();
    }
}
