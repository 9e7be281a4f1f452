using Billable.Engine.Injection;
using Billable.Framework.GameData.Users;
using Billable.Framework.Server;
using Newtonsoft.Json;

namespace Billable.Templates.CombatLog;

/// <summary>Asks for the fights. Beside the user id it carries the session, so that a server can tell who is asking.</summary>
public class CallRefreshCombatLog() : CallSessionBinded("CombatLog/RefreshData")
{
    [Inject]
    private readonly UserModel _user = null!;

    [JsonProperty("combatLog")]
    public List<CombatLogEntryDynamicModel>? Entries { get; private set; }

    protected override void OnSending()
    {
        AddParameter("id_user", _user.IdUser);
        AddParameter("time", ServerTime.Time);
        base.OnSending();
    }
}
