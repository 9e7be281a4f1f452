using System.Diagnostics;
using System.Runtime.InteropServices;
using Billable.Engine.Desktop.Rendering;
using Billable.Engine.Diagnostics;
using Billable.Engine.Timing;
using SDL;

namespace Billable.Engine.Desktop.Windowing;

/// <summary>
/// Runs a stage in a window until it quits: input, a frame, drawing, then sleep for the rest of the frame's time.
/// </summary>
public sealed class GameLoop(GameWindow window, WorldRenderer world, Stage stage, FramePacer pacer)
{
    private const int UnfocusedPicturesPerSecond = 10;

    // The server's last replies and the save take half as long at most.
    private static readonly TimeSpan LongestQuit = TimeSpan.FromSeconds(8);

    private volatile Stopwatch? _sinceSignal;
    private long _nextFrameDue;
    private long _nextPictureDue;

    public void Run()
    {
        using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, OnSignal);
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, OnSignal);
        using var hangUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, OnSignal);
        using var renderer = new StageRenderer(window, world, stage);
        using var events = new WindowEvents(window, stage);
        var application = stage.Get<Application>();
        application.UrlRequested += OpenInBrowser;
        application.CopyRequested += text => SDL3.SDL_SetClipboardText(text);

        window.BeforeDisplayEnds(application.QuitAtOnce);
        events.WhileHeldUp(PlayFrame);
        while (!application.IsQuitting)
        {
            var passStart = Stopwatch.GetTimestamp();
            events.Pump();
            PlayFrame();
            SleepOut(passStart, application.TargetFrameRate);
        }

        void PlayFrame()
        {
            if (_sinceSignal is not null)
                application.Quit();
            if (application.IsQuitting)
                return;

            pacer.Pass(stage);
            if (!application.IsMinimised && (application.HasFocus || TakeUnfocusedTurn()))
                renderer.Present();
            if (stage.Clock.Frame == 1)
                Log.Info("Drew the first frame.");
        }
    }

    private static void OpenInBrowser(Uri address)
    {
        if (!SDL3.SDL_OpenURL(address.AbsoluteUri))
            Log.Warning($"No browser could be opened: {SDL3.SDL_GetError()}");
    }

    // Drawing is nearly all that a frame costs, so a window that is not being used plays every frame but shows only a few.
    private bool TakeUnfocusedTurn()
    {
        var now = Stopwatch.GetTimestamp();
        if (now < _nextPictureDue)
            return false;
        _nextPictureDue = now + (Stopwatch.Frequency / UnfocusedPicturesPerSecond);
        return true;
    }

    private void SleepOut(long frameStart, int frameRate)
    {
        // Counted from when this frame was due, so that a late waking is made up for, though by one frame's time at most.
        _nextFrameDue = Math.Max(_nextFrameDue + (Stopwatch.Frequency / Math.Max(frameRate, 1)), frameStart);
        var left = Stopwatch.GetElapsedTime(Stopwatch.GetTimestamp(), _nextFrameDue);
        // A frame that already waited for the display must not be pushed past the next refresh.
        if (left.TotalMilliseconds > 1)
            SDL3.SDL_DelayNS((ulong)left.TotalNanoseconds);
    }

    private void OnSignal(PosixSignalContext signal)
    {
        // A terminal or a session that closes sends several at once. Only a later one is let through, to end a game that hangs.
        _sinceSignal ??= Stopwatch.StartNew();
        signal.Cancel = _sinceSignal.Elapsed < LongestQuit;
    }
}
