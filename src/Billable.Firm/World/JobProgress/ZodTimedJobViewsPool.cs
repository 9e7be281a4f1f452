/*
 * Hands out job dials from one pool built from the dial template and the parent node, passing each
 * spawn and despawn straight on to it.
 */
using System.Diagnostics.CodeAnalysis;
using Billable.Engine.Tree;
using Billable.Framework.Core.Pools;
using Billable.Modules.TimedJobs;

namespace Billable.Firm.World.JobProgress;

/// <summary>Keeps the job dials under one node of the game scene.</summary>
[SuppressMessage("Design", "CA1001", Justification = "What it owns are nodes, which are destroyed with their parent.")]
public sealed class ZodTimedJobViewsPool(Node parent) : ITimedJobViewsPool
{
    private const int InitialSize = 10;

    private readonly InternalPool<ZodTimedJobView> _pool = new(ZodTimedJobView.Template, parent, InitialSize);

    public ITimedJobView Spawn() => _pool.Spawn();

    /// <summary>
    /// A view of another type reaches the pool as null.
    /// </summary>
    public void Despawn(ITimedJobView? view) => _pool.Despawn(view as ZodTimedJobView);
}
