using Billable.Engine.Routines;

namespace Billable.Engine.Tree;

/// <summary>Loads and unloads scenes by name. Nodes placed directly under <see cref="Stage.Root"/> outlive them all.</summary>
public sealed class SceneLoader(Stage stage)
{
    private readonly List<Scene> _loaded = [];

    /// <summary>The scene that the others were added to.</summary>
    public Scene? Main => _loaded.FirstOrDefault();

    public Scene? Find(string name) => _loaded.Find(scene => scene.Name == name);

    public Scene Load(string name, SceneLoadMode mode)
    {
        var parent = mode == SceneLoadMode.Add && Main is { } main ? main.Node.Injector : stage.Injector;
        var definition =
            parent.Resolve<IEnumerable<ISceneDefinition>>().LastOrDefault(candidate => candidate.Name == name)
            ?? throw new ArgumentException($"There is no scene named '{name}'.", nameof(name));
        while (mode == SceneLoadMode.Replace && _loaded.Count > 0)
            Unload(_loaded[^1].Name);

        var root = new Node(name);
        var scene = root.Add<Scene>();
        root.Injector = parent.CreateChild(builder => definition.Build(root, builder));
        _loaded.Add(scene);
        stage.Root.AddChild(root);
        root.Injector.Initialize();
        return scene;
    }

    /// <summary>Loads over the next frames, so that a loading screen is drawn before the work and after it.</summary>
    public async Future<Scene> LoadAsync(string name, SceneLoadMode mode, Action<float>? onProgress = null)
    {
        onProgress?.Invoke(0f);
        await stage.Routines.NextFrame();
        var scene = Load(name, mode);
        onProgress?.Invoke(0.9f);
        await stage.Routines.NextFrame();
        onProgress?.Invoke(1f);
        return scene;
    }

    /// <summary>Switches the scene off now; its nodes and container end with the frame.</summary>
    public void Unload(string name)
    {
        if (Find(name) is not { } scene)
            return;
        _loaded.Remove(scene);
        scene.Node.Active = false;
        scene.Node.Destroy();
    }

    /// <summary>Completes once the scene's nodes are gone.</summary>
    public Future UnloadAsync(string name)
    {
        var scene = Find(name);
        Unload(name);
        return stage.Routines.Until(() => scene is not { IsAlive: true });
    }
}
