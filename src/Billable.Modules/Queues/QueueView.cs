using System.Numerics;
using Billable.Engine.Tree;

namespace Billable.Modules.Queues;

/// <summary>Where a queue's places and its entry are in the world.</summary>
public interface IQueueView : IDisposable
{
    int Capacity { get; }

    void Initialize();

    Vector3 GetQueueWorldPosition(int slotIndex);

    Quaternion GetQueueWorldRotation(int slotIndex);

    Vector3 GetEntryWorldPoint();

    Quaternion GetEntryWorldRotation();
}

/// <summary>A queue laid out as child nodes: the places from the head back, and last of all the entry.</summary>
public sealed class QueueView : Component, IQueueView
{
    private const float PointSpacing = 0.5f;

    private readonly List<Transform> _points = [];
    private Transform? _entryPoint;

    public int Capacity => _points.Count;

    private Transform Entry => _entryPoint ?? Transform;

    public void Initialize()
    {
        _points.Clear();
        _entryPoint = null;
        foreach (var child in Node.Children)
        {
            if (_entryPoint is not null)
            {
                _points.Add(_entryPoint);
                _entryPoint.Node.Name = $"{_points.Count:00}";
            }

            _entryPoint = child.Transform;
            child.Name = "Entry";
        }
    }

    public void Dispose() { }

    public Vector3 GetQueueWorldPosition(int slotIndex) => PointAt(slotIndex)?.Position ?? QueueConstants.INVALID_QUEUE_POSITION;

    public Quaternion GetQueueWorldRotation(int slotIndex) =>
        PointAt(slotIndex)?.Rotation ?? QueueConstants.INVALID_QUEUE_ROTATION;

    public Vector3 GetEntryWorldPoint() => Entry.Position;

    public Quaternion GetEntryWorldRotation() => Entry.Rotation;

    /// <summary>Makes the entry the last place, and puts a new entry a step further along the line.</summary>
    public void AddPoint()
    {
        var added = Node.AddChild("New Queue Point");
        Initialize();
        added.Transform.Position = _points switch
        {
            [] => Transform.Position,
            [.., var before, var last] when last.Position != before.Position => last.Position
                + (Vector3.Normalize(last.Position - before.Position) * PointSpacing),
            _ => Transform.Position + (Vector3.UnitZ * PointSpacing),
        };
    }

    /// <summary>Removes the entry; the last place takes over.</summary>
    public void RemovePoint()
    {
        if (Node.Children is [.., var entry])
        {
            // Moved out first: a destroyed node stays in the tree until the frame ends.
            entry.SetParent(null);
            entry.Destroy();
        }

        Initialize();
    }

    // Places past the last point share it.
    private Transform? PointAt(int slotIndex) => _points.Count == 0 ? null : _points[Math.Clamp(slotIndex, 0, _points.Count - 1)];
}
