using Autofac;
using Billable.Engine.Tree;
using Billable.Framework.Core.Scenes;
using Billable.Framework.Ui.StartUp;

namespace Billable.Firm.Boot;

/// <summary>
/// Where the game waits for its login. The splash itself is not in here: it has to stay up while this is replaced.
/// </summary>
public sealed class SplashScene : ISceneDefinition
{
    public const string SceneName = "Splash";
    public const string ControllerName = "SplashSceneController";

    public string Name => SceneName;

    public void Build(Node root, ContainerBuilder builder) =>
        SceneController.AddTo(root, ControllerName).EnterTasks.Add<TaskRefreshSplashScreen>();
}
