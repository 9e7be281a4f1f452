namespace Billable.Framework.Server;

/// <summary>
/// Lets a developer try the game against a slow or a strange server. A release build pays no heed to it.
/// The game does not use it.
/// </summary>
public sealed class WebCallJsonEngineSettings
{
    /// <summary>Real seconds that each request waits before it is sent.</summary>
    public float SendDelay { get; set; }

    /// <summary>Real seconds that each reply waits before it is read.</summary>
    public float ReceiveDelay { get; set; }

    /// <summary>Sends nothing, and answers every call with <see cref="ForcedCallReplyContent"/>.</summary>
    public bool ForceCallReply { get; set; }

    public string ForcedCallReplyContent { get; set; } = "NO_CONTENT";
}
