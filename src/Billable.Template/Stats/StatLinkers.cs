namespace Billable.Templates.Stats;

/// <summary>Adds to a layer of one stat an amount taken from that layer of another. It is not told when the other changes.</summary>
public abstract class StatLinker(IStat stat, EStatValueType valueType)
{
    public IStat Stat => stat;

    public EStatValueType ValueType => valueType;

    public abstract int Value { get; }

    public virtual void ApplyTo(Stat statToApply) => statToApply.Shift(valueType, Value);

    public virtual void UnApplyFrom(Stat statToApply) => statToApply.Shift(valueType, -Value);
}

/// <summary>Adds a share of the linked stat, cut to a whole number.</summary>
public sealed class RatioBasedLinker(IStat stat, float ratio, EStatValueType valueType) : StatLinker(stat, valueType)
{
    public override int Value => (int)(Stat.GetValue(ValueType) * ratio);
}
