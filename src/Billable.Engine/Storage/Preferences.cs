using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;
using Billable.Engine.Diagnostics;

namespace Billable.Engine.Storage;

/// <summary>
/// Small values by key that survive a restart. Changes reach the disk by the end of the frame. Those that it refuses are
/// written with the next change, at the next <see cref="Save"/> or on quitting.
/// </summary>
public sealed partial class Preferences(DataFolder folder) : IFrameSystem, IDisposable
{
    private const string FileName = "preferences.json";
    private const string BackupName = "preferences.previous.json";

    private readonly OrderedDictionary<string, string> _values = Read(folder, FileName) ?? Read(folder, BackupName) ?? [];
    private bool _changed;
    private bool _wasRefused;

    FramePhase IFrameSystem.Phase => FramePhase.Layout;

    public bool Has(string key) => _values.ContainsKey(key);

    public string GetString(string key, string fallback = "") => _values.GetValueOrDefault(key) ?? fallback;

    public int GetInt(string key, int fallback = 0) => Parse(key, fallback);

    public float GetFloat(string key, float fallback = 0f) => Parse(key, fallback);

    public void SetString(string key, string value)
    {
        _changed |= _values.GetValueOrDefault(key) != value;
        _values[key] = value;
    }

    public void SetInt(string key, int value) => SetString(key, value.ToString(CultureInfo.InvariantCulture));

    public void SetFloat(string key, float value) => SetString(key, value.ToString(CultureInfo.InvariantCulture));

    public void Delete(string key) => _changed |= _values.Remove(key);

    /// <summary>Writes any change now, and what the disk has refused.</summary>
    public void Save()
    {
        if (!_changed && !_wasRefused)
            return;
        _changed = false;
        try
        {
            folder.Write(FileName, JsonSerializer.SerializeToUtf8Bytes(_values, Format.Default.Values), BackupName);
            _wasRefused = false;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            _wasRefused = true;
            Log.Error("The preferences could not be written.", error);
        }
    }

    void IFrameSystem.Step()
    {
        if (_changed)
            Save();
    }

    void IDisposable.Dispose() => Save();

    private static OrderedDictionary<string, string>? Read(DataFolder folder, string name)
    {
        try
        {
            return folder.Read(name) is { } bytes ? JsonSerializer.Deserialize(bytes, Format.Default.Values) : null;
        }
        catch (Exception error) when (error is JsonException or IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{name} could not be read.", error);
            return null;
        }
    }

    private T Parse<T>(string key, T fallback)
        where T : IParsable<T> =>
        T.TryParse(_values.GetValueOrDefault(key), CultureInfo.InvariantCulture, out var value) ? value : fallback;

    // Written by the compiler. The serialiser would otherwise spend 50 ms of every start on finding this out.
    [JsonSerializable(typeof(OrderedDictionary<string, string>), TypeInfoPropertyName = "Values")]
    private sealed partial class Format : JsonSerializerContext;
}
