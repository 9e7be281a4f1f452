using Autofac;
using Billable.Engine.Tree;
using Billable.Framework.Core.Scenes;
using Billable.Framework.Core.Tasks;
using Billable.Framework.Ui.StartUp;

namespace Billable.Firm.Boot;

/// <summary>Where the firm is played. Its container lasts until a restart; travel only runs the enter list again.</summary>
public sealed class GameScene : ISceneDefinition
{
    public const string SceneName = "Vod - Game";
    public const string ControllerName = "GameSceneController";

    public string Name => SceneName;

    public void Build(Node root, ContainerBuilder builder)
    {
        // TODO: add the firm's nodes and install its systems.
        var controller = SceneController.AddTo(root, ControllerName);
        FillEnterList(controller.EnterTasks);
        FillExitList(controller.ExitTasks);
    }

    // A task that waits for the player must clear IsBoot: travel and restarts wait for every boot task of this list.
    private static void FillEnterList(TaskManager list)
    {
        // TODO: load the save, initialise the game, restore its state, simulate the time away and start it, before the splash goes.
        list.Add<TaskHideSplashScreen>();
    }

    private static void FillExitList(TaskManager list)
    {
        // TODO: pause and dispose the game behind the splash.
        list.Add<TaskShowSplashScreen>();
    }
}
