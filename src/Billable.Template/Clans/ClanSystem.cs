/*
 * Answers who is a member or leader, decides locally whether a clan action may be tried, and sends
 * the requests. A public request passes its Operation, its local check and its fill and read steps
 * to Request, which refuses at once or sends the call. On success RefreshWarehouses registers new
 * clans, the read step takes the result, then the events and the callback follow. Remember looks
 * clans up and feeds _cache, which lets GetClan answer without the server. Membership is worked
 * out from the account and the warehouse each time, not stored here.
 */
using Billable.Engine.Injection;
using Billable.Framework.Core.Messaging;
using Billable.Framework.Core.Utilities;
using Billable.Framework.GameData;
using Billable.Framework.GameData.Users;
using Billable.Framework.GameData.Warehouses;
using Billable.Framework.Server;
using Billable.Framework.Services.Analytics;
using Billable.Templates.Characters;
using Billable.Templates.Collections;
using static Billable.Framework.Services.Analytics.ErrorEvent;
using static Billable.Templates.Clans.EClanOperationError;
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

    /// <summary>
    /// Null visuals are left out of the call. As a default interface method, this is reached
    /// through IClanSystem, not through a ClanSystem variable.
    /// </summary>
    bool UpdateDescription(string description, ClanReply<IClan>? onServerReply) =>
        UpdateDetails(description, null, onServerReply);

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

/// <inheritdoc/>
public sealed class ClanSystem(
    UserController user,
    IGameStaticModel staticModel,
    IGameDynamicModel dynamicModel,
    IWarehouse<IClan> clans,
    IWarehouse<Character> characters,
    ServerTimeController serverTime,
    GameSettings settings
) : IClanSystem
{
    private static readonly Operation Creation = new("CLAN_CREATION", "create clan", ESeverity.Debug);
    private static readonly Operation Search = new("CLAN_FIND", "find clan");
    private static readonly Operation Suggestions = new("CLAN_FIND_SUGGESTIONS", "find clan suggestions");
    private static readonly Operation Information = new("CLAN_GET_INFO", "get info of a clan");
    private static readonly Operation Joining = new("CLAN_JOIN", "join a clan", ESeverity.Warning);
    private static readonly Operation Leaving = new("CLAN_LEAVE", "leave a clan");
    private static readonly Operation Kicking = new(
        "CLAN_KICK_PLAYER",
        "kick player from a clan",
        ESeverity.Warning,
        NotEnoughPermissions
    );
    private static readonly Operation Updating = new("CLAN_UPDATE_DETAILS", "update clan details");

    [Inject]
    private readonly CallFactory _calls = null!;

    [Inject]
    private readonly IMessageBusGlobalSubscriber _bus = null!;

    [Inject]
    private readonly IAnalyticsProvider _analytics = null!;
    /// <summary>
    /// Holds the clans received lately, with the lifetime read from the settings once, when this
    /// object is made. The clans themselves live in the warehouse, so losing an entry here costs a
    /// new request, not the clan.
    /// </summary>
    private readonly ExpirablePartialUniqueList<IClan> _cache = new(serverTime, settings.CLANS_CACHE_EXPIRATION_TIME);

    private UserModel Account => user.Model;

    /// <summary>
    /// Falls back to default rules when there is no configuration, so callers need no null check.
    /// </summary>
    private ConfigurationStaticModel Rules => staticModel.GetConfiguration() ?? new();

    /// <summary>
    /// Gives NAME_ALREADY_IN_USE for NameAlreadyInUse. The IsDefined test matters because Request
    /// casts the server's code without checking it, so a number with no name can arrive here and
    /// becomes UNKNOWN_ERROR.
    /// </summary>
    public static string FromErrorToString(EClanOperationError error) =>
        error switch
        {
            ServerUnknownError => "SERVER_UNKOWN_ERROR",
            _ when Enum.IsDefined(error) => System.Text.Json.JsonNamingPolicy.SnakeCaseUpper.ConvertName(error.ToString()),
            _ => "UNKNOWN_ERROR",
        };

    /// <summary>
    /// Needs both an id that names a clan and a loaded clan that lists the player, so the account's
    /// id alone is not enough.
    /// </summary>
    public bool IsMember() => Account.ClanId is not (null or "" or "none") && IsMember(Account.IdUser, Account.ClanId);

    /// <summary>
    /// A clan that is not in the warehouse counts as having no members.
    /// </summary>
    public bool IsMember(string memberId, string? clanId) =>
        clans.Find(clanId)?.Members.Any(member => member.Id == memberId) ?? false;

    public bool IsLeader() => IsMember() && IsLeader(Account.IdUser, Account.ClanId);

    /// <summary>
    /// IsMember has just found this clan, which is why the second lookup is taken as not null.
    /// </summary>
    public bool IsLeader(string memberId, string? clanId) =>
        IsMember(memberId, clanId) && clans.Find(clanId)!.LeaderId == memberId;

    public bool CanKickPlayers() => IsLeader();

    public bool CanJoin() => CheckJoin() == None;

    public bool CanCreate() => CheckCreate() == None;

    /// <summary>
    /// The two waits run separately and the later end counts. Say the player left at 1000 with a
    /// 1-hour wait and was expelled at 2000 with a 2-hour wait: the ends are 4600 and 9200, so at
    /// 5000 the result is 4200. From 9200 on it is 0, not negative.
    /// </summary>
    public int CalculateRemainigTimeToJoin()
    {
        var afterLeaving = Account.ClanLeaveDate + TimeUtils.HoursToSeconds(Rules.ClanJoinMinHours);
        var afterExpulsion = Account.ClanExpelDate + TimeUtils.HoursToSeconds(Rules.ClanExpelMinHours);
        return Math.Max(0, Math.Max(afterLeaving, afterExpulsion) - serverTime.Time);
    }

    /// <summary>
    /// Request calls this after a successful reply, before it looks for the result. Nothing happens
    /// when the dynamic model is not an IClansContainer.
    /// </summary>
    public void RefreshWarehouses()
    {
        if (dynamicModel is not IClansContainer container)
            return;

        foreach (var id in container.Clans)
        {
            // A registered clan keeps its object, and an id whose record is null is passed over.
            if (clans.Find(id) is null && container.GetClan(id) is { } record)
                clans.Register(id, new Clan(record));
        }

        clans.ResolvePending();
    }

    /// <summary>
    /// Membership is tested first, so a member with time still to wait gets AlreadyInClan.
    /// </summary>
    private EClanOperationError CheckJoin() =>
        IsMember() ? AlreadyInClan
        : CalculateRemainigTimeToJoin() > 0 ? ExitDelayNotExpired
        : None;

    private EClanOperationError CheckLeadership() =>
        !IsMember() ? NotInClan
        : IsLeader() ? None
        : NotEnoughPermissions;

    private EClanOperationError CheckCreate()
    {
        if (IsMember())
            return AlreadyInClan;
        // Without a resource in the rules there is no price to check. Having exactly the amount is
        // enough: with a price of 100, 99 is refused and 100 passes.
        if (
            Rules.ClanCreationResource is { Length: > 0 } resource
            && user.GetResourceAmount(resource) < Rules.ClanCreationResourceAmount
        )
            return NotEnoughResources;
        // A missing character makes the comparison with null false, so it gives NotEnoughLevel
        // even if the minimum is 0.
        return characters.Find($"MAIN_PLAYER-{Account.IdUser}")?.Level >= Rules.ClanCreationMinLevel ? None : NotEnoughLevel;
    }

    /// <summary>
    /// Looks the clan up by id and puts it into the cache anew. Returns null, leaving the cache
    /// alone, if the warehouse lacks it; as a read step, that makes Request report NoClanFound.
    /// Searches pass isComplete as false, so they do not mark a clan as complete, which Recall asks
    /// for.
    /// </summary>
    private IClan? Remember(string? clanId, bool isComplete)
    {
        if (clans.Find(clanId) is not { } clan)
            return null;

        _cache.Remove(clan);
        _cache.Add(clan);
        if (isComplete)
            _cache.SetAsComplete(clan);
        return clan;
    }

    private IClan? Recall(string clanId) =>
        clans.Find(clanId) is { } clan && _cache.Contains(clan) && _cache.IsComplete(clan) && !_cache.IsExpired(clan)
            ? clan
            : null;

    public bool Create(string name, string description, Visuals visuals, ClanReply<IClan>? onServerReply)
    {
        // The id is chosen here and captured for both the request and the lookup after the reply.
        // Invariant formatting keeps the text the same in every culture.
        var clanId = FormattableString.Invariant($"CLAN_{Account.IdUser}_{serverTime.Time}");
        return Request<CallCreateClan, IClan>(
            Creation,
            CheckCreate(),
            onServerReply,
            call =>
            {
                call.ClanId = clanId;
                call.ClanName = name;
                call.ClanDescription = description;
                call.ClanVisuals = visuals;
            },
            _ => Remember(clanId, isComplete: true),
            () =>
            {
                Report(Creation, ("name", name));
                // Runs when the reply has come, so the price is taken from the rules of that
                // moment. A price of 0 sends no event, and a missing resource name is sent as an
                // empty one.
                if (Rules is { ClanCreationResourceAmount: > 0 and var price, ClanCreationResource: var resource })
                    _analytics.SendEvent(
                        new ResourceEvent(ResourceEvent.EType.Substraction, "Clan Operations", "Creation", price, resource ?? "")
                    );
            }
        );
    }

    public bool Find(string fuzzyName, ClanReply<IReadOnlyList<IClan>>? onServerReply) =>
        Request<CallFindClan, IReadOnlyList<IClan>>(
            Search,
            None,
            onServerReply,
            call => call.FuzzyName = fuzzyName,
            FoundBy,
            () => Report(Search, ("name", fuzzyName))
        );

    public bool FindSuggestions(ClanReply<IReadOnlyList<IClan>>? onServerReply) =>
        Request<CallFindClanSuggestions, IReadOnlyList<IClan>>(
            Suggestions,
            None,
            onServerReply,
            _ => { },
            FoundBy,
            () => Report(Suggestions)
        );

    public bool GetClan(string clanId, ClanReply<IClan>? onServerReply)
    {
        if (Recall(clanId) is not { } clan)
        {
            return Request<CallGetClanInfo, IClan>(
                Information,
                None,
                onServerReply,
                call => call.ClanId = clanId,
                _ => Remember(clanId, isComplete: true),
                () => Report(Information, ("clanId", clanId))
            );
        }

        // The stored answer is reported like a fetched one, and the callback runs before GetClan
        // returns. True here means not refused, though nothing was sent.
        Report(Information, ("clanId", clanId));
        onServerReply?.Invoke(clan, None);
        return true;
    }

    public bool Join(string clanId, ClanReply<IClan>? onServerReply) =>
        Request<CallJoinClan, IClan>(
            Joining,
            CheckJoin(),
            onServerReply,
            call => call.ClanId = clanId,
            _ => Remember(clanId, isComplete: true),
            () =>
            {
                // By now the read step has found the clan in the warehouse, so subscribers can
                // look it up there.
                _bus.Notify(new ClanMemberJoinEvent(clanId));
                Report(Joining, ("clanId", clanId));
            }
        );

    public bool Leave(string clanId, Action<EClanOperationError>? onServerReply) =>
        Request<CallLeaveClan, CallBase>(
            Leaving,
            IsMember() ? None : NotInClan,
            (_, error) => onServerReply?.Invoke(error),
            call => call.ClanId = clanId,
            call => call,
            () =>
            {
                _bus.Notify(new ClanMemberLeaveEvent(clanId));
                Report(Leaving, ("clanId", clanId));
            }
        );

    public bool KickPlayer(string clanId, string userId, Action<EClanOperationError>? onServerReply) =>
        Request<CallKickPlayerFromClan, CallBase>(
            Kicking,
            CheckLeadership(),
            (_, error) => onServerReply?.Invoke(error),
            call =>
            {
                call.ClanId = clanId;
                call.MemberId = userId;
            },
            call => call,
            () =>
            {
                // The result is ignored, so a clan that cannot be found does not make the kick
                // fail.
                Remember(clanId, isComplete: true);
                Report(Kicking, ("clanId", clanId), ("userId", userId));
            }
        );

    public bool UpdateDetails(string description, Visuals? visuals, ClanReply<IClan>? onServerReply) =>
        Request<CallUpdateClanDetails, IClan>(
            Updating,
            CheckLeadership(),
            onServerReply,
            call =>
            {
                if (description != "")
                    call.Description = description;
                if (visuals is not null)
                    call.Visuals = visuals;
            },
            _ => Remember(Account.ClanId, isComplete: true),
            () => Report(Updating)
        );

    /// <summary>
    /// Ids unknown to the warehouse drop out: if the server names a, b and c and b is missing, the
    /// list is a, c. It may be empty, which is still a success.
    /// </summary>
    private IReadOnlyList<IClan> FoundBy(CallClanSearchBase call) =>
        [.. call.ClanIds.Select(id => Remember(id, isComplete: false)).OfType<IClan>()];

    private void Report(Operation operation, params (string Key, string Value)[] parameters) =>
        _analytics.SendEvent(
            new DesignEvent(operation.Name, parameters.Length > 0 ? parameters.ToDictionary() : null, ["Clan", "Operations"])
        );

    /// <param name="read">Takes the result from a successful reply; null means that the clan did not come with it.</param>
    private bool Request<TCall, TResult>(
        Operation operation,
        EClanOperationError refusal,
        ClanReply<TResult>? reply,
        Action<TCall> fill,
        Func<TCall, TResult?> read,
        Action announce
    )
        where TCall : CallBase
        where TResult : class
    {
        // A refusal is known before any call is made, so Fail runs and calls back inside Request.
        // An error code from the server is cast as it is.
        if (refusal == None)
            _calls.Create(fill).Call(Succeed, call => Fail((EClanOperationError)call.ErrorCode));
        else
            Fail(refusal);
        return refusal == None;

        void Succeed(TCall call)
        {
            // Order matters: clans new in the reply must be registered before read looks for them,
            // and announce waits for the result so that a missing clan sends no success event.
            RefreshWarehouses();
            if (read(call) is not { } result)
            {
                Fail(NoClanFound);
                return;
            }

            announce();
            reply?.Invoke(result, None);
        }

        void Fail(EClanOperationError error)
        {
            _analytics.SendEvent(operation.Failure(error));
            reply?.Invoke(null, error);
        }
    }

    /// <param name="RefusalSeverity">For the refusals that a player can cause, from <paramref name="FirstRefusal"/> on.</param>
    private sealed record Operation(
        string Name,
        string Attempt,
        ESeverity RefusalSeverity = ESeverity.Error,
        EClanOperationError FirstRefusal = InvalidName
    )
    {
        /// <summary>
        /// Lowers the severity from FirstRefusal up to NotEnoughPermissions, except for NotInClan.
        /// Creation with NotEnoughResources gives Debug; with MemberLimitReached, which lies above
        /// the range, it gives Error.
        /// </summary>
        public ErrorEvent Failure(EClanOperationError error) =>
            new(
                $"{Name}_FAILED",
                error >= FirstRefusal && error is <= NotEnoughPermissions and not NotInClan ? RefusalSeverity : ESeverity.Error,
                $"Failed to {Attempt} with error {error}"
            );
    }
}
