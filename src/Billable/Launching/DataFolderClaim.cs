using Billable.Engine.Storage;

namespace Billable.Launching;

/// <summary>Sole use of a data folder. The system lets go of it when the process ends, however it ends.</summary>
public sealed class DataFolderClaim : IDisposable
{
    private readonly FileStream _lock;

    private DataFolderClaim(DataFolder folder, FileStream heldLock) => (Folder, _lock) = (folder, heldLock);

    public DataFolder Folder { get; }

    /// <param name="refusal">Why not, as a clause for the player.</param>
    public static DataFolderClaim? TryTake(string directory, out string refusal)
    {
        var lockFile = Path.Combine(directory, "running.lock");
        try
        {
            refusal = "";
            var folder = new DataFolder(directory);
            return new DataFolderClaim(folder, new FileStream(lockFile, FileMode.OpenOrCreate, FileAccess.Write, FileShare.None));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or ArgumentException)
        {
            refusal = error is IOException && IsHeld(lockFile)
                ? $"another copy is already running on {directory}"
                : $"it cannot write to '{directory}' ({error.Message.TrimEnd('.')})";
            return null;
        }
    }

    public void Dispose() => _lock.Dispose();

    // A lock shuts readers out too, which a read-only disk does not.
    private static bool IsHeld(string lockFile)
    {
        try
        {
            File.OpenRead(lockFile).Dispose();
            return false;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return error is IOException && File.Exists(lockFile);
        }
    }
}
