namespace Billable.Simulation.Checks;

/// <summary>One rule of <c>check</c>. What it throws counts as its last finding.</summary>
public interface ICheckRule
{
    /// <param name="game">The rule's own game, not yet started.</param>
    IEnumerable<string> Check(SimulatedGame game);
}
