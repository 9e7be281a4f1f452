/*
 * Keeps walks by their pair of end names, without their timing, and hands them back as untimed
 * segments that must be timed before they move anyone. Save and Load carry the whole store through
 * the preferences as JSON.
 */
using System.Numerics;
using Billable.Engine.Storage;
using Newtonsoft.Json;

namespace Billable.Modules.Walk;

/// <summary>Walks between named points, so that each is searched for only once.</summary>
public sealed class UnitWalkCache
{
    private const string PreferencesKey = "cache";

    private Dictionary<string, Leg[]> _cache = [];

    public UnitWalkSegment[]? Get(string from, string to) =>
        _cache.TryGetValue(Key(from, to), out var legs)
            ? Array.ConvertAll(legs, leg => new UnitWalkSegment(leg.Start, leg.End, leg.Pivot))
            : null;

    /// <summary>The first walk between two names stays.</summary>
    public void Add(string from, string to, UnitWalkModel model) =>
        _cache.TryAdd(
            Key(from, to),
            [.. model.Segments.Select(segment => new Leg(segment.Start, segment.End, segment.CurvePivotPoint))]
        );

    public void Save(Preferences preferences) => preferences.SetString(PreferencesKey, JsonConvert.SerializeObject(_cache));

    /// <summary>
    /// Replaces whatever is in memory rather than merging; a JSON null becomes an empty store.
    /// </summary>
    public void Load(Preferences preferences) =>
        _cache = JsonConvert.DeserializeObject<Dictionary<string, Leg[]>>(preferences.GetString(PreferencesKey, "{}")) ?? [];

    /// <summary>
    /// Direction matters: A to B is "A-B", so the way back is a separate entry.
    /// </summary>
    private static string Key(string from, string to) => $"{from}-{to}";

    private sealed record Leg(Vector3 Start, Vector3 End, Vector3? Pivot);
}
