using System.Globalization;

namespace Workbench.Benchmarks;

/// <summary>One measurement, with the bound that it is meant to keep, if any.</summary>
internal sealed record Figure(string Name, double Value, string Unit)
{
    public double AtMost { get; init; } = double.PositiveInfinity;

    public double AtLeast { get; init; }

    public string? Miss =>
        Value > AtMost ? $"{Name} is over {Round(AtMost)}."
        : Value < AtLeast ? $"{Name} is under {Round(AtLeast)}."
        : null;

    public override string ToString() => $"{Name} {Round(Value)} {Unit}";

    private static string Round(double value) => value.ToString(value < 100 ? "0.##" : "0", CultureInfo.InvariantCulture);
}
