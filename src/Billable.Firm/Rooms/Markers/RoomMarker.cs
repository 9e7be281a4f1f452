/*
 * Places a face of interface over a pivot in the world. A subclass's Build calls Wearing once,
 * which puts the face under an Overhead and keeps that for later; BindView then moves and scales
 * the marker for each use.
 */
using Billable.Engine.Tree;
using Billable.Firm.World.Visuals;
using Billable.Modules.Selection;

namespace Billable.Firm.Rooms.Markers;

/// <summary>A piece of interface that stands over a point of a room.</summary>
public abstract class RoomMarker : Component
{
    private readonly Signboard _sign = new();
    private Overhead? _overhead;

    public void BindView(Transform? pivot, float? scale = null)
    {
        // The scale is set even without a pivot, and a missing one counts as 1; the position then
        // stays as it was.
        _overhead?.SetScale(scale ?? 1);
        if (pivot is null)
            return;
        Transform.Position = pivot.Position;
        _sign.StandAt(pivot);
    }

    public void Show() => Node.Active = true;

    public void Hide() => Node.Active = false;

    public void SetVisible(bool visible) => Node.Active = visible;

    /// <summary>The marker's node, with <paramref name="face"/> shown over it.</summary>
    protected Node Wearing(Component face, float unitsPerMetre = Overhead.FullSizeUnitsPerMetre)
    {
        var node = new Node(GetType().Name);
        node.AddChild(Overhead.Of(face, unitsPerMetre: unitsPerMetre));
        face.Node.Add(_sign);
        _overhead = face.Node.Parent!.Require<Overhead>();
        return node.Add(this).Node;
    }
}
