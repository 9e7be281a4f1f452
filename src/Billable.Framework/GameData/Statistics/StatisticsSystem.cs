/*
 * Keeps the counters in memory in one StatisticsSaveModel, which reaches the persistence port only
 * on Save. Initialize replaces that model, so it has to come before any write that should last.
 * Each write ends in a Set method, which stores the value and then tells the listener, if there is
 * one.
 */
using Billable.Engine.Injection;

namespace Billable.Framework.GameData.Statistics;

/// <summary>The game's named counters. The three kinds are separate, and an id never written reads as 0.</summary>
public interface IStatisticsSystem
{
    void Initialize();

    void Dispose();

    int GetInt(string id);

    double GetDouble(string id);

    float GetFloat(string id);

    void SetInt(string id, int value);

    void SetDouble(string id, double value);

    void SetFloat(string id, float value);

    void AddInt(string id, int value);

    void AddDouble(string id, double value);

    void AddFloat(string id, float value);

    /// <summary>Hands a copy of every counter to the persistence port.</summary>
    void Save();
}

/// <inheritdoc/>
public sealed class StatisticsSystem : IStatisticsSystem
{
    [Inject]
    private readonly IStatisticsPersistentDataService _persistentDataService = null!;

    [Inject(Optional = true)]
    private readonly IStatisticsEventsListener? _eventsListener = null;

    private StatisticsSaveModel _values = new();

    /// <summary>
    /// Counts on a copy, so the object that the port returned stays as it was; with nothing stored,
    /// the counters start empty.
    /// </summary>
    public void Initialize() => _values = _persistentDataService.LoadStatisticsPersistenceData()?.Copy() ?? new();

    /// <summary>
    /// Drops the counters without saving them.
    /// </summary>
    public void Dispose() => _values = new StatisticsSaveModel();

    public int GetInt(string id) => _values.IntValues.GetValueOrDefault(id);

    public double GetDouble(string id) => _values.DoubleValues.GetValueOrDefault(id);

    public float GetFloat(string id) => _values.FloatValues.GetValueOrDefault(id);

    public void SetInt(string id, int value)
    {
        _values.IntValues[id] = value;
        // Comes after the store, so a listener that reads the counter back gets the new value.
        _eventsListener?.OnStatisticIntValueChanged(id, value);
    }

    public void SetDouble(string id, double value)
    {
        _values.DoubleValues[id] = value;
        _eventsListener?.OnStatisticDoubleValueChanged(id, value);
    }

    public void SetFloat(string id, float value)
    {
        _values.FloatValues[id] = value;
        _eventsListener?.OnStatisticFloatValueChanged(id, value);
    }

    /// <summary>
    /// On an id never written, adding 5 and then 3 stores and reports 5, then 8.
    /// </summary>
    public void AddInt(string id, int value) => SetInt(id, GetInt(id) + value);

    public void AddDouble(string id, double value) => SetDouble(id, GetDouble(id) + value);

    public void AddFloat(string id, float value) => SetFloat(id, GetFloat(id) + value);

    public void Save() => _persistentDataService.SaveStatisticsPersistentData(_values.Copy());
}
