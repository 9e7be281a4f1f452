using Autofac;
using Billable.Engine.Injection;
using Visuals = System.Collections.Generic.IReadOnlyDictionary<string, string>;

namespace Billable.Templates.Clans;

/// <summary>Hears how a request ended; the clan or list is null unless the error is <see cref="EClanOperationError.None"/>.</summary>
public delegate void ClanReply<in T>(T? result, EClanOperationError error);

/// <summary>
/// The player's side of clans. A request calls back exactly once, and returns false when it was refused without asking
/// the server. Only the server's replies change which clan the player is in.
/// </summary>
public interface IClanSystem
{
    bool Create(string name, string description, Visuals visuals, ClanReply<IClan>? onServerReply);

    bool Find(string fuzzyName, ClanReply<IReadOnlyList<IClan>>? onServerReply);

    bool FindSuggestions(ClanReply<IReadOnlyList<IClan>>? onServerReply);

    /// <summary>Answers at once for a clan that was received in full a short while ago.</summary>
    bool GetClan(string clanId, ClanReply<IClan>? onServerReply);

    bool Join(string clanId, ClanReply<IClan>? onServerReply);

    bool Leave(string clanId, Action<EClanOperationError>? onServerReply);

    bool KickPlayer(string clanId, string userId, Action<EClanOperationError>? onServerReply);

    /// <summary>An empty description, like absent visuals, is left as it is.</summary>
    bool UpdateDetails(string description, Visuals? visuals, ClanReply<IClan>? onServerReply);

    bool UpdateDescription(string description, ClanReply<IClan>? onServerReply) => UpdateDetails(description, null, onServerReply);

    bool UpdateVisuals(Visuals visuals, ClanReply<IClan>? onServerReply) => UpdateDetails("", visuals, onServerReply);

    bool CanKickPlayers();

    /// <summary>False until the player's clan has been received.</summary>
    bool IsMember();

    bool IsMember(string memberId, string? clanId);

    bool IsLeader();

    bool IsLeader(string memberId, string? clanId);

    bool CanJoin();

    bool CanCreate();

    /// <summary>Seconds still to wait after leaving a clan or being expelled.</summary>
    int CalculateRemainigTimeToJoin();

    void RefreshWarehouses();
}

/// <summary>Binds clans. The game's server state must be an <see cref="IClansContainer"/>.</summary>
public sealed class DiClanSystemInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Single<ClanWarehouse>();
        builder.Single<ClanSystem>();
    }
}
