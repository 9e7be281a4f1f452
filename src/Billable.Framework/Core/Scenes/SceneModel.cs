namespace Billable.Framework.Core.Scenes;

/// <summary>Whether a scene replaces the loaded ones or joins them, and whether it loads at once or over some frames.</summary>
public enum LOAD_TYPE
{
    SYNC,
    ADDITIVE_SYNC,
    ASYNC,
    ADDITIVE_ASYNC,
}

/// <summary>A scene that the kernel can enter.</summary>
public sealed class SceneModel
{
    public required string SceneName { get; init; }

    public required int Id { get; init; }

    /// <summary>The node that carries the scene's controller; empty for a secondary scene.</summary>
    public string SceneControllerName { get; init; } = "";

    public LOAD_TYPE LoadType { get; init; } = LOAD_TYPE.ASYNC;

    /// <summary>From 0 to 1 while the scene is being entered.</summary>
    public float LoadProgress { get; set; }

    public bool IsAsync => LoadType is LOAD_TYPE.ASYNC or LOAD_TYPE.ADDITIVE_ASYNC;

    public bool IsAdditive => LoadType is LOAD_TYPE.ADDITIVE_SYNC or LOAD_TYPE.ADDITIVE_ASYNC;
}
