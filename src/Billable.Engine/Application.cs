using Billable.Engine.Diagnostics;
using Billable.Engine.Routines;

namespace Billable.Engine;

/// <summary>The process as the game sees it. The host reports focus and minimising; either side may ask to quit.</summary>
public sealed class Application(ApplicationInfo info)
{
    /// <summary>True when going to the background (minimised, or the machine slept), false on return.</summary>
    public event Action<bool>? BackgroundChanged;

    public event Action<bool>? FocusChanged;

    /// <summary>Raised once, while the game is still whole: the last chance to save.</summary>
    public event Action? Quitting;

    /// <summary>The host should show a web page in the player's browser.</summary>
    public event Action<Uri>? UrlRequested;

    /// <summary>The host should put this text on the clipboard.</summary>
    public event Action<string>? CopyRequested;

    public ApplicationInfo Info => info;

    public int TargetFrameRate { get; set; } = 60;

    public bool IsInBackground { get; private set; }

    public bool HasFocus { get; private set; } = true;

    public bool IsQuitting { get; private set; }

    /// <summary>A quit has been asked for, and the game is using the frames that <see cref="BeforeQuitting"/> wants.</summary>
    public bool IsWaitingToQuit { get; private set; }

    /// <summary>Work that a quit waits for. It must end by itself, and soon.</summary>
    public Func<Future>? BeforeQuitting { get; set; }

    public void SetBackground(bool inBackground)
    {
        if (IsInBackground == inBackground)
            return;
        IsInBackground = inBackground;
        Log.GuardEach(BackgroundChanged, inBackground);
    }

    public void CopyToClipboard(string text) => CopyRequested?.Invoke(text);

    public void SetFocus(bool hasFocus)
    {
        if (HasFocus == hasFocus)
            return;
        HasFocus = hasFocus;
        Log.GuardEach(FocusChanged, hasFocus);
    }

    /// <summary>Only web addresses are opened: the system would just as readily run a file.</summary>
    public void OpenUrl(string url)
    {
        if (Uri.TryCreate(url, UriKind.Absolute, out var address) && address.Scheme is "https" or "http")
            UrlRequested?.Invoke(address);
        else
            Log.Warning($"'{url}' is not a web address.");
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
