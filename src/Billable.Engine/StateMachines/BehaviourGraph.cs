using Billable.Engine.Content;

namespace Billable.Engine.StateMachines;

/// <summary>A checked graph file, shared by every machine that runs it.</summary>
internal sealed class BehaviourGraph
{
    public OrderedDictionary<string, StateDefinition> States { get; } = [];

    public Dictionary<string, string> AnyState { get; } = [];

    public Dictionary<string, Variable> Variables { get; } = [];

    /// <summary>Variables that belong to the machine above, with the type each must have.</summary>
    public Dictionary<Reference, Type> Shared { get; } = [];

    public Dictionary<string, Variable> CreateVariables(StateMachine? parent)
    {
        var variables = Variables.ToDictionary(entry => entry.Key, entry => entry.Value.Copy());
        foreach (var (name, type) in Shared)
        {
            variables[name.Name] =
                parent?.Variables.GetValueOrDefault(name.Name) is { } variable && variable.GetType() == type
                    ? variable
                    : throw name.Origin.Error($"the machine above has no variable '{name}' of this type");
        }

        return variables;
    }
}
