using Billable.Engine.Diagnostics;
using Billable.Engine.Routines;
using Billable.Engine.StateMachines;
using Billable.Engine.Tree;

namespace Billable.Modules.Behaviours;

/// <summary>Builds each sub-machine of a wrapper once, as a child node named after its graph.</summary>
public sealed class SubFSMLoader
{
    private readonly Dictionary<string, AsyncLoadedFsm> _instancesInScene = [];
    private readonly string _folderPath;
    private readonly string _prefix;
    private readonly Node _containerInScene;
    private readonly Func<string, AsyncLoadedFsm> _createWrapper;

    public SubFSMLoader(string folderPath, string prefix, Node containerInScene, Func<string, AsyncLoadedFsm> createWrapper)
    {
        _folderPath = folderPath;
        _prefix = prefix;
        _containerInScene = containerInScene;
        _createWrapper = createWrapper;
        foreach (var child in containerInScene.Children)
        {
            if (child.Name.Contains(prefix) && child.Get<AsyncLoadedFsm>() is { } present)
                _instancesInScene.TryAdd(prefix.Length == 0 ? child.Name : child.Name.Replace(prefix, ""), present);
        }
    }

    public IReadOnlyDictionary<string, AsyncLoadedFsm> InstancesInScene => _instancesInScene;

    public bool Exists(string suffix) => _containerInScene.Injector.Resolve<BehaviourLibrary>().Exists(PathOf(suffix));

    /// <summary>The sub-machine of that name, disabled when new; null, with an error logged, when there is no such graph.</summary>
    public AsyncLoadedFsm? Load(string name)
    {
        if (_instancesInScene.TryGetValue(name, out var loaded))
            return loaded;
        if (!Exists(name))
        {
            Log.Error($"No prefab found at path {PathOf(name)}");
            return null;
        }

        var node = new Node(_prefix + name);
        node.Add(new StateMachine(PathOf(name)));
        var subFsm = node.Add(_createWrapper(name));
        _containerInScene.AddChild(node);
        subFsm.Initialize();
        _instancesInScene[name] = subFsm;
        return subFsm;
    }

    /// <summary>As <see cref="Load"/>, but one that is new is built on a later frame. Overlapping calls share one machine.</summary>
    public async Future<AsyncLoadedFsm?> LoadAsync(string name)
    {
        if (!_instancesInScene.ContainsKey(name))
            await _containerInScene.Stage.Routines.NextFrame();

        return _containerInScene.IsAlive ? Load(name) : null;
    }

    private string PathOf(string name) => $"{_folderPath.TrimEnd('/')}/{_prefix}{name}";
}
