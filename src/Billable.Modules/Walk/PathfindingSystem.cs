/*
 * Wraps the pathfinder so that callers can request a floor scan and tell from a number when one
 * has completed. The count rises in the Scanned handler, not where a scan is requested.
 */
using Billable.Engine.Diagnostics;
using Billable.Engine.Paths;

namespace Billable.Modules.Walk;

/// <summary>Has the walkable floor scanned again, and counts the scans.</summary>
public interface IPathfindingSystem
{
    /// <summary>The scans completed since <see cref="Initialize"/>.</summary>
    int GridVersion { get; }

    void Initialize();

    void Dispose();

    void Rebuild();
}

/// <inheritdoc cref="IPathfindingSystem"/>
public sealed class PathfindingSystem(Pathfinder pathfinder) : IPathfindingSystem
{
    public int GridVersion { get; private set; }

    public void Initialize()
    {
        GridVersion = 0;
        // Removing the handler first keeps a repeated Initialize from counting each scan twice.
        // Subscribing comes before Scan so that a scan finishing within the call is still counted.
        pathfinder.Scanned -= OnScanned;
        pathfinder.Scanned += OnScanned;
        pathfinder.Scan();
    }

    public void Dispose() => pathfinder.Scanned -= OnScanned;

    public void Rebuild()
    {
        Log.Info("Rebuilding...");
        pathfinder.Scan();
    }

    private void OnScanned()
    {
        Log.Info("Rebuild complete!");
        GridVersion++;
    }
}
