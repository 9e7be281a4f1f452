using Billable.Engine.Content;
using Billable.Engine.Storage;
using Billable.Engine.Timing;

namespace Billable.LocalServer;

/// <summary>Everything a <see cref="GameServer"/> takes from the outside world.</summary>
public sealed record ServerOptions
{
    public const string DefaultSigningValue = "billable-hours-local";

    public required ContentFolder Content { get; init; }

    public required DataFolder Data { get; init; }

    public required IWallClock Clock { get; init; }

    /// <summary>Seeds the draws of the game's rules. Ids and sessions never come from it.</summary>
    public required int Seed { get; init; }

    public string SigningValue { get; init; } = DefaultSigningValue;

    /// <summary>
    /// The server belongs to one player's game, whose save must open whatever became of the database: a damaged one is
    /// set aside, and an account that it does not know is made again under the id that logs in.
    /// </summary>
    public bool IsEmbedded { get; init; }

    /// <summary>Whether each change waits for the disk. Simulated runs turn it off.</summary>
    public bool IsDurable { get; init; } = true;
}
