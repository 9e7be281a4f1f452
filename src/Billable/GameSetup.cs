using Billable.Engine.Content;
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Engine.Storage;
using Billable.Engine.Timing;

namespace Billable;

/// <summary>What differs between the game in a window, in the Workbench and in a test.</summary>
public sealed record GameSetup
{
    public required DataFolder Data { get; init; }

    public required ILogSink Log { get; init; }

    public required IWallClock WallClock { get; init; }

    public required int Seed { get; init; }

    public ContentFolder Content { get; init; } = ContentFolder.Shipped;

    /// <summary>The game server to use. With none, the game runs a local one.</summary>
    public Uri? Server { get; init; }

    /// <summary>What calls are signed with, when the server does not use the default.</summary>
    public string? SigningValue { get; init; }

    /// <summary>Stands in for a platform account. With none, the player stays signed out.</summary>
    public string LocalProfileId { get; init; } = "";

    /// <summary>Frames come faster than real time, so replies must not depend on how long real work takes.</summary>
    public bool IsSimulated { get; init; }

    /// <summary>Tools and tests switch them off, to have the screen to themselves.</summary>
    public bool HasTutorials { get; init; } = true;

    public bool IsDevelopmentBuild { get; init; }

    public string SystemLanguage { get; init; } = "en";

    /// <summary>Run after the game's own installers, so their bindings replace the game's.</summary>
    public IReadOnlyList<IInstaller> Overrides { get; init; } = [];
}
