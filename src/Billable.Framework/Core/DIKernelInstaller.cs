using Autofac;
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Framework.Core.Restarts;
using Billable.Framework.Core.Scenes;
using Billable.Framework.Core.Tasks;
using Billable.Framework.Core.Utilities;

namespace Billable.Framework.Core;

/// <summary>
/// Binds the kernel and the restart watchdog, with empty task lists, on one node that is not on the stage yet. The game
/// fills the lists, places the node and calls <see cref="Kernel.Initialize"/>.
/// </summary>
public sealed class DIKernelInstaller(KernelSettings settings) : IInstaller
{
    /// <summary>The id under which a scene finds the root container.</summary>
    public const string MainContainer = nameof(MainContainer);

    public void Install(ContainerBuilder builder)
    {
        var node = new Node("Kernel");
        builder
            .Register(context => context.Resolve<Injector>())
            .Keyed<Injector>(MainContainer)
            .ExternallyOwned()
            .SingleInstance();
        builder.Instance(settings);
        builder.Instance(node.Add(new Kernel { Tasks = List("Boot") }));
        builder.Instance(node.Add(new RestartManager(List("Restart"), List("Inactivity"))));
        builder.Single<InjectionSystem>();
        builder.Single<RandomIdGenerator>();

        TaskManager List(string name) => node.AddChild(name).Add<TaskManager>();
    }
}
