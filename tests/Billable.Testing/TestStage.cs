/*
 * Wraps a Stage so that tests control its time, storage, log and randomness. The options are built
 * once and kept, which lets Restart open a second stage on the same data, clock and log. Tick
 * moves the wall clock and the stage together, and Run and RunUntil are built on it. Disposal ends
 * the stage, removes the folder and then looks at the log.
 */
using Autofac;
using Billable.Engine;
using Billable.Engine.Content;
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Engine.Storage;
using Billable.Engine.Timing;
using Billable.Engine.Tree;

namespace Billable.Testing;

/// <summary>
/// A stage on a simulated clock and a scratch data folder. Disposing it fails the test if an error was logged and not taken.
/// </summary>
public sealed class TestStage : IDisposable
{
    public const float FrameTime = 1f / 60f;

    private readonly ScratchFolder _scratch = new();
    private readonly StageOptions _options;

    public TestStage(Action<ContainerBuilder>? install = null, ContentFolder? content = null, int seed = 1)
    {
        // Log, WallClock and the scratch folder come from initializers, which run before this
        // body, so they are ready to be handed over.
        _options = new StageOptions
        {
            Content = content ?? ContentFolder.Shipped,
            Data = new DataFolder(_scratch.Path),
            Log = Log,
            WallClock = WallClock,
            Seed = seed,
            Installers = [new InlineInstaller(install)],
        };
        Stage = new Stage(_options);
    }

    public Stage Stage { get; private set; }

    public Node Root => Stage.Root;

    public RecordingLog Log { get; } = new();

    public SimulatedWallClock WallClock { get; } = new();

    public T Get<T>()
        where T : notnull => Stage.Get<T>();

    public void Tick(int frames = 1, float deltaTime = FrameTime)
    {
        for (var i = 0; i < frames; i++)
        {
            // The clock goes first, so the frame already sees the time it ends at.
            WallClock.Advance(deltaTime);
            Stage.Tick(deltaTime);
        }
    }

    /// <summary>
    /// Part of a frame counts as a whole one: 0.02 seconds is 1.2 frames and runs 2.
    /// </summary>
    public void Run(double seconds) => Tick((int)Math.Ceiling(seconds / FrameTime));

    public void RunUntil(Func<bool> condition, double limitSeconds = 60)
    {
        // The condition is tested before the first tick, so one that already holds costs no frame.
        // The limit is in game time, not real time.
        for (var waited = 0.0; !condition(); waited += FrameTime)
        {
            if (waited > limitSeconds)
                throw new TimeoutException(
                    $"Still waiting after {limitSeconds} game seconds.\n{string.Join('\n', Log.TakeErrors())}"
                );
            Tick();
        }
    }

    /// <summary>Ends the stage and starts another on the same data folder.</summary>
    public void Restart()
    {
        // The old stage ends first, so that what it stores on closing is there for the new one.
        // Objects fetched with Get before this belong to the old stage and must be fetched again.
        Stage.Dispose();
        Stage = new Stage(_options);
    }

    public void Dispose()
    {
        Stage.Dispose();
        _scratch.Dispose();
        // Checked last, so that errors from the shutdown count too and the folder is gone even
        // when this throws.
        if (Log.TakeErrors() is { Count: > 0 } errors)
            throw new InvalidOperationException($"Unexpected errors were logged:\n{string.Join('\n', errors)}");
    }

    private sealed class InlineInstaller(Action<ContainerBuilder>? install) : IInstaller
    {
        public void Install(ContainerBuilder builder) => install?.Invoke(builder);
    }
}
