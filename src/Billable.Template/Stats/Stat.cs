/*
 * Keeps one value per layer and rebuilds the upper layers whenever a lower one changes. Each
 * change first alters its own layer, then RecalculateAbove copies every higher layer from the one
 * below and applies that layer's modifiers and linkers again. The top layer is then published to
 * subscribers. Modifiers and linkers write through Shift, which neither rebuilds nor publishes, so
 * whoever calls them must do that afterwards.
 */
using System.Diagnostics.CodeAnalysis;
using Billable.Engine.Diagnostics;
using Billable.Templates.Collections;
using R3;
using static Billable.Templates.Stats.EStatValueType;

namespace Billable.Templates.Stats;

/// <summary>
/// A stat in three layers. Stored modifiers and linkers are applied again whenever their layer is worked out from the one
/// below; a permanent modifier lasts only until then. Nothing lies below the character's layer, so changes to it stay.
/// </summary>
[SuppressMessage("Design", "CA1001", Justification = "The property holds only its subscribers, who end their own subscriptions.")]
public sealed class Stat(StatType type, float baseValue) : IStat, IStatLinkable
{
    /// <summary>
    /// Indexed by EStatValueType, so the order of that enum is the order of the layers.
    /// </summary>
    private readonly float[] _values = [baseValue, baseValue, baseValue];
    private readonly List<StatModifier> _modifiers = [];
    private readonly List<StatLinker> _linkers = [];
    private readonly ReactiveProperty<float> _current = new(baseValue);

    public static IStat NullStat { get; } = new NullStat();

    public StatType Type => type;

    public float GetValue(EStatValueType valueType) => _values.At((int)valueType, 0);

    public void SetValue(EStatValueType valueType, float value)
    {
        // A value set on an upper layer lasts until a layer below it changes, because the rebuild
        // overwrites it.
        _values[(int)valueType] = value;
        RecalculateAbove(valueType);
    }

    public void AddValue(EStatValueType valueType, float value) => SetValue(valueType, GetValue(valueType) + value);

    public void SubstractValue(EStatValueType valueType, float value) => AddValue(valueType, -value);

    public void SetModifiedValue(float value) => SetValue(Modified, value);

    public void AddToModifiedValue(float value) => AddValue(Modified, value);

    public void SubstractFromModifiedValue(float value) => AddValue(Modified, -value);

    public void AddModifier(StatModifier? modifier)
    {
        if (modifier is null)
        {
            Log.Error("#Stats# Received modifier is null");
            return;
        }

        // The rebuild starts above the modifier's layer, so its own layer has to be changed here.
        modifier.ApplyTo(this);
        // Character modifiers are not stored, since that layer is never rebuilt. DeleteModifier
        // therefore finds neither these nor permanent ones, and leaves their effect in place.
        if (modifier is { IsPermanent: false, ValueType: not Character })
            _modifiers.Add(modifier);
        RecalculateAbove(modifier.ValueType);
    }

    public void DeleteModifier(StatModifier modifier)
    {
        if (!_modifiers.Remove(modifier))
            return;
        modifier.UnApplyFrom(this);
        RecalculateAbove(modifier.ValueType);
    }

    public void ClearModifiers()
    {
        _modifiers.Clear();
        // Starting from the bottom rebuilds both upper layers, which also drops what permanent
        // modifiers added there. Linkers are applied again.
        RecalculateAbove(Character);
    }

    /// <summary>The layer keeps what they added until it is next worked out.</summary>
    public void ClearModifiers(EStatValueType valueType)
    {
        _modifiers.RemoveAll(modifier => modifier.ValueType == valueType);
        RecalculateAbove(valueType);
    }

    public void AddLinker(StatLinker? linker)
    {
        if (linker is null)
        {
            Log.Error("#Stat# Trying to add a null linker");
            return;
        }

        _linkers.Add(linker);
        linker.ApplyTo(this);
        RecalculateAbove(linker.ValueType);
    }

    public void RemoveLinker(StatLinker? linker)
    {
        if (linker is null)
        {
            Log.Error("#Stat# Trying to remove a null linker");
        }
        else if (_linkers.Remove(linker))
        {
            linker.UnApplyFrom(this);
            RecalculateAbove(linker.ValueType);
        }
    }

    /// <summary>
    /// Works on a copy, because RemoveLinker changes the list during the loop.
    /// </summary>
    public void ClearLinkers() => _linkers.ToList().ForEach(RemoveLinker);

    public Observable<float> SubscribeOnValueChange() => _current;

    /// <summary>Changes one layer, without working out the others or telling anyone.</summary>
    internal void Shift(EStatValueType layer, float amount) => _values[(int)layer] += amount;

    // Observers hear only the final value.
    private void RecalculateAbove(EStatValueType changed)
    {
        // Must go upwards, as each layer starts from the finished one below. For a change to the
        // top layer the loop does not run and the value is only published.
        for (var layer = changed + 1; layer <= Modified; layer++)
        {
            // With 100 at the bottom, an equipment modifier of +20 gives 120, and two top
            // modifiers of *0.5 add 60 each, for 240.
            _values[(int)layer] = GetValue(layer - 1);
            foreach (var modifier in _modifiers.Where(modifier => modifier.ValueType == layer))
                modifier.ApplyTo(this);
            // Reads the linked stat as it is now, so its changes arrive here only at the next
            // rebuild.
            foreach (var linker in _linkers.Where(linker => linker.ValueType == layer))
                linker.ApplyTo(this);
        }

        _current.Value = GetValue(Modified);
    }
}
