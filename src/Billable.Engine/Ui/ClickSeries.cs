using Billable.Engine.Tree;

namespace Billable.Engine.Ui;

/// <summary>
/// Keeps the later clicks of a double or longer click for the control that took the first. What that click brought under the
/// pointer, such as a button that spends gems, is not what they were meant for.
/// </summary>
internal sealed class ClickSeries
{
    private Node? _taker;
    private bool _isTaken;

    /// <param name="control">What the press would reach; none for the world.</param>
    /// <param name="clicks">The press's place in its series, from 1.</param>
    public bool Admits(Node? control, int clicks)
    {
        if (clicks <= 1)
        {
            _isTaken = false;
            _taker = null;
            return true;
        }

        // Someone who goes on clicking while nothing answers gets through once something does.
        return control == _taker || (!_isTaken && clicks > 2);
    }

    public void TakenBy(Node? control)
    {
        _isTaken = true;
        _taker = control;
    }
}
