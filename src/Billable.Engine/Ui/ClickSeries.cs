using System.Numerics;
using Billable.Engine.Timing;
using Billable.Engine.Tree;

namespace Billable.Engine.Ui;

/// <summary>
/// Keeps the later clicks of a double or longer click for the control that took the first. What that click brought under the
/// pointer is not what they were meant for.
/// </summary>
internal sealed class ClickSeries(Clock clock)
{
    // The desktop stops counting after about half a second, but slow hands take almost twice as long.
    private const double SlowestDoubleClick = 1;

    private Node? _taker;
    private bool _isTaken;
    private bool _wasOnWorld;
    private Vector2 _lastClick;
    private double _lastClickTime = double.NegativeInfinity;

    /// <param name="control">What the press would reach; none for the world.</param>
    /// <param name="clicks">The press's place in its series, from 1.</param>
    public bool Admits(Node? control, int clicks)
    {
        var handler = control?.Get<IPressHandler>();
        var mustBeMeant = handler is { MustBeMeant: true };

        // A button may lead to a price in its own place, where the next click is wanted at once. The world does so by chance.
        var isStray =
            (mustBeMeant || (_wasOnWorld && handler is { Spends: true }))
            && control != _taker
            && HasJustBeenClicked(control!.Rect());
        if (clicks <= 1)
        {
            _isTaken = false;
            _taker = null;
        }

        // Someone who goes on clicking while nothing answers gets through once something does.
        if (clicks <= 1 || (!_isTaken && clicks > 2))
            return !isStray;
        return control == _taker && !mustBeMeant;
    }

    public void TakenBy(Node? control)
    {
        _isTaken = true;
        _taker = control;
    }

    /// <summary>The press has ended as a click, and not as a drag.</summary>
    public void End(Vector2 position)
    {
        if (!_isTaken)
            return;
        _wasOnWorld = _taker is null;
        _lastClick = position;
        _lastClickTime = clock.RealTime;
    }

    private bool HasJustBeenClicked(UiRect place) =>
        clock.RealTime - _lastClickTime < SlowestDoubleClick && place.ScreenBox.Contains(_lastClick);
}
