namespace Billable.Templates.Stats;

/// <summary>A change to one layer of a stat. Shares are of the layer below, so those of one layer do not compound.</summary>
public abstract class StatModifier(StatType type, string id, float value, bool permanent, EStatValueType valueType)
{
    public static StatModifier NullModifier { get; } = new NullModifier();

    public StatType Type => type;

    public string ID => id;

    public float Value => value;

    public bool IsPermanent => permanent;

    public EStatValueType ValueType => valueType;

    public EStatValueType PreviousValueType => valueType == EStatValueType.Character ? valueType : valueType - 1;

    public virtual void ApplyTo(Stat stat) => stat.Shift(valueType, AmountFor(stat));

    public virtual void UnApplyFrom(Stat stat) => stat.Shift(valueType, -AmountFor(stat));

    protected abstract float AmountFor(Stat stat);
}

/// <summary>Adds a fixed amount.</summary>
public sealed class AddStatModifier(StatType type, string id, float value, bool permanent, EStatValueType valueType)
    : StatModifier(type, id, value, permanent, valueType)
{
    protected override float AmountFor(Stat stat) => Value;
}

/// <summary>Adds a fraction of the layer below.</summary>
public sealed class MultiplyStatModifier(StatType type, string id, float value, bool permanent, EStatValueType valueType)
    : StatModifier(type, id, value, permanent, valueType)
{
    protected override float AmountFor(Stat stat) => stat.GetValue(PreviousValueType) * Value;
}

/// <summary>Adds a percentage of the layer below.</summary>
public class PercentageStatModifier(StatType type, string id, float value, bool permanent, EStatValueType valueType)
    : StatModifier(type, id, value, permanent, valueType)
{
    protected override float AmountFor(Stat stat) => stat.GetValue(PreviousValueType) * (Value / 100);
}

/// <summary>Adds a percentage rounded to a whole number, and takes back what it last added.</summary>
public sealed class RoundedPercentageStatModifier(StatType type, string id, float value, bool permanent, EStatValueType valueType)
    : PercentageStatModifier(type, id, value, permanent, valueType)
{
    private float _appliedValue;

    public override void UnApplyFrom(Stat stat) => stat.Shift(ValueType, -_appliedValue);

    protected override float AmountFor(Stat stat) => _appliedValue = MathF.Round(base.AmountFor(stat));
}

/// <summary>Changes nothing.</summary>
public sealed class NullModifier() : StatModifier(StatType.NONE, "null modifier", 0, false, EStatValueType.Modified)
{
    protected override float AmountFor(Stat stat) => 0;
}
