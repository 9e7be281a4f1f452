namespace Billable.Simulation.Soaking;

/// <summary>One way to play a <see cref="SoakRun"/>.</summary>
public interface IPlayStyle
{
    /// <summary>There is nothing left to play for.</summary>
    bool IsDone => false;

    /// <summary>Does one thing, or nothing. No menu is open.</summary>
    void Move();

    /// <summary>What the run should have shown by its end, and has not.</summary>
    IEnumerable<string> Judge() => [];
}
