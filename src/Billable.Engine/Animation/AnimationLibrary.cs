/*
 * Loads animator controllers from YAML on first request and keeps them by name. A request gathers
 * the file and its ancestors into a list, which the reader turns into one controller.
 */
using System.Collections.Concurrent;
using Billable.Engine.Content;

namespace Billable.Engine.Animation;

/// <summary>
/// The controllers under <c>content/animation/</c>, each read once and named by its path without the extension.
/// </summary>
public sealed class AnimationLibrary
{
    private const string Folder = "animation/";
    private const string Extension = ".yaml";

    private readonly ConcurrentDictionary<string, AnimatorController> _controllers = new();
    private readonly ContentFolder _content;

    private AnimationLibrary(ContentFolder content) => _content = content;

    public IEnumerable<string> Names => _content.List(Folder).Select(path => path[Folder.Length..^Extension.Length]);

    public static AnimationLibrary Of(ContentFolder content) => content.Shared(folder => new AnimationLibrary(folder));

    public bool Exists(string name) => _content.Exists(Folder + name + Extension);

    /// <summary>
    /// Threads that race for a new name may each read it, but all get the one that was stored. A
    /// read that throws stores nothing, so the next call tries again.
    /// </summary>
    public AnimatorController Get(string name) => _controllers.GetOrAdd(name, key => ControllerReader.Read(key, Lineage(key)));

    /// <summary>A file and those it extends, the oldest first.</summary>
    private List<ContentNode> Lineage(string name)
    {
        List<ContentNode> files = [_content.LoadTree(Folder + name + Extension)];
        while (files[0].Find("extends")?.Reference is { } parent)
        {
            var file = Exists(parent.Name)
                ? _content.LoadTree(Folder + parent.Name + Extension)
                : throw parent.Unknown("animator");
            if (files.Contains(file))
                throw parent.Origin.Error($"'{parent}' extends itself");
            // At the front, the parent is the next file asked what it extends: [c] grows to [b,
            // c], then [a, b, c].
            files.Insert(0, file);
        }

        return files;
    }
}
