namespace Billable.Engine.Timing;

/// <summary>The game's one source of chance. The same seed gives the same draws.</summary>
public sealed class Dice(int seed)
{
    private readonly Random _random = new(seed);

    /// <summary>Uniform from 0 up to 1.</summary>
    public float Value() => _random.NextSingle();

    /// <summary>
    /// From <paramref name="min"/> up to but not including <paramref name="max"/>; the minimum when the range is empty.
    /// </summary>
    public int Range(int min, int max) => max <= min ? min : _random.Next(min, max);

    public float Range(float min, float max) => min + ((max - min) * Value());

    public double Range(double min, double max) => min + ((max - min) * _random.NextDouble());

    public bool Chance(double probability) => probability > 0 && probability >= Value();

    public T Pick<T>(IReadOnlyList<T> items) => items[Range(0, items.Count)];

    public void Shuffle<T>(IList<T> items)
    {
        for (var i = items.Count - 1; i > 0; i--)
        {
            var other = Range(0, i + 1);
            (items[i], items[other]) = (items[other], items[i]);
        }
    }
}
