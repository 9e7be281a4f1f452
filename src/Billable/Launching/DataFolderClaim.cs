using Billable.Engine.Storage;

namespace Billable.Launching;

/// <summary>Sole use of a data folder. The system lets go of it when the process ends, however it ends.</summary>
public sealed class DataFolderClaim : IDisposable
{
    private const int RoomNeeded = 1 << 20;

    private readonly FileStream _lock;

    private DataFolderClaim(DataFolder folder, FileStream heldLock)
    {
        Folder = folder;
        _lock = heldLock;
    }

    public DataFolder Folder { get; }

    /// <param name="refusal">Why not, as a clause for the player.</param>
    public static DataFolderClaim? TryTake(string directory, out string refusal)
    {
        var lockFile = Path.Combine(directory, "running.lock");
        FileStream? heldLock = null;
        try
        {
            refusal = "";
            var folder = new DataFolder(directory);
            heldLock = new FileStream(lockFile, FileMode.OpenOrCreate, FileAccess.Write, FileShare.None);
            ProveAccess(folder);
            ProveRoom(folder);
            return new DataFolderClaim(folder, heldLock);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or ArgumentException)
        {
            heldLock?.Dispose();
            var reason = error.Message.TrimEnd('.');
            refusal = error switch
            {
                IOException when IsHeld(lockFile) => $"another copy is already running on {directory}",
                UnauthorizedAccessException => $"{reason}. The game's files must all be yours to read and write",
                _ => $"it cannot write to '{directory}' ({reason})",
            };
            return null;
        }
    }

    public void Dispose() => _lock.Dispose();

    // A firm whose files only another user may open would pass for lost, and a new one would take its place.
    private static void ProveAccess(DataFolder folder)
    {
        Open("Save/LocalSave.json", FileAccess.Read);
        Open("preferences.json", FileAccess.Read);
        // Written in place, where a change to the others replaces the file.
        Open("server.db", FileAccess.ReadWrite);

        void Open(string name, FileAccess access)
        {
            try
            {
                File.Open(folder.PathOf(name), FileMode.Open, access, FileShare.ReadWrite).Dispose();
            }
            catch (Exception error) when (error is FileNotFoundException or DirectoryNotFoundException)
            {
                // It is missing. File.Exists would say so too of a file whose folder this user may not enter.
            }
        }
    }

    // On a full disk the login would fail, with a message that blames the server.
    private static void ProveRoom(DataFolder folder)
    {
        using var probe = File.Create(folder.PathOf("room.tmp"), bufferSize: 0, FileOptions.DeleteOnClose);
        probe.Write(new byte[RoomNeeded]);
    }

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
