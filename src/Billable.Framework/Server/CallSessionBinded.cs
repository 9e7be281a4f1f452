using Billable.Engine.Injection;
using Billable.Framework.GameData;
using Billable.Framework.GameData.Users;
using Newtonsoft.Json;

namespace Billable.Framework.Server;

/// <summary>A call that carries the login session as its first parameter.</summary>
public abstract class CallSessionBinded : CallBase
{
    protected CallSessionBinded(string command)
        : base(command) => AddParameter(SessionParameter, "");

    [Inject]
    protected CoreServerSettings ServerSettings { get; } = null!;

    protected override void OnSending() => AddParameter(SessionParameter, ServerSettings.Session);
}

/// <summary>A session-bound call whose reply may update the account and the player's server state.</summary>
public abstract class CallPlayerState(string command) : CallSessionBinded(command)
{
    [Inject, JsonProperty("player")]
    public UserModel Player { get; } = null!;

    [Inject, JsonProperty("dynamicData")]
    public IGameDynamicModel DynamicData { get; } = null!;
}
