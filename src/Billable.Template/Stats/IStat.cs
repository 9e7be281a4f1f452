using R3;

namespace Billable.Templates.Stats;

/// <summary>A quantity of a character: its own value, that with equipment, and that with passing effects.</summary>
public interface IStat
{
    StatType Type { get; }

    float GetValue(EStatValueType valueType);

    /// <summary>The value with equipment.</summary>
    float GetBaseValue() => GetValue(EStatValueType.Equipped);

    float GetCurrentValue() => GetValue(EStatValueType.Modified);

    void AddModifier(StatModifier? modifier);

    void DeleteModifier(StatModifier modifier);

    void ClearModifiers();

    Observable<float> Where(Func<float, bool> predicate) => SubscribeOnValueChange().Where(predicate);

    /// <summary>The current value, now and at each change.</summary>
    Observable<float> SubscribeOnValueChange();

    Observable<float> OnValueDecreased() =>
        SubscribeOnValueChange().Pairwise().Where(step => step.Current < step.Previous).Select(step => step.Current);
}

/// <summary>A stat that can take a share of others.</summary>
public interface IStatLinkable
{
    void AddLinker(StatLinker? linker);

    void RemoveLinker(StatLinker? linker);

    void ClearLinkers();
}
