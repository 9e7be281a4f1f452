namespace Billable.Firm.LiveOps.Seasons;

/// <summary>A switch for trying seasons out.</summary>
public sealed class SeasonSettings
{
    /// <summary>The next season starts whatever it waits for.</summary>
    public bool ForceSeasonStart { get; set; }
}
