using System.Threading;
using Billable.Engine;
using Microsoft.Win32;

namespace Billable.Launching;

/// <summary>Quits the game when its player logs off from Windows, which sends no signal, and holds that up until disposed.</summary>
internal sealed class SessionEnd : IDisposable
{
    private readonly ManualResetEventSlim _isOver = new();

    public void Watch(Stage stage)
    {
        if (!OperatingSystem.IsWindows())
            return;

        // Raised on a thread of its own. Windows may end the process as soon as that returns, and does so after five seconds.
        SystemEvents.SessionEnded += (_, _) =>
        {
            stage.Post(() => stage.Get<Application>().Quit());
            _isOver.Wait();
        };
    }

    public void Dispose() => _isOver.Set();
}
