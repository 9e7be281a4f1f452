using Billable.Engine.Routines;
using Billable.Engine.Tree;

namespace Billable.Framework.Core.Scenes;

/// <summary>Loads a configured scene the way it asks for, keeping its progress up to date.</summary>
public static class SceneLoad
{
    public static IEnumerable<Wait> LoadScene(this SceneLoader loader, SceneModel scene, Action<float>? onProgress = null)
    {
        var mode = scene.IsAdditive ? SceneLoadMode.Add : SceneLoadMode.Replace;
        Report(0f);
        if (scene.IsAsync)
            yield return Wait.For(loader.LoadAsync(scene.SceneName, mode, Report));
        else
            loader.Load(scene.SceneName, mode);
        Report(1f);

        void Report(float progress)
        {
            scene.LoadProgress = progress;
            onProgress?.Invoke(progress);
        }
    }
}
