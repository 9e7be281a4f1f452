namespace Billable.Framework.Services.Video;

/// <summary>How the advertisement service knows the game.</summary>
public sealed class RewardedVideoMediationSettings
{
    public string GameId { get; init; } = "";
}
