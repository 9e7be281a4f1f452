using System.Reflection;

namespace Billable.Engine.StateMachines;

/// <summary>A state as its graph describes it.</summary>
internal sealed record StateDefinition(
    string Name,
    ActionRecipe[] Actions,
    bool TakesTurns,
    Dictionary<string, string> Transitions,
    string? Next
)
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
