using System.Reflection;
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
            variables[name.Name] = parent?.Variables.GetValueOrDefault(name.Name) is { } variable && variable.GetType() == type
                ? variable
                : throw name.Origin.Error($"the machine above has no variable '{name}' of this type");
        }

        return variables;
    }
}

/// <summary>A state as its graph describes it.</summary>
internal sealed record StateDefinition(
    string Name, ActionRecipe[] Actions, bool TakesTurns, Dictionary<string, string> Transitions, string? Next)
{
    public MachineState Instantiate(StateMachine machine) =>
        new(this, Array.ConvertAll(Actions, action => action.Instantiate(machine)));
}

/// <summary>An action's class and the values of its parameters.</summary>
internal sealed record ActionRecipe(Type Type, ActionArgument[] Arguments)
{
    public StateAction Instantiate(StateMachine machine)
    {
        var action = (StateAction)machine.Node.Injector.Create(Type);
        action.Machine = machine;
        foreach (var (property, constant, variableName) in Arguments)
        {
            if (variableName is null)
                property.SetValue(action, constant);
            else if (property.PropertyType.IsAssignableTo(typeof(Variable)))
                property.SetValue(action, machine.Variables[variableName]);
            else
                action.Feeds.Add(machine.Variables[variableName].Feed(action, property));
        }

        return action;
    }
}

/// <summary>One parameter: a constant, or the name of a variable.</summary>
internal readonly record struct ActionArgument(PropertyInfo Property, object? Constant, string? VariableName = null);
