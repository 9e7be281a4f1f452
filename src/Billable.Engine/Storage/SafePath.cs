namespace Billable.Engine.Storage;

/// <summary>Turns names that come from data into paths that cannot leave their folder.</summary>
public static class SafePath
{
    /// <summary>
    /// The full path of <paramref name="name"/> under <paramref name="folder"/>, or null when it leads elsewhere.
    /// </summary>
    public static string? Combine(string folder, string name)
    {
        if (name.Length == 0 || name.Contains('\0') || name.Contains('\\') || Path.IsPathRooted(name))
            return null;
        var root = Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder)) + Path.DirectorySeparatorChar;
        var path = Path.GetFullPath(name, root);
        return path.StartsWith(root, StringComparison.Ordinal) ? path : null;
    }
}
