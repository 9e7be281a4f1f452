/*
 * Fetches the player's fights and searches those received last. RefreshData sends a call and, when
 * the reply brings a list, replaces the whole content of the warehouse; FindEntries reads that
 * warehouse and never asks the server. Until a refresh has succeeded there may thus be nothing to
 * find.
 */
using Autofac;
using Billable.Engine.Injection;
using Billable.Framework.GameData.Warehouses;
using Billable.Framework.Server;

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

/// <inheritdoc/>
public sealed class CombatLogSystem(IWarehouse<ICombatLogEntry> entries, CallFactory calls) : ICombatLogSystem
{
    public void RefreshData(Action<bool>? onServerReply) =>
        calls
            .Create<CallRefreshCombatLog>()
            .Call(
                call =>
                {
                    // A reply without a list keeps the old entries and still reports success,
                    // while an empty list clears them.
                    if (call.Entries is { } received)
                    {
                        entries.Clear();
                        received.ForEach(record => entries.Register(record.Id, new CombatLogEntry(record)));
                    }

                    // Comes after the entries are in place, so the callback can search them at
                    // once.
                    onServerReply?.Invoke(true);
                },
                _ => onServerReply?.Invoke(false)
            );

    /// <summary>
    /// Each filter names what to reject. A victory is dropped only when the filter is Defeat, so
    /// None lets both outcomes through; attack and defense work alike.
    /// </summary>
    public IEnumerable<ICombatLogEntry> FindEntries(
        string? contextFilter,
        EVictoryFilter victoryFilter,
        ETypeFilter typeFilter
    ) =>
        entries.Find(entry =>
            (string.IsNullOrEmpty(contextFilter) || entry.Context == contextFilter)
            && victoryFilter != (entry.IsVictory ? EVictoryFilter.Defeat : EVictoryFilter.Victory)
            && typeFilter != (entry.IsDefense ? ETypeFilter.Attack : ETypeFilter.Defense)
        );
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
