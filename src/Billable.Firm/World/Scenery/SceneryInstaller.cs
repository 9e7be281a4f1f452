using Autofac;
using Billable.Engine;
using Billable.Engine.Content;
using Billable.Engine.Injection;
using Billable.Engine.Tree;

namespace Billable.Firm.World.Scenery;

/// <summary>Makes every building loadable as a scene. It needs an <see cref="ISceneryDresser"/>.</summary>
public sealed class SceneryInstaller(ContentFolder content) : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        foreach (var building in BuildingLibrary.Of(content).Buildings)
            builder
                .Register((ISceneryDresser dresser, Stage stage) => new BuildingScene(building, dresser, stage))
                .As<ISceneDefinition>();
    }
}
