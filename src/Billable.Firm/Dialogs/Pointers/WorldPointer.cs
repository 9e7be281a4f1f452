/*
 * Places the hand at a point in the world and times what follows with one sequence. Showing and
 * hiding each set the hand's state at once, then let ResetSequence replace whatever was pending
 * with a fresh one-second wait.
 */
using System.Numerics;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;

namespace Billable.Firm.Dialogs.Pointers;

/// <inheritdoc cref="IWorldPointerService"/>
public sealed class WorldPointer(PointingHand hand) : Component, IWorldPointerService
{
    private const float Seconds = 1;

    private Sequence? _sequence;

    public static WorldPointer Build()
    {
        var node = new Node(nameof(WorldPointer)) { Active = false };
        var hand = PointingHand.Build();
        // Over the markers that it may be pointing at.
        node.AddChild(WorldAnchor.Over(hand.Node, Vector3.Zero)).Require<Canvas>().SortingOrder = 0;
        return node.Add(new WorldPointer(hand));
    }

    public void ShowWorldPointer(Vector3 worldPoint, Action? onFinished = null)
    {
        Transform.Position = worldPoint;
        Node.Active = true;
        hand.IsVisible = true;
        ResetSequence().AppendCallback(() => onFinished?.Invoke());
    }

    public void HideWorldPointer(Action? onFinished = null)
    {
        hand.IsVisible = false;
        // The node goes off before the callback runs, so a callback that shows the pointer again
        // is not undone.
        ResetSequence().AppendCallback(() => Node.Active = false).AppendCallback(() => onFinished?.Invoke());
    }

    private Sequence ResetSequence()
    {
        // Also drops a pending switch-off, so a pointer shown again within the second stays on.
        _sequence?.Kill();
        _sequence = Node.Sequence().AppendInterval(Seconds);
        return _sequence;
    }
}
