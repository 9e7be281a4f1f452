namespace Billable.Engine.Animation;

/// <summary>
/// What an <see cref="Animator"/> can play: parameters, states and transitions. Read from a file by
/// <see cref="AnimationLibrary"/> or chained together in code, and not changed once an animator has it.
/// </summary>
public sealed class AnimatorController(string name)
{
    private readonly OrderedDictionary<string, AnimatorState> _states = [];

    public string Name => name;

    /// <summary>What <see cref="WithClips"/> copied this controller from, and the clips it put in. Null for an original.</summary>
    public (AnimatorController Original, IReadOnlyDictionary<string, AnimationClip> Replacements)? Source { get; private init; }

    /// <summary>The first is the start state.</summary>
    public IReadOnlyList<AnimatorState> States => _states.Values;

    internal OrderedDictionary<string, (float Initial, bool IsTrigger)> Parameters { get; } = [];

    internal List<Transition> Transitions { get; } = [];

    internal List<Dial> Dials { get; } = [];

    public AnimatorState? FindState(string stateName) => _states.GetValueOrDefault(stateName);

    /// <summary>Declares a bool, int or float.</summary>
    public AnimatorController Parameter(string parameter, float initial = 0) => Declare(parameter, initial, isTrigger: false);

    /// <summary>Declares a bool that the transition it fires sets back.</summary>
    public AnimatorController Trigger(string parameter) => Declare(parameter, 0, isTrigger: true);

    /// <summary>Adds a state that calls <paramref name="draw"/> on every frame with its progress from 0 to 1.</summary>
    public AnimatorController State(string stateName, float length = 0, Action<float>? draw = null, bool loops = false) =>
        State(new AnimatorState(stateName, new AnimationClip(stateName, length, loops) { Draw = draw }));

    /// <summary>Adds a state, or replaces the one of the same name.</summary>
    public AnimatorController State(AnimatorState state)
    {
        _states[state.Name] = state;
        return this;
    }

    /// <param name="from">Null for any other state.</param>
    /// <param name="to">Where it leads.</param>
    /// <param name="when">
    /// Conditions such as <c>"not isMoving and walkType == 1"</c>. With none, it is taken at the state's end.
    /// </param>
    /// <param name="atEnd">Waits for the state's end even when the conditions hold.</param>
    /// <param name="fade">Replaces the fade of the state it leads to.</param>
    public AnimatorController Transition(string? from, string to, string when = "", bool atEnd = false, float? fade = null)
    {
        if (new[] { from ?? to, to }.FirstOrDefault(state => !_states.ContainsKey(state)) is { } unknown)
            throw new ArgumentException($"unknown state '{unknown}'");
        var terms = when.Split(" and ", StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        var conditions = Array.ConvertAll(terms, term => Condition.Parse(term, IndexOf));
        int[] triggers =
        [
            .. conditions.Select(condition => condition.Parameter).Where(index => Parameters.GetAt(index).Value.IsTrigger),
        ];
        Transitions.Add(new Transition(from, to, conditions, triggers, atEnd || terms.Length == 0, fade));
        return this;
    }

    /// <summary>
    /// Declares a bool and draws an amount that travels to 1 while it is true and back to 0 while it is false, whatever
    /// the state. This is all that a control which slides in and out needs.
    /// </summary>
    public AnimatorController Follow(string parameter, float seconds, Action<float> draw, bool initial = false)
    {
        Dials.Add(new Dial(Parameter(parameter, initial ? 1 : 0).IndexOf(parameter), seconds, draw, IsPulse: false));
        return this;
    }

    /// <summary>Declares a trigger that draws one run from 0 to 1, whatever the state. It rests at 1.</summary>
    public AnimatorController Pulse(string trigger, float seconds, Action<float> draw)
    {
        Dials.Add(new Dial(Trigger(trigger).IndexOf(trigger), seconds, draw, IsPulse: true));
        return this;
    }

    /// <summary>A copy in which the states that play a clip with one of these names play its replacement.</summary>
    public AnimatorController WithClips(string copyName, IReadOnlyDictionary<string, AnimationClip> replacements)
    {
        var copy = new AnimatorController(copyName) { Source = (this, replacements.ToDictionary()) };
        foreach (var (parameter, declaration) in Parameters)
            copy.Parameters[parameter] = declaration;
        foreach (var state in States)
            copy.State(state with { Clip = replacements.GetValueOrDefault(state.Clip.Name, state.Clip) });
        copy.Transitions.AddRange(Transitions);
        copy.Dials.AddRange(Dials);
        return copy;
    }

    private AnimatorController Declare(string parameter, float initial, bool isTrigger)
    {
        Parameters[parameter] = (initial, isTrigger);
        return this;
    }

    private int IndexOf(string parameter) =>
        Parameters.IndexOf(parameter) is >= 0 and var index
            ? index
            : throw new ArgumentException($"unknown parameter '{parameter}'");
}
