using R3;

namespace Billable.Templates.Stats;

/// <summary>Stands in for a stat that is missing: always 0, and deaf to modifiers.</summary>
public sealed class NullStat : IStat
{
    public StatType Type => StatType.NONE;

    public float GetValue(EStatValueType valueType) => 0;

    public void AddModifier(StatModifier? modifier) { }

    public void DeleteModifier(StatModifier modifier) { }

    public void ClearModifiers() { }

    public Observable<float> SubscribeOnValueChange() => Observable.Empty<float>();
}
