using Billable.Engine.Diagnostics;
using Billable.Engine.Tree;

namespace Billable.Engine.Animation;

/// <summary>
/// Plays a controller's states on the nodes below it, on screen or not. While inactive it stands still and keeps its
/// state and parameters. Its events are raised from the animation step, apart from those of <see cref="Play"/>.
/// </summary>
public sealed class Animator(AnimatorController controller) : Component
{
    private AnimatorController _controller = controller;
    private float[] _values = InitialValues(controller);
    private float[]? _dials;
    private int _entry;
    private bool _finished;
    private float _eventsUpTo;
    private float _fade;
    private float _timeInState;

    public event Action<AnimatorState>? StateEntered;

    public event Action<AnimatorState>? StateExited;

    /// <summary>Once each time a state is entered: when its clip ends, or a looping clip has gone round once.</summary>
    public event Action<AnimatorState>? StateFinished;

    public event Action<string>? ClipEvent;

    /// <summary>Setting it rebinds.</summary>
    public AnimatorController Controller
    {
        get => _controller;
        set
        {
            _controller = value;
            Rebind();
        }
    }

    public float Speed { get; set; } = 1;

    /// <summary>Null until the first step or <see cref="Play"/>.</summary>
    public AnimatorState? CurrentState { get; private set; }

    /// <summary>How many lengths of the current state have played; it goes on counting past 1.</summary>
    public float NormalizedTime { get; private set; }

    internal bool IsListed { get; set; }

    private Rig Rig => field ??= new Rig(Node);

    public bool HasState(string name) => _controller.FindState(name) is not null;

    public void SetFloat(string name, float value)
    {
        if (IndexOf(name) is >= 0 and var index)
            _values[index] = value;
    }

    public void SetInteger(string name, int value) => SetFloat(name, value);

    public void SetBool(string name, bool value) => SetFloat(name, value ? 1 : 0);

    /// <summary>Stays set until a transition uses it.</summary>
    public void SetTrigger(string name) => SetBool(name, true);

    public float GetFloat(string name) => IndexOf(name) is >= 0 and var index ? _values[index] : 0;

    public int GetInteger(string name) => (int)GetFloat(name);

    public bool GetBool(string name) => GetFloat(name) != 0;

    /// <summary>Enters a state now, also the current one. A name that the controller lacks changes nothing.</summary>
    public void Play(string stateName, float normalizedTime = 0, float? fade = null)
    {
        if (_controller.FindState(stateName) is { } state)
            Enter(state, fade, normalizedTime);
    }

    /// <summary>
    /// Back to the beginning, without events: parameters at their defaults, nodes at rest and looked up afresh.
    /// </summary>
    public void Rebind()
    {
        _entry++;
        CurrentState = null;
        NormalizedTime = 0;
        _values = InitialValues(_controller);
        Rig.Release();
        _dials = ResetDials();
        if (_controller.States is [var start, ..])
            start.Clip.Draw?.Invoke(0);
    }

    internal void Step(float deltaTime)
    {
        deltaTime *= Speed;
        var dials = _dials ??= ResetDials();
        for (var i = 0; i < dials.Length; i++)
            dials[i] = _controller.Dials[i].Turn(dials[i], _values, deltaTime);

        if (CurrentState is null && _controller.States is [var start, ..])
            Enter(start, fade: 0);
        if (CurrentState is { } current && NextTransition(current) is { } transition)
            Take(transition);
        if (CurrentState is { } state)
            Advance(state, deltaTime);
    }

    protected override void OnEnabled()
    {
        Stage.Get<AnimatorRunner>().Add(this);
        _dials ??= ResetDials();
    }

    private static float[] InitialValues(AnimatorController controller) =>
        [.. controller.Parameters.Values.Select(p => p.Initial)];

    // From the defaults, so that a bool set before the first frame is still seen to travel.
    private float[] ResetDials() =>
        [.. _controller.Dials.Select(dial => dial.Reset(_controller.Parameters.GetAt(dial.Parameter).Value.Initial))];

    private int IndexOf(string parameter)
    {
        var index = _controller.Parameters.IndexOf(parameter);
        if (index < 0)
            Log.Error($"The animator '{_controller.Name}' has no parameter '{parameter}'.");
        return index;
    }

    private Transition? NextTransition(AnimatorState state)
    {
        Transition? own = null;
        foreach (var transition in _controller.Transitions)
        {
            if (!transition.Leaves(state.Name) || (transition.AtEnd && !_finished) || !transition.IsOpen(_values))
                continue;
            if (transition.From is null)
                return transition;
            own ??= transition;
        }

        return own;
    }

    private void Take(Transition transition)
    {
        foreach (var trigger in transition.Triggers)
            _values[trigger] = 0;
        Enter(_controller.FindState(transition.To)!, transition.Fade);
    }

    private void Enter(AnimatorState state, float? fade, float normalizedTime = 0)
    {
        var previous = CurrentState;
        _entry++;
        var entry = _entry;
        CurrentState = state;
        NormalizedTime = normalizedTime;
        _finished = false;
        _timeInState = 0;
        _fade = previous is null ? 0 : fade ?? state.Fade;
        _eventsUpTo = float.BitDecrement(normalizedTime);
        Rig.Begin(state.Clip);
        if (previous is not null)
            Log.GuardEach(StateExited, previous);
        if (entry == _entry)
            Log.GuardEach(StateEntered, state);
    }

    private void Advance(AnimatorState state, float deltaTime)
    {
        // Any listener may play something else, which ends this state's step.
        var entry = _entry;
        var clip = state.Clip;
        var speed = state.Speed * (state.SpeedParameter is { } parameter ? GetFloat(parameter) : 1);
        NormalizedTime += clip.Length > 0 ? Math.Max(deltaTime * speed, 0) / clip.Length : 1;
        _timeInState += deltaTime;

        var progress = clip.Loops ? NormalizedTime % 1 : Math.Min(NormalizedTime, 1);
        Rig.Pose(progress, clip.Loops, _fade > 0 ? _timeInState / _fade : 1);
        clip.Draw?.Invoke(progress);
        RaiseClipEvents(clip, entry);
        if (entry != _entry || _finished || NormalizedTime < 1)
            return;
        _finished = true;
        Log.GuardEach(StateFinished, state);
    }

    private void RaiseClipEvents(AnimationClip clip, int entry)
    {
        if (entry != _entry)
            return;
        var from = _eventsUpTo;
        var to = NormalizedTime;
        _eventsUpTo = to;
        for (var lap = (int)from; lap <= (clip.Loops ? (int)to : 0); lap++)
        {
            for (var i = 0; i < clip.Events.Count && entry == _entry; i++)
            {
                if (lap + clip.Events[i].At is var at && at > from && at <= to)
                    Log.GuardEach(ClipEvent, clip.Events[i].Name);
            }
        }
    }
}
