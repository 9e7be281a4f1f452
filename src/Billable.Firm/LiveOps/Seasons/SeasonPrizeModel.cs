namespace Billable.Firm.LiveOps.Seasons;

/// <summary>One prize of a season's track.</summary>
public sealed class SeasonPrizeModel
{
    /// <summary>One of <see cref="ZodSeasonConstants"/>.</summary>
    public required string Type { get; init; }

    /// <summary>The points at which it can be claimed.</summary>
    public required double Goal { get; init; }

    /// <summary>A skill's id, or the path of a clue's dialog.</summary>
    public required string PrizeId { get; init; }

    public required int Amount { get; init; }

    public required bool IsPremium { get; init; }

    /// <summary>Its place in the whole track, by which the server knows it.</summary>
    public required int ListIndex { get; init; }
}
