/*
 * Holds waiting calls in two first-in, first-out queues, which the engine fills with calls that
 * need not go out at once and empties one call per step.
 */
namespace Billable.Framework.Server;

/// <summary>Urgent calls first; otherwise first come, first served.</summary>
public sealed class WebCallDefaultScheduler : IWebCallScheduler
{
    private readonly Queue<CallBase> _urgent = new();
    private readonly Queue<CallBase> _normal = new();

    public void AddRequest(CallBase call) =>
        (call.Priority == CallBase.ePriority.PRIORITY_NORMAL ? _normal : _urgent).Enqueue(call);

    /// <summary>
    /// The normal queue is tried only when the urgent one is empty; null means that both are.
    /// </summary>
    public CallBase? GetNextCallToProcess() => _urgent.TryDequeue(out var call) || _normal.TryDequeue(out call) ? call : null;

    public void Clear()
    {
        _urgent.Clear();
        _normal.Clear();
    }
}
