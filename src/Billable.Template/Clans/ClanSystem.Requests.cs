/*
 * Sends the player's clan requests and turns each answer into one callback. A public method picks
 * an Operation, a local check, a way to fill the call and a way to read the reply, and hands them
 * to Request. Request refuses or sends; on success it refreshes the warehouses before reading,
 * then announces and replies. GetClan can skip the server when Recall still has the clan. The
 * Operation records give the names and severities of the analytics events.
 */
using Billable.Engine.Injection;
using Billable.Framework.Core.Messaging;
using Billable.Framework.Server;
using Billable.Framework.Services.Analytics;
using static Billable.Framework.Services.Analytics.ErrorEvent;
using static Billable.Templates.Clans.EClanOperationError;
using Visuals = System.Collections.Generic.IReadOnlyDictionary<string, string>;

namespace Billable.Templates.Clans;

public sealed partial class ClanSystem
{
    /// <summary>
    /// Refusals such as NotEnoughLevel are reported as Debug here, while the default for an
    /// Operation is Error.
    /// </summary>
    private static readonly Operation Creation = new("CLAN_CREATION", "create clan", ESeverity.Debug);
    private static readonly Operation Search = new("CLAN_FIND", "find clan");
    private static readonly Operation Suggestions = new("CLAN_FIND_SUGGESTIONS", "find clan suggestions");
    private static readonly Operation Information = new("CLAN_GET_INFO", "get info of a clan");
    private static readonly Operation Joining = new("CLAN_JOIN", "join a clan", ESeverity.Warning);
    private static readonly Operation Leaving = new("CLAN_LEAVE", "leave a clan");
    /// <summary>
    /// Starts at NotEnoughPermissions, so that is the one refusal lowered to Warning; a kick
    /// refused with NotInClan stays an Error.
    /// </summary>
    private static readonly Operation Kicking = new("CLAN_KICK_PLAYER", "kick player from a clan", ESeverity.Warning, NotEnoughPermissions);
    private static readonly Operation Updating = new("CLAN_UPDATE_DETAILS", "update clan details");

    [Inject] private readonly CallFactory _calls = null!;
    [Inject] private readonly IMessageBusGlobalSubscriber _bus = null!;
    [Inject] private readonly IAnalyticsProvider _analytics = null!;

    public bool Create(string name, string description, Visuals visuals, ClanReply<IClan>? onServerReply)
    {
        // Built once, before sending, since the reply is looked up under the same id and the
        // server time will have moved on by then. Player 7 at time 5000 gives CLAN_7_5000.
        var clanId = FormattableString.Invariant($"CLAN_{Account.IdUser}_{serverTime.Time}");
        return Request<CallCreateClan, IClan>(
            Creation, CheckCreate(), onServerReply,
            call => {
call.ClanId = clanId;
call.ClanName = name;
call.ClanDescription = description;
call.ClanVisuals = visuals;
},
            _ => Remember(clanId, isComplete: true),
            () =>
            {
                Report(Creation, ("name", name));
                // A creation that costs nothing sends no resource event.
                if (Rules is { ClanCreationResourceAmount: > 0 and var price, ClanCreationResource: var resource })
                    _analytics.SendEvent(new ResourceEvent(ResourceEvent.EType.Substraction, "Clan Operations", "Creation", price,
                        resource ?? ""));
            });
    }

    /// <summary>
    /// No local check applies, so this returns true, and a search that finds nothing succeeds with
    /// an empty list.
    /// </summary>
    public bool Find(string fuzzyName, ClanReply<IReadOnlyList<IClan>>? onServerReply) => Request<CallFindClan, IReadOnlyList<IClan>>(
        Search, None, onServerReply, call => call.FuzzyName = fuzzyName, FoundBy, () => Report(Search, ("name", fuzzyName)));

    public bool FindSuggestions(ClanReply<IReadOnlyList<IClan>>? onServerReply) => Request<CallFindClanSuggestions, IReadOnlyList<IClan>>(
        Suggestions, None, onServerReply, _ => { }, FoundBy, () => Report(Suggestions));

    public bool GetClan(string clanId, ClanReply<IClan>? onServerReply)
    {
        // A clan known only from a search was not marked complete, so it is fetched.
        if (Recall(clanId) is not { } clan)
        {
            return Request<CallGetClanInfo, IClan>(
                Information, None, onServerReply, call => call.ClanId = clanId,
                _ => Remember(clanId, isComplete: true), () => Report(Information, ("clanId", clanId)));
        }

        Report(Information, ("clanId", clanId));
        onServerReply?.Invoke(clan, None);
        return true;
    }

    public bool Join(string clanId, ClanReply<IClan>? onServerReply) => Request<CallJoinClan, IClan>(
        Joining, CheckJoin(), onServerReply, call => call.ClanId = clanId, _ => Remember(clanId, isComplete: true),
        () =>
        {
            _bus.Notify(new ClanMemberJoinEvent(clanId));
            Report(Joining, ("clanId", clanId));
        });

    /// <summary>
    /// The read step returns the call itself, which is not null, so leaving succeeds without the
    /// clan's record in the reply.
    /// </summary>
    public bool Leave(string clanId, Action<EClanOperationError>? onServerReply) => Request<CallLeaveClan, CallBase>(
        Leaving, IsMember() ? None : NotInClan, (_, error) => onServerReply?.Invoke(error), call => call.ClanId = clanId, call => call,
        () =>
        {
            _bus.Notify(new ClanMemberLeaveEvent(clanId));
            Report(Leaving, ("clanId", clanId));
        });

    public bool KickPlayer(string clanId, string userId, Action<EClanOperationError>? onServerReply) =>
        Request<CallKickPlayerFromClan, CallBase>(
            Kicking, CheckLeadership(), (_, error) => onServerReply?.Invoke(error),
            call => {
call.ClanId = clanId;
call.MemberId = userId;
}, call => call,
            () =>
            {
                // Done here rather than as the read step, so a clan missing from the warehouse
                // does not turn a successful kick into NoClanFound.
                Remember(clanId, isComplete: true);
                Report(Kicking, ("clanId", clanId), ("userId", userId));
            });

    public bool UpdateDetails(string description, Visuals? visuals, ClanReply<IClan>? onServerReply) => Request<CallUpdateClanDetails, IClan>(
        Updating, CheckLeadership(), onServerReply,
        call =>
        {
            if (description != "")
                call.Description = description;
            if (visuals is not null)
                call.Visuals = visuals;
        },
        _ => Remember(Account.ClanId, isComplete: true), () => Report(Updating));

    /// <summary>
    /// Keeps the server's order and drops ids that have no clan in the warehouse.
    /// </summary>
    private IReadOnlyList<IClan> FoundBy(CallClanSearchBase call) =>
        [.. call.ClanIds.Select(id => Remember(id, isComplete: false)).OfType<IClan>()];

    /// <summary>
    /// The keys of one call must differ, as ToDictionary throws on a duplicate.
    /// </summary>
    private void Report(Operation operation, params (string Key, string Value)[] parameters) => _analytics.SendEvent(
        new DesignEvent(operation.Name, parameters.Length > 0 ? parameters.ToDictionary() : null, ["Clan", "Operations"]));

    /// <param name="read">Takes the result from a successful reply; null means that the clan did not come with it.</param>
    private bool Request<TCall, TResult>(
        Operation operation, EClanOperationError refusal, ClanReply<TResult>? reply, Action<TCall> fill, Func<TCall, TResult?> read,
        Action announce)
        where TCall : CallBase where TResult : class
    {
        // A refusal calls back before this method returns false; otherwise true means that the
        // call went out, not that it succeeded.
        if (refusal == None)
            _calls.Create(fill).Send(Succeed, call => Fail((EClanOperationError)call.ErrorCode));
        else
            Fail(refusal);
        return refusal == None;

        void Succeed(TCall call)
        {
            // Must come before read, which looks for clans in the warehouse that this step fills.
            RefreshWarehouses();
            if (read(call) is not { } result)
            {
                Fail(NoClanFound);
                return;
            }

            // Subscribers hear of the change before the caller does.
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
        string Name, string Attempt, ESeverity RefusalSeverity = ESeverity.Error, EClanOperationError FirstRefusal = InvalidName)
    {
        /// <summary>
        /// For Joining, AlreadyInClan gives Warning, but NotInClan and NoClanFound give Error.
        /// </summary>
        public ErrorEvent Failure(EClanOperationError error) => new(
            $"{Name}_FAILED",
            error >= FirstRefusal && error is <= NotEnoughPermissions and not NotInClan ? RefusalSeverity : ESeverity.Error,
            $"Failed to {Attempt} with error {error}");
    }
}
