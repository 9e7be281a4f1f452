using Autofac;
using Billable.Engine.Injection;
using Billable.Framework.GameData.Users;
using Billable.Framework.GameData.Warehouses;
using Billable.Framework.Server;
using Newtonsoft.Json;

namespace Billable.Templates.CombatLog;

public enum EVictoryFilter
{
    None,
    Victory,
    Defeat,
}

public enum ETypeFilter
{
    None,
    Attack,
    Defense,
}

/// <summary>The player's past fights.</summary>
public interface ICombatLogSystem
{
    void RefreshData(Action<bool>? onServerReply);

    /// <summary>An empty context stands for all of them.</summary>
    IEnumerable<ICombatLogEntry> FindEntries(string? contextFilter, EVictoryFilter victoryFilter, ETypeFilter typeFilter);
}

/// <summary>Asks for the fights. Beside the user id it carries the session, so that a server can tell who is asking.</summary>
public class CallRefreshCombatLog() : CallSessionBinded("CombatLog/RefreshData")
{
    [Inject] private readonly UserModel _user = null!;

    [JsonProperty("combatLog")] public List<CombatLogEntryDynamicModel>? Entries { get; private set; }

    public override void Call(Action<CallBase>? onOk, Action<CallBase>? onFail)
    {
        AddParameter("id_user", _user.IdUser);
        AddParameter("time", ServerTime.Time);
        base.Call(onOk, onFail);
    }
}

/// <inheritdoc/>
public sealed class CombatLogSystem(IWarehouse<ICombatLogEntry> entries, CallFactory calls) : ICombatLogSystem
{
    public void RefreshData(Action<bool>? onServerReply) => calls.Create<CallRefreshCombatLog>().Send(
        call =>
        {
            if (call.Entries is { } received)
            {
                entries.Clear();
                received.ForEach(record => entries.Register(record.Id, new CombatLogEntry(record)));
            }

            onServerReply?.Invoke(true);
        },
        _ => onServerReply?.Invoke(false));

    public IEnumerable<ICombatLogEntry> FindEntries(string? contextFilter, EVictoryFilter victoryFilter, ETypeFilter typeFilter) =>
        entries.Find(entry =>
            (string.IsNullOrEmpty(contextFilter) || entry.Data.Context == contextFilter)
            && victoryFilter != (entry.IsVictory ? EVictoryFilter.Defeat : EVictoryFilter.Victory)
            && typeFilter != (entry.IsDefense ? ETypeFilter.Attack : ETypeFilter.Defense));
}

/// <summary>Binds the combat log.</summary>
public sealed class DiCombatLogInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Single<CombatLogEntryWarehouse>();
        builder.Single<CombatLogSystem>();
    }
}
