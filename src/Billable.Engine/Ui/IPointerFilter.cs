using Billable.Engine.Tree;

namespace Billable.Engine.Ui;

/// <summary>Narrows which nodes may be pressed, dragged or scrolled. Hovering and drags under way are not filtered.</summary>
public interface IPointerFilter
{
    bool Allows(Node target);

    /// <summary>A press ended where it began, after any click was delivered.</summary>
    /// <param name="target">The node that takes presses there, if any does.</param>
    void OnTap(Node? target, bool wasDelivered);
}
