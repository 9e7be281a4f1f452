namespace Billable.Templates.Stats;

/// <summary>Keeps a stat from falling below a minimum.</summary>
public sealed class MinStatLockerDecorator(IStat statToDecorate, float minValue)
    : StatLocker(statToDecorate, minValue, isCappedByBase: false);

/// <summary>Keeps a stat from rising above its base value.</summary>
public sealed class MaxStatLockerDecorator(IStat statToDecorate)
    : StatLocker(statToDecorate, float.NegativeInfinity, isCappedByBase: true);

/// <summary>Keeps a stat between 0 and its base value.</summary>
public sealed class MaxAndMinStatLockerDecorator(IStat statToDecorate) : StatLocker(statToDecorate, 0, isCappedByBase: true);
