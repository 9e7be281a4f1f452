/*
 * Assembles the example scene: `Build` registers the services, hangs the interface, gameplay
 * system and camera on the root, and queues the startup tasks. Nothing runs until `Starter` begins
 * them.
 */
using Autofac;
using Billable.Engine.Graphics;
using Billable.Engine.Injection;
using Billable.Engine.Storage;
using Billable.Engine.Tree;
using Billable.Framework.Core.Tasks;
using Billable.Framework.Ui;
using Billable.Templates.Warehouses;

namespace Billable.Templates.Example;

/// <summary>The least that a game on the framework needs, on sample data and with no server: a scene of development builds.</summary>
public sealed class ExampleGameScene(DataFolder folder) : ISceneDefinition
{
    public const string SceneName = "ExampleGame";

    public string Name => SceneName;

    public void Build(Node root, ContainerBuilder builder)
    {
        var ui = new ExampleUISystem();
        builder.Install(new ExampleDataInstaller(folder), new GeneralSystemsInstaller(), new DIUIInstaller(ui));
        builder.Instance(root.Add<ExampleGameplaySystem>());
        root.AddChild(ui.Node);
        root.Add<Camera>();

        var tasks = root.AddChild("Tasks").Add<TaskManager>();
        // Reads from the inside out: loading the data is added first, then passed to the warehouse
        // task, which is passed to the gameplay task.
        tasks.Add<TaskStartExmapleGameplay>(tasks.Add<TaskInitWarehouses>(tasks.Add<TaskLoadExampleData>()));
        root.Add(new Starter(tasks));
    }

    /// <summary>
    /// Delays the tasks until the scene starts, since during `Build` the container they're injected
    /// from is still being described.
    /// </summary>
    private sealed class Starter(TaskManager tasks) : Component
    {
        protected override void OnStart() => tasks.StartTasks();
    }
}
