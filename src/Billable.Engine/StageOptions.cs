using Billable.Engine.Content;
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Engine.Storage;
using Billable.Engine.Timing;

namespace Billable.Engine;

/// <summary>Everything a <see cref="Stage"/> takes from the outside world.</summary>
public sealed record StageOptions
{
    public required ContentFolder Content { get; init; }

    public required DataFolder Data { get; init; }

    public required ILogSink Log { get; init; }

    public required IWallClock WallClock { get; init; }

    public required int Seed { get; init; }

    public ApplicationInfo Application { get; init; } = new();

    /// <summary>Run after the engine's own installer, so their bindings replace its defaults.</summary>
    public IReadOnlyList<IInstaller> Installers { get; init; } = [];
}
