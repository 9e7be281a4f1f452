using Billable.Engine.Routines;

namespace Billable.Engine.Tree;

/// <summary>
/// Templates by path, such as "Rooms/Office_02". Whoever builds a template adds it; a later one replaces an earlier.
/// </summary>
public sealed class Resources(RoutineRunner routines)
{
    private readonly OrderedDictionary<string, Template> _templates = [];

    public void Add(string path, Template template) => _templates[path] = template;

    public Template? Find(string path) => _templates.GetValueOrDefault(path);

    /// <summary>Answers on the next frame.</summary>
    public async Future<Template?> FindAsync(string path)
    {
        await routines.NextFrame();
        return Find(path);
    }

    /// <summary>The last path segment of every template in or below a folder, in the order they were added.</summary>
    public List<string> NamesIn(string folder)
    {
        var start = folder.Length == 0 || folder.EndsWith('/') ? folder : folder + "/";
        return
        [
            .. _templates
                .Keys.Where(path => path.StartsWith(start, StringComparison.Ordinal))
                .Select(path => path[(path.LastIndexOf('/') + 1)..]),
        ];
    }
}
