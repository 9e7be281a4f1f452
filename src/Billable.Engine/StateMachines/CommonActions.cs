using Billable.Engine.Timing;

namespace Billable.Engine.StateMachines;

/// <summary>Waits on the machine's own ticks, so the wait stands still when the machine does.</summary>
public abstract class TimedAction : StateAction
{
    private float _left;

    protected abstract float DrawSeconds();

    protected override void OnEnter()
    {
        _left = DrawSeconds();
        KeepRunning();
    }

    protected override void OnUpdate(float deltaTime)
    {
        _left -= deltaTime;
        if (_left <= 0)
            Finish();
    }
}

/// <summary>Waits some seconds, and at least one tick.</summary>
public sealed class Delay : TimedAction
{
    public float Seconds { get; set; }

    protected override float DrawSeconds() => Seconds;
}

/// <summary>Waits a random number of seconds.</summary>
public sealed class RandomDelay(Dice dice) : TimedAction
{
    public float Min { get; set; }

    public required float Max { get; set; }

    protected override float DrawSeconds() => dice.Range(Min, Max);
}

/// <summary>Sends an event to its own machine.</summary>
public sealed class SendEvent : StateAction
{
    public required MachineEvent Event { get; set; }

    protected override void OnEnter() => Send(Event);
}

/// <summary>Sends one of two events by a bool.</summary>
public sealed class TestBool : StateAction
{
    public required bool Value { get; set; }

    public MachineEvent Yes { get; set; }

    public MachineEvent No { get; set; }

    protected override void OnEnter() => Send(Value ? Yes : No);
}

/// <summary>Sends an event by how a value stands to another.</summary>
public abstract class Compare<T>(IComparer<T> comparer) : StateAction
{
    public required T Value { get; set; }

    public required T To { get; set; }

    public MachineEvent Less { get; set; }

    public MachineEvent Equal { get; set; }

    public MachineEvent Greater { get; set; }

    protected override void OnEnter() =>
        Send(
            comparer.Compare(Value, To) switch
            {
                < 0 => Less,
                0 => Equal,
                _ => Greater,
            }
        );
}

/// <inheritdoc/>
public sealed class CompareInt() : Compare<int>(Comparer<int>.Default);

/// <inheritdoc/>
public sealed class CompareFloat() : Compare<float>(Comparer<float>.Default);

/// <inheritdoc/>
public sealed class CompareString() : Compare<string>(StringComparer.Ordinal);

/// <summary>Stores a value in a variable.</summary>
public abstract class SetVariable<T> : StateAction
{
    public required Variable<T> Variable { get; set; }

    public required T Value { get; set; }

    protected override void OnEnter() => Variable.Value = Value;
}

/// <inheritdoc/>
public sealed class SetBool : SetVariable<bool>;

/// <inheritdoc/>
public sealed class SetInt : SetVariable<int>;

/// <inheritdoc/>
public sealed class SetFloat : SetVariable<float>;

/// <inheritdoc/>
public sealed class SetString : SetVariable<string>;

/// <summary>Adds to an int variable.</summary>
public sealed class AddInt : StateAction
{
    public required Variable<int> Variable { get; set; }

    public int Amount { get; set; } = 1;

    protected override void OnEnter() => Variable.Value += Amount;
}

/// <summary>Sends one of several events at random. An event without a weight counts 1.</summary>
public sealed class RandomBranch(Dice dice) : StateAction
{
    public required MachineEvent[] Events { get; set; }

    public float[] Weights { get; set; } = [];

    protected override void OnEnter()
    {
        var draw = dice.Value() * Enumerable.Range(0, Events.Length).Sum(Weight);
        var index = 0;
        while (index < Events.Length - 1 && draw >= Weight(index))
        {
            draw -= Weight(index);
            index++;
        }

        Send(Events[index]);
    }

    private float Weight(int index) => index < Weights.Length ? Weights[index] : 1;
}
