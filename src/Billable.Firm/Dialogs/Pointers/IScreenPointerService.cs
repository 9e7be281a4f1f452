using System.Numerics;
using Billable.Engine.Tree;

namespace Billable.Firm.Dialogs.Pointers;

/// <summary>The hand that points at a part of the interface.</summary>
public interface IScreenPointerService
{
    /// <param name="element">The hand points at the middle of its rectangle.</param>
    /// <param name="offset">In canvas units.</param>
    /// <param name="isStatic">Only shows the element; otherwise the hand taps, to ask for a tap.</param>
    void ShowScreenPointer(Node? element, Vector2 offset, bool isStatic);

    void HideScreenPointer(Action? onFinished = null);
}
