namespace Billable.Engine.StateMachines;

/// <summary>
/// An action's parameter that names an event of its own graph. Sending one that the graph left out does nothing.
/// </summary>
public readonly record struct MachineEvent(string? Name);
