namespace Billable.Modules.Zones;

/// <summary>Translates a zone's level into the level of the visual that shows it, so that several levels can share one.</summary>
public sealed class ZoneLevelOverrideService
{
    private readonly SortedList<int, int> _levelOverrides = [];

    public void Add(int originalLevel, int finalLevel) => _levelOverrides[originalLevel] = finalLevel;

    public void Add(IReadOnlyDictionary<int, int> overrides)
    {
        foreach (var (originalLevel, finalLevel) in overrides)
            Add(originalLevel, finalLevel);
    }

    /// <summary>The first entry is level 1's visual.</summary>
    public void Add(int[] overrideLevels)
    {
        for (var i = 0; i < overrideLevels.Length; i++)
            Add(i + 1, overrideLevels[i]);
    }

    public void Remove(int originalLevel) => _levelOverrides.Remove(originalLevel);

    public void Clear() => _levelOverrides.Clear();

    /// <summary>A level without an override keeps the offset of the nearest one below it.</summary>
    public int FindFinalLevel(int originalLevel)
    {
        for (var i = _levelOverrides.Count - 1; i >= 0; i--)
        {
            var overridden = _levelOverrides.GetKeyAtIndex(i);
            if (overridden <= originalLevel)
                return originalLevel + _levelOverrides.GetValueAtIndex(i) - overridden;
        }

        return originalLevel;
    }
}
