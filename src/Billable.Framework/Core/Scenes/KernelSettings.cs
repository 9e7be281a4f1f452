using Billable.Engine.Localisation;

namespace Billable.Framework.Core.Scenes;

/// <summary>The application's scenes, and the limits after which it starts over.</summary>
public sealed record KernelSettings
{
    public IReadOnlyList<SceneModel> Scenes { get; init; } = [];

    public int InitialSceneId { get; init; }

    /// <summary>For a game that picks its loading screen by name; the kernel itself shows only one that it is given.</summary>
    public string DefaultLoadingScreenName { get; init; } = "";

    /// <summary>Seconds in the background after which the game restarts.</summary>
    public float MaxMinimizedDuration { get; init; } = 60f;

    /// <summary>Seconds without a touch after which the inactivity list runs.</summary>
    public float MaxInactivityDuration { get; init; } = 60f;

    /// <summary>Whether a call ends without a callback when another device has taken over the session.</summary>
    public bool BlockCallOnInvalidSession { get; init; } = true;

    /// <summary>Overrides the player's language in development builds.</summary>
    public LanguageCode? ForcedLanguage { get; init; }

    public SceneModel? GetSceneByName(string? name) => Scenes.FirstOrDefault(scene => scene.SceneName == name);

    public SceneModel? GetSceneById(int id) => Scenes.FirstOrDefault(scene => scene.Id == id);

    /// <summary>The scene's place in the list; 0 for an unknown id.</summary>
    public int GetSceneIndexById(int id) => Scenes.Index().FirstOrDefault(entry => entry.Item.Id == id).Index;
}
