namespace Billable.Engine.Tree;

/// <summary>Marks the root node of a loaded scene, and ends the scene's container with it.</summary>
public sealed class Scene : Component
{
    public string Name => Node.Name;

    protected override void OnDestroyed() => Node.Injector.Dispose();
}
