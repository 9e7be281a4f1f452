using Billable.Framework.Core.Utilities;
using Billable.Framework.GameData;
using Billable.Framework.GameData.Users;
using Billable.Framework.GameData.Warehouses;
using Billable.Framework.Server;
using Billable.Templates.Characters;
using Billable.Templates.Collections;
using static Billable.Templates.Clans.EClanOperationError;

namespace Billable.Templates.Clans;

/// <inheritdoc/>
public sealed partial class ClanSystem(
    UserController user, IGameStaticModel staticModel, IGameDynamicModel dynamicModel, IWarehouse<IClan> clans,
    IWarehouse<Character> characters, ServerTimeController serverTime, GameSettings settings) : IClanSystem
{
    private readonly ExpirablePartialUniqueList<IClan> _cache = new(serverTime, settings.CLANS_CACHE_EXPIRATION_TIME);

    private UserModel Account => user.Model;

    private ConfigurationStaticModel Rules => staticModel.GetConfiguration() ?? new();

    public static string FromErrorToString(EClanOperationError error) => error switch
    {
        ServerUnknownError => "SERVER_UNKOWN_ERROR",
        _ when Enum.IsDefined(error) => System.Text.Json.JsonNamingPolicy.SnakeCaseUpper.ConvertName(error.ToString()),
        _ => "UNKNOWN_ERROR",
    };

    public bool IsMember() => Account.ClanId is not (null or "" or "none") && IsMember(Account.IdUser, Account.ClanId);

    public bool IsMember(string memberId, string? clanId) => clans.Find(clanId)?.Members.Any(member => member.Id == memberId) ?? false;

    public bool IsLeader() => IsMember() && IsLeader(Account.IdUser, Account.ClanId);

    public bool IsLeader(string memberId, string? clanId) => IsMember(memberId, clanId) && clans.Find(clanId)!.LeaderId == memberId;

    public bool CanKickPlayers() => IsLeader();

    public bool CanJoin() => CheckJoin() == None;

    public bool CanCreate() => CheckCreate() == None;

    public int CalculateRemainigTimeToJoin()
    {
        var afterLeaving = Account.ClanLeaveDate + TimeUtils.HoursToSeconds(Rules.ClanJoinMinHours);
        var afterExpulsion = Account.ClanExpelDate + TimeUtils.HoursToSeconds(Rules.ClanExpelMinHours);
        return Math.Max(0, Math.Max(afterLeaving, afterExpulsion) - serverTime.Time);
    }

    public void RefreshWarehouses()
    {
        if (dynamicModel is not IClansContainer container)
            return;

        foreach (var id in container.Clans)
        {
            if (clans.Find(id) is null && container.GetClan(id) is { } record)
                clans.Register(id, new Clan(record));
        }

        clans.ResolvePending();
    }

    private EClanOperationError CheckJoin() => IsMember() ? AlreadyInClan : CalculateRemainigTimeToJoin() > 0 ? ExitDelayNotExpired : None;

    private EClanOperationError CheckLeadership() => !IsMember() ? NotInClan : IsLeader() ? None : NotEnoughPermissions;

    private EClanOperationError CheckCreate()
    {
        if (IsMember())
            return AlreadyInClan;
        if (Rules.ClanCreationResource is { Length: > 0 } resource && user.GetResourceAmount(resource) < Rules.ClanCreationResourceAmount)
            return NotEnoughResources;
        return characters.Find($"MAIN_PLAYER-{Account.IdUser}")?.Level >= Rules.ClanCreationMinLevel ? None : NotEnoughLevel;
    }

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
        clans.Find(clanId) is { } clan && _cache.Contains(clan) && _cache.IsComplete(clan) && !_cache.IsExpired(clan) ? clan : null;
}
