using Billable.Engine.Injection;
using Billable.Engine.Tree;

namespace Billable.Framework.Core.Scenes;

/// <summary>Lets code that outlives the scenes reach the bindings of the current one. The game does not use it.</summary>
public sealed class InjectionSystem
{
    /// <summary>Null until a scene has named itself; see <see cref="TaskSetSceneContext"/>.</summary>
    public Injector? Container { get; private set; }

    /// <param name="sceneContext">Any node of the scene, or null for none.</param>
    public void UpdateContext(Node? sceneContext) => Container = sceneContext?.Injector;
}
