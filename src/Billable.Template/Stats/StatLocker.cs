/*
 * Checks each modifier as it is added and passes the rest of the work to the wrapped stat.
 * BoundCrossedBy projects the current value and names the bound that would be passed, if any. A
 * replacement is then added in place of the modifier and remembered under it, so that callers can
 * delete by the modifier they know.
 */
using R3;

namespace Billable.Templates.Stats;

/// <summary>
/// Wraps a stat. An adding or multiplying modifier that would carry it past a bound is replaced by one that brings it
/// exactly there; other kinds pass unchecked.
/// </summary>
public abstract class StatLocker(IStat statBase, float minValue, bool isCappedByBase) : IStat
{
    /// <summary>
    /// A list for each modifier, because the same one may be added several times and be replaced by
    /// a different amount each time.
    /// </summary>
    private readonly Dictionary<StatModifier, List<StatModifier>> _replacements = [];

    public StatType Type => statBase.Type;

    public float GetValue(EStatValueType valueType) => statBase.GetValue(valueType);

    public void AddModifier(StatModifier? modifier)
    {
        if (modifier is null || BoundCrossedBy(modifier) is not { } bound)
        {
            statBase.AddModifier(modifier);
            return;
        }

        // At 30 with a minimum of 0, a modifier of -50 becomes one of -30. It goes to the top
        // layer because the distance is measured there.
        var replacement = new AddStatModifier(
            modifier.Type,
            modifier.ID,
            bound - statBase.GetCurrentValue(),
            modifier.IsPermanent,
            EStatValueType.Modified
        );
        _replacements.TryAdd(modifier, []);
        _replacements[modifier].Add(replacement);
        statBase.AddModifier(replacement);
    }

    public void DeleteModifier(StatModifier modifier)
    {
        // Takes back every replacement made for this modifier at once.
        if (_replacements.Remove(modifier, out var replacements))
            replacements.ForEach(statBase.DeleteModifier);
        else
            statBase.DeleteModifier(modifier);
    }

    public void ClearModifiers() => statBase.ClearModifiers();

    public Observable<float> SubscribeOnValueChange() => statBase.SubscribeOnValueChange();

    private float? BoundCrossedBy(StatModifier modifier)
    {
        var current = statBase.GetCurrentValue();
        float? projected = modifier switch
        {
            AddStatModifier => current + modifier.Value,
            MultiplyStatModifier => current + (current * modifier.Value),
            _ => null,
        };
        // A null projection fails both comparisons, so unchecked kinds give null.
        return isCappedByBase && projected > statBase.GetBaseValue() ? statBase.GetBaseValue()
            : projected < minValue ? minValue
            : null;
    }
}
