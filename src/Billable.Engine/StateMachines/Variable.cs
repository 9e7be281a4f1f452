using System.Reflection;

namespace Billable.Engine.StateMachines;

/// <summary>A named value of one running machine.</summary>
public abstract class Variable
{
    internal abstract Variable Copy();

    internal abstract void Reset();

    /// <summary>A call that copies the current value into an action's property.</summary>
    internal abstract Action Feed(StateAction action, PropertyInfo property);
}

/// <inheritdoc cref="Variable"/>
/// <remarks>An action that stores a result declares a property of this type.</remarks>
public sealed class Variable<T>(T initial) : Variable
{
    private readonly T _initial = initial;

    public T Value { get; set; } = initial;

    internal override Variable Copy() => new Variable<T>(_initial);

    internal override void Reset() => Value = _initial;

    internal override Action Feed(StateAction action, PropertyInfo property)
    {
        var set = property.SetMethod!.CreateDelegate<Action<T>>(action);
        return () => set(Value);
    }
}
