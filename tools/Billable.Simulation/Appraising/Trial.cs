namespace Billable.Simulation.Appraising;

/// <summary>Something that a player buys, wins or chooses. Its worth is the difference between two copies of a firm.</summary>
public sealed record Trial(string Name, Condition With, Condition Without);
