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

    private double? Other { get; init; }

    /// <summary>Bounds it by multiples of what another build measured. Without such a run it stays as it is.</summary>
    public Figure Against(BenchRun? run, double atLeast = 0, double atMost = double.PositiveInfinity) =>
        run?.ValueOf(Name) is { } other ? this with { Other = other, AtLeast = other * atLeast, AtMost = other * atMost } : this;

    public override string ToString()
    {
        var own = $"{Name} {Round(Value)} {Unit}";
        return Other is { } other ? $"{own} ({Round(Value / other)} of the other build's {Round(other)})" : own;
    }

    private static string Round(double value) => value.ToString(value < 100 ? "0.##" : "0", CultureInfo.InvariantCulture);
}
