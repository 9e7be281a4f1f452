using System.Collections.Concurrent;
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Engine.Routines;
using Billable.Engine.Timing;
using Billable.Engine.Tree;

namespace Billable.Engine;

/// <summary>One running game: its scene tree, clock and root container. The host calls <see cref="Tick"/> once a frame.</summary>
public sealed class Stage : IDisposable
{
    private readonly ILogSink _log;
    private readonly ConcurrentQueue<Action> _posted = new();
    private readonly Dictionary<Type, object> _services = [];
    private readonly IFrameSystem[] _systems;

    public Stage(StageOptions options)
    {
        _log = options.Log;
        Log.Sink = options.Log;
        Clock = new Clock(options.WallClock);
        Routines = new RoutineRunner(Clock);
        Injector = Injector.Build([new EngineInstaller(this, options), .. options.Installers]);
        Root = Node.CreateRoot(this);
        _systems = [.. Injector.Resolve<IEnumerable<IFrameSystem>>()];
        Injector.Initialize();
    }

    public Clock Clock { get; }

    public RoutineRunner Routines { get; }

    public Injector Injector { get; }

    /// <summary>Parent of every loaded scene and of the nodes that outlive scenes.</summary>
    public Node Root { get; }

    internal ComponentScheduler Scheduler { get; } = new();

    /// <summary>A single instance of the root container. Cheap enough to call every frame.</summary>
    public T Get<T>()
        where T : notnull
    {
        if (!_services.TryGetValue(typeof(T), out var service))
        {
            service = Injector.Resolve<T>();
            _services[typeof(T)] = service;
        }

        return (T)service;
    }

    /// <summary>Runs an action on the main thread at the start of the next frame. Safe from any thread.</summary>
    public void Post(Action action) => _posted.Enqueue(action);

    /// <param name="realDeltaTime">What the player has lived through since the last frame.</param>
    /// <param name="missedTime">What the game makes up for besides.</param>
    public void Tick(float realDeltaTime, float missedTime = 0)
    {
        Log.Sink = _log;
        Clock.Advance(realDeltaTime, missedTime);
        RunPosted();
        Step(FramePhase.Input);
        Scheduler.Update(Clock.DeltaTime);
        Routines.Step();
        Step(FramePhase.Simulation);
        Step(FramePhase.Tweens);
        Step(FramePhase.Animation);
        Scheduler.LateUpdate();
        Step(FramePhase.Layout);
        Routines.StepEndOfFrame();
        Scheduler.RemoveDestroyed();
        Future.LogUnobservedErrors();
    }

    public void Dispose()
    {
        Log.Sink = _log;
        for (var i = Root.Children.Count - 1; i >= 0; i--)
            Root.Children[i].Destroy();
        Scheduler.RemoveDestroyed();
        Routines.StopAll();
        Injector.Dispose();
        Future.LogUnobservedErrors();
    }

    private void RunPosted()
    {
        // Counted first, so that an action which posts another cannot hold the frame.
        for (var left = _posted.Count; left > 0 && _posted.TryDequeue(out var action); left--)
            Log.Guard(action);
    }

    private void Step(FramePhase phase)
    {
        foreach (var system in _systems)
        {
            if (system.Phase == phase)
                Log.Guard(static s => s.Step(), system);
        }
    }
}
