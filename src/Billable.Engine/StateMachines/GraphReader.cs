/*
 * Turns one parsed graph file into a checked BehaviourGraph, throwing at the first name, type or
 * shape that does not fit, with the origin of the text at fault. Read drives everything in a fixed
 * order: variables come first, because action parameters resolve against them, and events last,
 * because both sides must have been collected. The fields gather state during that pass, so an
 * instance serves one read; BehaviourLibrary makes a new one per graph.
 */
using System.Numerics;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.Json;
using Billable.Engine.Content;
using Billable.Engine.Tree;

namespace Billable.Engine.StateMachines;

/// <summary>Reads one graph file and checks every name in it. The format is described in <c>docs/engine/behaviours.md</c>.</summary>
internal sealed class GraphReader(ContentNode file, IReadOnlyDictionary<string, Type> actions)
{
    /// <summary>
    /// Each reader takes the optional initial value, null when only the type is written. The T
    /// chosen here is later compared with parameter types.
    /// </summary>
    private static readonly Dictionary<string, Func<ContentNode?, Variable>> VariableTypes = new()
    {
        ["bool"] = value => Declare(value, false),
        ["int"] = value => Declare(value, 0),
        ["float"] = value => Declare(value, 0f),
        ["string"] = value => Declare(value, ""),
        ["vector"] = value => Declare(value, Vector3.Zero),
        ["rotation"] = value => Declare(value, Quaternion.Identity),
        ["node"] = _ => new Variable<Node?>(null),
    };

    private readonly BehaviourGraph _graph = new();
    /// <summary>
    /// Own and shared variables together, so a name used in both sections counts as declared twice.
    /// </summary>
    private readonly Dictionary<string, Variable> _variables = [];
    /// <summary>
    /// Events that action parameters name; ReadEvent fills it.
    /// </summary>
    private readonly List<Reference> _sent = [];
    /// <summary>
    /// Events that transitions take, from 'any' and from each state's 'on'.
    /// </summary>
    private readonly List<Reference> _heard = [];

    public BehaviourGraph Read()
    {
        file.AllowOnly("variables", "shared", "events", "any", "states");
        foreach (var (name, type) in file.Find("variables")?.Entries ?? [])
            _graph.Variables[name.Name] = ReadVariable(name, type);
        // Only the type is kept, because CreateVariables takes the variable itself from the parent
        // machine.
        foreach (var (name, type) in file.Find("shared")?.Entries ?? [])
            _graph.Shared[name] = ReadVariable(name, type).GetType();
        ReadTransitions(file.Find("any"), _graph.AnyState);
        // Insertion order matters: a machine starts in the first state.
        foreach (var (name, state) in file["states"].Entries)
            _graph.States[name.Name] = ReadState(name.Name, state);
        CheckEvents();
        return _graph.States.Count > 0 ? _graph : throw file.Origin.Error("a graph needs a state");
    }

    private static Variable<T> Declare<T>(ContentNode? value, T fallback) =>
        new(value is null ? fallback : (T)ReadValue(value, typeof(T))!);

    private static object? ReadValue(ContentNode value, Type type)
    {
        // A rotation is written as three angles, so it is read as a vector and then converted.
        if (type != typeof(Quaternion))
            return value.As(type);
        var degrees = value.As<Vector3>();
        return Transform.Euler(degrees.X, degrees.Y, degrees.Z);
    }

    /// <summary>Splits the two forms <c>Name</c> and <c>Name: value</c>.</summary>
    private static (Reference Name, ContentNode? Value) ReadNamed(ContentNode node) =>
        node.IsText ? (node.Reference, null)
        : node.Entries.ToList() is [var only] ? only
        : throw node.Origin.Error("expected a name, or one name with its value");

    private static string ParameterName(PropertyInfo property) => JsonNamingPolicy.CamelCase.ConvertName(property.Name);

    private Variable ReadVariable(Reference name, ContentNode declaration)
    {
        // For example, 'int: 5' gives a Variable<int> starting at 5, and plain 'int' one starting
        // at 0.
        var (type, initial) = ReadNamed(declaration);
        var variable = type.Resolve(VariableTypes, "variable type")(initial);
        return _variables.TryAdd(name.Name, variable) ? variable : throw name.Origin.Error($"'{name}' is declared twice");
    }

    private StateDefinition ReadState(string name, ContentNode state)
    {
        state.AllowOnly("do", "steps", "on", "next");
        var together = state.Find("do");
        var inTurn = state.Find("steps");
        if (together is not null && inTurn is not null)
            throw inTurn.Origin.Error("a state has either 'do' or 'steps'");
        // With neither list the state has no actions, so it counts as finished at once and follows
        // its 'next' without waiting.
        ActionRecipe[] recipes = [.. (together ?? inTurn)?.Items.Select(ReadAction) ?? []];
        var next = state.Find("next") is { } target ? ReadStateName(target) : null;
        return new StateDefinition(name, recipes, inTurn is not null, ReadTransitions(state.Find("on"), []), next);
    }

    /// <summary>
    /// Fills and returns the dictionary it is given: the graph's own for 'any', a new one for a
    /// state. A missing map adds nothing.
    /// </summary>
    private Dictionary<string, string> ReadTransitions(ContentNode? map, Dictionary<string, string> transitions)
    {
        foreach (var (eventName, target) in map?.Entries ?? [])
        {
            _heard.Add(eventName);
            transitions[eventName.Name] = ReadStateName(target);
        }

        return transitions;
    }

    /// <summary>
    /// Looks in the file rather than in the graph being built, since a target may be a state that
    /// has not been read yet.
    /// </summary>
    private string ReadStateName(ContentNode name) =>
        file["states"].Find(name.Text) is null ? throw name.Reference.Unknown("state") : name.Text;

    private ActionRecipe ReadAction(ContentNode node)
    {
        var (name, values) = ReadNamed(node);
        var type = name.Resolve(actions, "action");
        // The public setter test keeps StateAction's own Machine and IsRunning out of a graph's
        // reach.
        var properties = type.GetProperties().Where(property => property.SetMethod is { IsPublic: true }).ToList();
        var parameters = properties.ToDictionary(ParameterName);
        // Three forms: 'Delay' alone, 'Delay' with a map such as 'seconds: 2', or the short
        // 'Delay: 2', which sets the first settable property.
        ActionArgument[] arguments = values switch
        {
            null => [],
            { IsMap: true } =>
            [
                .. values.Entries.Select(entry => ReadArgument(entry.Key.Resolve(parameters, "parameter"), entry.Value)),
            ],
            _ => [ReadArgument(properties.FirstOrDefault() ?? throw name.Origin.Error($"{name} has no parameters"), values)],
        };

        // Actions are created by the injector and filled by reflection, where the compiler does
        // not enforce 'required', so it is enforced here.
        var missing = properties.Find(p =>
            p.IsDefined(typeof(RequiredMemberAttribute)) && arguments.All(given => given.Property != p)
        );
        return missing is null
            ? new ActionRecipe(type, arguments)
            : throw name.Origin.Error($"'{ParameterName(missing)}' is missing");
    }

    private ActionArgument ReadArgument(PropertyInfo property, ContentNode value)
    {
        var type = property.PropertyType;
        var stores = type.IsAssignableTo(typeof(Variable));
        // Quoting keeps a leading dollar sign literal; unquoted, '$count' names the variable
        // 'count'.
        if (value is { IsText: true, IsQuoted: false, Text: ['$', .. var name] })
        {
            var variable = new Reference(name, value.Origin).Resolve(_variables, "variable");
            // Types must match exactly, because Variable.Feed binds the setter as an Action of the
            // variable's T. An int variable is therefore refused for the float Seconds of Delay.
            return (stores ? variable.GetType() : variable.GetType().GenericTypeArguments[0]) == type
                ? new ActionArgument(property, null, name)
                : throw value.Origin.Error($"'{name}' has the wrong type for '{ParameterName(property)}'");
        }

        if (stores)
            throw value.Origin.Error("expected a $variable");
        // The array is built once and set on every action made from this recipe, so machines share
        // it.
        if (type == typeof(MachineEvent[]))
            return new ActionArgument(property, value.Items.Select(ReadEvent).ToArray());
        return new ActionArgument(property, type == typeof(MachineEvent) ? ReadEvent(value) : ReadValue(value, type));
    }

    private MachineEvent ReadEvent(ContentNode name)
    {
        _sent.Add(name.Reference);
        return new MachineEvent(name.Text);
    }

    private void CheckEvents()
    {
        // 'events' lists names that may arrive from outside the graph's own actions. It excuses a
        // transition nobody sends, but not a sent event that no transition takes. One transition
        // anywhere in the graph is enough, even in another state.
        var declared = file.Find("events")?.As<string[]>() ?? [];
        foreach (var sent in _sent)
        {
            if (!_heard.Exists(heard => heard.Name == sent.Name))
                throw sent.Origin.Error($"unknown event '{sent}': no transition takes it");
        }

        foreach (var heard in _heard)
        {
            if (!declared.Contains(heard.Name) && !_sent.Exists(sent => sent.Name == heard.Name))
                throw heard.Origin.Error($"unknown event '{heard}': no parameter sends it and 'events' does not list it");
        }
    }
}
