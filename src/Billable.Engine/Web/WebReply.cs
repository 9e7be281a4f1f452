namespace Billable.Engine.Web;

/// <summary>How a request ended: with a status and a body, or with a network error and status 0.</summary>
public sealed record WebReply(int Status, string Text, string? NetworkError = null)
{
    public bool IsNetworkError => NetworkError is not null;

    /// <summary>The network error, or a line naming an error status; null when neither happened.</summary>
    public string? Error => NetworkError ?? (Status >= 400 ? $"HTTP {Status}" : null);

    public static WebReply Unreachable(string reason) => new(0, "", reason);
}
