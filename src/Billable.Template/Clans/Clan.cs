/*
 * Wraps a clan's server record in an object that reads it on each access, so a change to the
 * record shows at once. Clan supplies the record and the id, and IClan derives the rest from them.
 * The warehouse holds clans, two events announce joining and leaving, and the enum names the
 * result codes.
 */
using Billable.Framework.Core.Messaging;
using Billable.Framework.Core.Views;
using Billable.Framework.GameData.Social;
using Billable.Framework.GameData.Warehouses;
using Billable.Framework.Server;

namespace Billable.Templates.Clans;

/// <summary>The live view of a clan.</summary>
public interface IClan : IModel
{
    ClanDynamicModel Data { get; }

    string? Name => Data.Name;

    string? Description => Data.Description;

    /// <summary>
    /// Null when no listed member has the leader's id.
    /// </summary>
    IClanMember? Leader => Members.FirstOrDefault(member => member.Id == LeaderId);

    string? LeaderId => Data.LeaderId;

    int Score => Data.Score;

    int MaxMembers => Data.MaxMembers;

    string? CountryCode => Data.CountryCode;

    int MembersCount => Data.MembersCount;

    IEnumerable<IClanMember> Members => Data.Members.Values;

    IEnumerable<string> VisualElements => Data.Visuals.Keys;

    string? GetVisualValue(string name) => Data.Visuals.GetValueOrDefault(name);
}

/// <inheritdoc/>
public sealed class Clan(ClanDynamicModel data) : IClan
{
    public ClanDynamicModel Data => data;

    public string Id
    {
        get => data.Id;
        set => data.Id = value;
    }
}

public sealed class ClanWarehouse : DataWarehouse<IClan>;

public readonly record struct ClanMemberJoinEvent(string ClanId) : IMessageBusEvent;

public readonly record struct ClanMemberLeaveEvent(string ClanId) : IMessageBusEvent;

/// <summary>How a clan operation ended. Any other code of the server or the connection is passed on as its number.</summary>
public enum EClanOperationError
{
    ServerUnknownError = ErrorCodes.NotImplemented,
    ServerException = ErrorCodes.UnexpectedException,
    /// <summary>
    /// The names below count up from None by one, so NotInClan is None + 7. Keep their order:
    /// server codes are cast to them and severities compare ranges.
    /// </summary>
    None = ErrorCodes.ClanNone,
    InvalidName,
    NameAlreadyInUse,
    NotEnoughLevel,
    NotEnoughResources,
    AlreadyInClan,
    ExitDelayNotExpired,
    NotInClan,
    NotEnoughPermissions,
    NoClanFound,
    MemberLimitReached,
}
