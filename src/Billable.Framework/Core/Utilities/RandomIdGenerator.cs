using Billable.Engine.Timing;

namespace Billable.Framework.Core.Utilities;

/// <summary>Makes ids for things created on the client. The game does not use it.</summary>
public sealed class RandomIdGenerator(Clock clock, Dice dice)
{
    public string GenerateNewId() => $"ID{clock.UtcNow.ToTimestamp()}-{dice.Range(100_000, int.MaxValue)}";
}
