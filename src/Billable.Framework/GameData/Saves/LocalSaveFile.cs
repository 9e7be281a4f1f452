using System.Security.Cryptography;
using System.Text;
using Billable.Engine.Diagnostics;
using Billable.Engine.Routines;
using Billable.Engine.Storage;
using Billable.Framework.Server;

namespace Billable.Framework.GameData.Saves;

/// <summary>
/// The save on disk. Each write keeps the one before it, which is read when the latest cannot be. It belongs in the root
/// container, since travel and restarts read the save again and must not lose one that the disk has refused.
/// </summary>
public sealed class LocalSaveFile(DataFolder folder, SaveSettings settings, ITimeProvider clock, RoutineRunner routines)
    : IDisposable
{
    private const double SecondsBetweenAttempts = 10;

    private readonly string _name = settings.LocalSaveFilePath.TrimStart('/');

    private readonly ISaveDataEncoder _encoder = GetEncoder(settings);

    /// <summary>The latest save, for as long as the disk refuses it.</summary>
    private string? _unwritten;

    private Routine? _nextAttempt;

    private string PreviousName => $"{_name}.previous";

    public bool Write(string text)
    {
        _nextAttempt?.Stop();
        try
        {
            folder.Write(_name, _encoder.EncodeData(text), PreviousName);
            _unwritten = null;
            Log.Info($"#Save# Saved save data to local file {folder.PathOf(_name)}");
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error(
                $"Failed to save game to local file {folder.PathOf(_name)} with error "
                    + $"#Save# Exception thrown while trying to save. Exception Message: {error.Message}",
                error
            );
            _unwritten = text;

            // The next save may be far off: the welcome menu and a failed login hold up play.
            _nextAttempt = routines.After(SecondsBetweenAttempts, WriteUnwritten);
            return false;
        }
    }

    /// <summary>Whether this release must leave the save alone. The latest file that says its version decides.</summary>
    public bool IsFromNewerRelease()
    {
        string[] names = [_name, PreviousName];
        return names.Select(ReadVersion).FirstOrDefault(version => version is not null) > settings.NewestVersion;
    }

    /// <summary>Keeps the latest file, which a save that did not come from it is about to replace.</summary>
    public void SetAside()
    {
        if (folder.Exists(_name))
            SetAside(_name, "replaced");
    }

    /// <param name="parse">Gives null for a text that is no save.</param>
    public T? Read<T>(Func<string, T?> parse)
        where T : class => (_unwritten is null ? null : parse(_unwritten)) ?? Read(_name, parse) ?? Read(PreviousName, parse);

    // On the splash no firm is open that could save again, so this is the last chance.
    void IDisposable.Dispose() => WriteUnwritten();

    private static ISaveDataEncoder GetEncoder(SaveSettings settings) =>
        settings.EncodeType == eSaveEncodeType.AESEncryption
            ? new AESDataEncoder(settings.EncodeKey, settings.Salt.Span)
            : new PlainDataEncoder();

    private void WriteUnwritten()
    {
        if (_unwritten is not null)
            Write(_unwritten);
    }

    private T? Read<T>(string name, Func<string, T?> parse)
        where T : class
    {
        if (!folder.Exists(name))
            return null;
        var path = folder.PathOf(name);
        try
        {
            if (parse(Decode(File.ReadAllBytes(path))) is { } model)
            {
                Log.Info($"#Save# Loaded save data from local file {path}");
                return model;
            }
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"#Save# Exception thrown while trying to load. Exception Message: {error.Message}", error);
        }

        SetAside(name, "unreadable");
        return null;
    }

    private int? ReadVersion(string name)
    {
        try
        {
            return folder.Read(name) is { } bytes ? SaveVersion.Of(Decode(bytes)) : null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // The load comes upon it too, and deals with it.
            return null;
        }
    }

    // Moved rather than copied: left in place, the next write would push it over the good previous save.
    private void SetAside(string name, string why)
    {
        var path = folder.PathOf(name);
        Log.Guard(() => File.Move(path, $"{path}.{why}-{clock.Time}", overwrite: true));
    }

    private string Decode(byte[] bytes)
    {
        try
        {
            return _encoder.DecodeData(bytes);
        }
        catch (CryptographicException)
        {
            return Encoding.UTF8.GetString(bytes);
        }
    }
}
