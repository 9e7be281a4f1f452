namespace Billable.Engine.Tree;

public enum SceneLoadMode
{
    /// <summary>Unloads every other scene. The new scene's container is a child of the root container.</summary>
    Replace,

    /// <summary>Keeps the loaded scenes. The new scene's container is a child of the main scene's.</summary>
    Add,
}
