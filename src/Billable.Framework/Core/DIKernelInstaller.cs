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
    public void Install(ContainerBuilder builder)
    {
        var node = new Node("Kernel");
        builder.Instance(settings);
        builder.Instance(node.Add(new Kernel { Tasks = List("Boot") }));
        builder.Instance(node.Add(new RestartManager(List("Restart"), List("Inactivity"))));
        builder.Single<RandomIdGenerator>();

        TaskManager List(string name) => node.AddChild(name).Add<TaskManager>();
    }
}
