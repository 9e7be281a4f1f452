namespace Billable.Engine.Tree;

/// <summary>What becomes of the loaded scenes when another one is loaded.</summary>
public enum SceneLoadMode
{
    /// <summary>Unloads every other scene. The new scene's container is a child of the root container.</summary>
    Replace,

    /// <summary>Keeps the loaded scenes. The new scene's container is a child of the main scene's.</summary>
    Add,
}
