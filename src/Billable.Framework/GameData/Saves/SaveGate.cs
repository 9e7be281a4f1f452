namespace Billable.Framework.GameData.Saves;

/// <summary>
/// Every save passes through here, whoever asks for it. A game shuts the gate for as long as its state is not whole.
/// </summary>
public sealed class SaveGate
{
    private int _gatherings;
    private Action? _gathered;

    /// <summary>A save asked for while the gate is shut is dropped.</summary>
    public bool IsOpen { get; private set; } = true;

    public void Open() => IsOpen = true;

    public void Shut() => IsOpen = false;

    /// <summary>Runs work that must be saved whole or not at all. The saves that it asks for become one, at its end.</summary>
    public void Gather(Action work)
    {
        _gatherings++;
        try
        {
            work();
        }
        finally
        {
            _gatherings--;
            if (_gathered is { } save)
            {
                _gathered = null;
                Pass(save);
            }
        }
    }

    internal void Pass(Action save)
    {
        if (!IsOpen)
            return;
        if (_gatherings > 0)
            _gathered = save;
        else
            save();
    }
}
