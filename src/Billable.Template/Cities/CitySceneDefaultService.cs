/*
 * Swaps city scenes by unloading the current one before adding the next. LoadScene and UnloadScene
 * share the scene name and the unloading flag across their awaits.
 */
using Billable.Engine.Diagnostics;
using Billable.Engine.Routines;
using Billable.Engine.Tree;
using Billable.Modules.Cities;

namespace Billable.Templates.Cities;

/// <summary>Keeps at most one city's scene loaded beside the game's. A load waits for an unload that is under way.</summary>
public sealed class CitySceneDefaultService(SceneLoader scenes, RoutineRunner routines) : ICitySceneService
{
    public const string SCENE_NOT_LOADED = "";

    private string _loadedScene = SCENE_NOT_LOADED;
    private bool _isUnloading;

    public async Future LoadScene(string sceneName)
    {
        // The name stays set until an unload ends, so going on now would ask for the same unload
        // twice.
        while (_isUnloading)
            await routines.NextFrame();
        await UnloadScene();
        await scenes.LoadAsync(sceneName, SceneLoadMode.Add);
        _loadedScene = sceneName;
    }

    public async Future UnloadScene()
    {
        if (_loadedScene == SCENE_NOT_LOADED)
            return;

        _isUnloading = true;
        Log.Info($"SCENE NAME - {_loadedScene}");
        try
        {
            await scenes.UnloadAsync(_loadedScene);
            // Reached on success alone: a failed unload keeps the name, so the next load tries it
            // again.
            _loadedScene = SCENE_NOT_LOADED;
        }
        finally
        {
            _isUnloading = false;
        }
    }
}
