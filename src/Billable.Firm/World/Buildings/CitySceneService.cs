/*
 * Loads a building's scene on top of what is already loaded and remembers its name, since each
 * load first unloads the scene before it.
 */
using Billable.Engine.Routines;
using Billable.Engine.Tree;
using Billable.Modules.Cities;

namespace Billable.Firm.World.Buildings;

/// <summary>Keeps one building's scene on top of the game's.</summary>
public sealed class CitySceneService(SceneLoader scenes) : ICitySceneService
{
    private string? _loadedScene;

    public async Future LoadScene(string sceneName)
    {
        await UnloadScene();
        await scenes.LoadAsync(sceneName, SceneLoadMode.Add);
        // Set only once the load has succeeded, so a failed one leaves no name to unload.
        _loadedScene = sceneName;
    }

    public async Future UnloadScene()
    {
        if (_loadedScene is not null)
            await scenes.UnloadAsync(_loadedScene);
        _loadedScene = null;
    }
}
