using Billable.Engine.Diagnostics;
using Billable.Engine.Routines;

namespace Billable.Engine;

/// <summary>The process as the game sees it. The host reports focus and minimising; either side may ask to quit.</summary>
public sealed class Application(ApplicationInfo info)
{
    /// <summary>True when the process stands still, as when the machine sleeps, and false when it goes on.</summary>
    public event Action<bool>? BackgroundChanged;

    /// <summary>True when going out of sight, where the game plays on, and false on return.</summary>
    public event Action<bool>? MinimisedChanged;

    /// <summary>Raised once, while the game is still whole: the last chance to save.</summary>
    public event Action? Quitting;

    /// <summary>The host should show a web page in the player's browser.</summary>
    public event Action<Uri>? UrlRequested;

    /// <summary>The host should put this text on the clipboard.</summary>
    public event Action<string>? CopyRequested;

    public ApplicationInfo Info => info;

    public int TargetFrameRate { get; set; } = 60;

    public bool IsMinimised { get; private set; }

    public bool HasFocus { get; set; } = true;

    public bool IsQuitting { get; private set; }

    /// <summary>A quit has been asked for, and the game is using the frames that <see cref="BeforeQuitting"/> wants.</summary>
    public bool IsWaitingToQuit { get; private set; }

    /// <summary>Work that a quit waits for. It must end by itself, and soon.</summary>
    public Func<Future>? BeforeQuitting { get; set; }

    /// <summary>May ask the player who closes the window whether to quit, and says whether it did.</summary>
    public Func<bool>? AskBeforeClosing { get; set; }

    public void SetBackground(bool inBackground) => Log.GuardEach(BackgroundChanged, inBackground);

    public void SetMinimised(bool minimised)
    {
        if (IsMinimised == minimised)
            return;
        IsMinimised = minimised;
        Log.GuardEach(MinimisedChanged, minimised);
    }

    public void CopyToClipboard(string text) => CopyRequested?.Invoke(text);

    /// <summary>Only web addresses are opened: the system would just as readily run a file.</summary>
    public void OpenUrl(string url)
    {
        if (Uri.TryCreate(url, UriKind.Absolute, out var address) && address.Scheme is "https" or "http")
            UrlRequested?.Invoke(address);
        else
            Log.Warning($"'{url}' is not a web address.");
    }

    /// <summary>The player closes the window. Whatever else ends the game calls <see cref="Quit"/>, which asks nobody.</summary>
    public void Close()
    {
        if (AskBeforeClosing?.Invoke() is not true)
            Quit();
    }

    public void Quit()
    {
        if (!IsQuitting && !IsWaitingToQuit)
            WaitAndQuit().Forget();
    }

    /// <summary>For a host that has no more frames to give.</summary>
    public void QuitAtOnce()
    {
        if (IsQuitting)
            return;
        IsWaitingToQuit = false;
        IsQuitting = true;
        Log.GuardEach(Quitting);
    }

    private async Future WaitAndQuit()
    {
        IsWaitingToQuit = true;
        try
        {
            await (BeforeQuitting?.Invoke() ?? Future.Completed);
        }
        finally
        {
            QuitAtOnce();
        }
    }
}
