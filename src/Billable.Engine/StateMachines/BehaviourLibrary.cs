using Billable.Engine.Content;

namespace Billable.Engine.StateMachines;

/// <summary>The graphs under <c>content/behaviours/</c>, each read once, and the actions they may name.</summary>
public sealed class BehaviourLibrary(ContentFolder content, IEnumerable<ActionSource> sources)
{
    private const string Folder = "behaviours/";
    private const string Extension = ".yaml";

    private readonly Dictionary<string, BehaviourGraph> _graphs = [];

    public IEnumerable<string> Names => content.List(Folder).Select(path => path[Folder.Length..^Extension.Length]);

    private Dictionary<string, Type> Actions => field ??= CollectActions();

    public bool Exists(string name) => _graphs.ContainsKey(name) || content.Exists(Folder + name + Extension);

    /// <summary>Adds a graph that is no file of the content, for the machines made from now on.</summary>
    public void Add(string name, string yaml) => _graphs[name] = new GraphReader(ContentNode.Parse(yaml, name), Actions).Read();

    /// <summary>Reads a graph now, so that a mistake in it throws its <see cref="ContentException"/> here.</summary>
    public void Check(string name) => Get(name);

    internal BehaviourGraph Get(string name)
    {
        if (!_graphs.TryGetValue(name, out var graph))
        {
            graph = new GraphReader(content.LoadTree(Folder + name + Extension), Actions).Read();
            _graphs[name] = graph;
        }

        return graph;
    }

    // As with bindings, a later source replaces an earlier one's action of the same name. Within a source, a name is unique.
    private Dictionary<string, Type> CollectActions()
    {
        var actions = new Dictionary<string, Type>();
        foreach (var source in sources.Distinct())
        {
            foreach (var (name, action) in source.Actions.ToDictionary(type => type.Name))
                actions[name] = action;
        }

        return actions;
    }
}
