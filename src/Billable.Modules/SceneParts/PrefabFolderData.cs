/*
 * Derives the shared prefix and the suffixes from the names in a folder, anew on each folder
 * change or refresh.
 */
using Billable.Engine.Tree;

namespace Billable.Modules.SceneParts;

/// <summary>A resource folder's pieces, split into the prefix they share and the suffix of each.</summary>
public sealed class PrefabFolderData(Resources resources)
{
    public string FolderPath { get; private set; } = "";

    public string PrefabsPrefix { get; private set; } = "";

    public string[] PrefabNames { get; private set; } = [];

    public void OnFolderChanged(string folderPath)
    {
        FolderPath = folderPath;
        var names = resources.NamesIn(folderPath);
        PrefabsPrefix = names switch
        {
            [] => "",
            [var only] => UpToLastUnderscore(only),
            _ => CommonStart(names),
        };
        // Replace throws on an empty search string, so without a prefix the names are kept whole.
        PrefabNames = [.. names.Select(name => PrefabsPrefix.Length == 0 ? name : name.Replace(PrefabsPrefix, ""))];
    }

    public void Refresh() => OnFolderChanged(FolderPath);

    /// <summary>
    /// "rock_big_01" gives "rock_big_"; without an underscore the index is -1 and the result is
    /// empty.
    /// </summary>
    internal static string UpToLastUnderscore(string name) => name[..(name.LastIndexOf('_') + 1)];

    private static string CommonStart(List<string> names)
    {
        // Narrows the start name by name: "rock_01" and "rock_02" share "rock_0", which is then
        // cut to "rock_".
        var common = names.Aggregate((start, name) => start[..start.AsSpan().CommonPrefixLength(name)]);
        // The leading zero of "01", "02" belongs to the suffixes.
        return common.EndsWith('0') ? common[..^1] : common;
    }
}
