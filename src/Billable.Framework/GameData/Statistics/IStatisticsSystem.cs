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
