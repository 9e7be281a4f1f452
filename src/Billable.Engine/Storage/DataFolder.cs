namespace Billable.Engine.Storage;

/// <summary>The per-user folder for saves, preferences and logs.</summary>
public sealed class DataFolder
{
    private const UnixFileMode OwnerOnly = UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute;

    /// <summary>A new folder is private to its user, since it holds the login. On Windows the user's profile already is.</summary>
    public DataFolder(string root) =>
        Root = (
            OperatingSystem.IsWindows() ? Directory.CreateDirectory(root) : Directory.CreateDirectory(root, OwnerOnly)
        ).FullName;

    public string Root { get; }

    public string LogFolder => PathOf("logs");

    /// <summary>Where a program of this user keeps its data, unless it is told otherwise.</summary>
    public static string DefaultFor(string program) =>
        Path.Combine(
            Environment.GetFolderPath(
                Environment.SpecialFolder.LocalApplicationData,
                Environment.SpecialFolderOption.DoNotVerify
            ),
            program
        );

    /// <summary>The full path of a file in this folder. A name that leads outside it is refused.</summary>
    public string PathOf(string name) =>
        SafePath.Combine(Root, name) ?? throw new ArgumentException($"'{name}' is not inside the data folder.", nameof(name));

    public bool Exists(string name) => File.Exists(PathOf(name));

    public byte[]? Read(string name) => Exists(name) ? File.ReadAllBytes(PathOf(name)) : null;

    /// <summary>
    /// Replaces a file whole or not at all, keeping what it held as <paramref name="backupName"/> when one is given.
    /// </summary>
    public void Write(string name, ReadOnlySpan<byte> bytes, string? backupName = null)
    {
        var path = PathOf(name);
        var temporary = path + ".tmp";
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        try
        {
            using (var file = new FileStream(temporary, FileMode.Create, FileAccess.Write))
            {
                file.Write(bytes);
                file.Flush(flushToDisk: true);
            }

            if (backupName is not null && File.Exists(path))
                File.Replace(temporary, path, PathOf(backupName));
            else
                File.Move(temporary, path, overwrite: true);
        }
        catch
        {
            // Half a file would take the room that a smaller one still has on a full disk.
            File.Delete(temporary);
            throw;
        }
    }

    public void Delete(string name)
    {
        if (Exists(name))
            File.Delete(PathOf(name));
    }
}
