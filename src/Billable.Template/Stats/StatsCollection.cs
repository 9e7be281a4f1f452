/*
 * Keeps one stat per type and sends each modifier to the stat that its own type names. GetStat
 * never gives null for a missing type but a shared stat that ignores changes, so the methods here
 * call it without checking.
 */
using System.Collections;

namespace Billable.Templates.Stats;

/// <summary>A character's stats by type. A modifier for a stat that is not here is ignored.</summary>
public sealed class StatsCollection(params IEnumerable<IStat> stats) : IEnumerable<IStat>
{
    /// <summary>
    /// Two stats of one type make the constructor throw, whereas AddStat replaces the earlier one.
    /// </summary>
    private readonly OrderedDictionary<StatType, IStat> _stats = new(stats.Select(stat => KeyValuePair.Create(stat.Type, stat)));

    public void AddStat(IStat stat) => _stats[stat.Type] = stat;

    public void AddStats(IEnumerable<IStat> added)
    {
        foreach (var stat in added)
            AddStat(stat);
    }

    public IStat GetStat(StatType statType) => _stats.GetValueOrDefault(statType, Stat.NullStat);

    public bool HasStat(StatType statType) => _stats.ContainsKey(statType);

    public void AddModifier(StatModifier modifier) => GetStat(modifier.Type).AddModifier(modifier);

    /// <summary>
    /// Needs the same instance that was added, because modifiers are compared by reference.
    /// </summary>
    public void RemoveModifier(StatModifier modifier) => GetStat(modifier.Type).DeleteModifier(modifier);

    public void AddModifierList(IEnumerable<StatModifier> modifiers)
    {
        foreach (var modifier in modifiers)
            AddModifier(modifier);
    }

    public void RemoveModifierList(IEnumerable<StatModifier> modifiers)
    {
        foreach (var modifier in modifiers)
            RemoveModifier(modifier);
    }

    /// <summary>
    /// Reaches only the named stat; linkers and the other stats keep theirs.
    /// </summary>
    public void ClearModifiersOfStat(StatType type) => GetStat(type).ClearModifiers();

    public void Clear() => _stats.Clear();

    public IEnumerator<IStat> GetEnumerator() => _stats.Values.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
