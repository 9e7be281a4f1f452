using Billable.Framework.GameData.Users;

namespace Billable.Framework.Services.Tracking;

/// <summary>The way by which the server says the player came to the game.</summary>
public interface IFunnelSystem
{
    bool HasFunnel { get; }

    /// <summary>Empty when there is none.</summary>
    string FunnelId { get; }
}

/// <summary>The funnels, by the server's numbers for them.</summary>
public sealed record FunnelSettings(params string[] FunnelNames);

/// <inheritdoc/>
public sealed class FunnelSystem(FunnelSettings settings, UserModel user) : IFunnelSystem
{
    public bool HasFunnel => user.Funnel >= 0 && user.Funnel < settings.FunnelNames.Length;

    public string FunnelId => HasFunnel ? settings.FunnelNames[user.Funnel] : "";
}
