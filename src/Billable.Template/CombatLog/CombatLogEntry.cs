/*
 * Describes one past fight in two layers. CombatLogEntryDynamicModel is the record that Json.NET
 * fills from a reply, and CombatLogEntry wraps it as a model that the warehouse can hold.
 * ICombatLogEntry works out the rest from Data on each read, so nothing is copied and a change to
 * the record shows at once. CombatLogSystem makes the wrappers and registers them under the
 * record's id.
 */
using Billable.Engine.Diagnostics;
using Billable.Framework.Core.Views;
using Billable.Framework.GameData.Warehouses;
using Newtonsoft.Json;

namespace Billable.Templates.CombatLog;

/// <summary>One fight, as the server describes it.</summary>
public class CombatLogEntryDynamicModel
{
    [JsonProperty("id")]
    public string Id { get; set; } = "";

    [JsonProperty("time")]
    public int Time { get; set; }

    [JsonProperty("opponentId")]
    public string? OpponentId { get; set; }

    [JsonProperty("opponentNick")]
    public string? OpponentNick { get; set; }

    [JsonProperty("opponentElo")]
    public int OpponentElo { get; set; }

    [JsonProperty("opponentLevel")]
    public int OpponentLevel { get; set; }

    [JsonProperty("opponentClanId")]
    public string? OpponentClanId { get; set; }

    [JsonProperty("opponentClanName")]
    public string? OpponentClanName { get; set; }

    /// <summary>
    /// Has no setter: Json.NET adds to the existing dictionary, which stays empty rather than null
    /// when the reply leaves the field out. The two delta maps below work the same way.
    /// </summary>
    [JsonProperty("opponentClanVisuals")]
    public OrderedDictionary<string, string> OpponentClanVisuals { get; } = [];

    [JsonProperty("context")]
    public string? Context { get; set; }

    [JsonProperty("isVictory")]
    public bool IsVictory { get; set; }

    [JsonProperty("eloDelta")]
    public int EloDelta { get; set; }

    [JsonProperty("resourceDeltas")]
    public OrderedDictionary<string, int> ResourceDeltas { get; } = [];

    [JsonProperty("itemDeltas")]
    public OrderedDictionary<string, int> ItemDeltas { get; } = [];

    [JsonProperty("isDefense")]
    public bool IsDefense { get; set; }

    [JsonProperty("isRevenge")]
    public bool IsRevenge { get; set; }

    [JsonProperty("isRevengeAvailable")]
    public bool IsRevengeAvailable { get; set; }
}

/// <summary>The live view of a fight, from the player's side.</summary>
public interface ICombatLogEntry : IModel
{
    CombatLogEntryDynamicModel Data { get; }

    /// <summary>
    /// This and the members below are default interface members, so they are reached through
    /// ICombatLogEntry and not through a variable of type CombatLogEntry.
    /// </summary>
    int Time => Data.Time;

    string? OpponentId => Data.OpponentId;

    string? OpponentNick => Data.OpponentNick;

    int OpponentElo => Data.OpponentElo;

    int OpponentLevel => Data.OpponentLevel;

    string? OpponentClanId => Data.OpponentClanId;

    string? OpponentClanName => Data.OpponentClanName;

    IEnumerable<string> OpponentClanVisualElements => Data.OpponentClanVisuals.Keys;

    string? Context => Data.Context;

    bool IsVictory => Data.IsVictory;

    /// <summary>
    /// There are two outcomes only: a record whose reply left out isVictory counts as a defeat.
    /// </summary>
    bool IsDefeat => !IsVictory;

    int EloDelta => Data.EloDelta;

    IEnumerable<string> ResourceIds => Data.ResourceDeltas.Keys;

    IEnumerable<string> ItemIds => Data.ItemDeltas.Keys;

    bool IsDefense => Data.IsDefense;

    bool IsAttack => !IsDefense;

    bool IsRevenge => Data.IsRevenge;

    bool IsRevengeAvailable => Data.IsRevengeAvailable;

    /// <summary>
    /// A resource that the fight did not touch gives 0.
    /// </summary>
    int GetResourceDelta(string resourceId) => Data.ResourceDeltas.GetValueOrDefault(resourceId);

    int GetItemDelta(string itemId) => Data.ItemDeltas.GetValueOrDefault(itemId);

    string GetOpponentClanVisual(string elementId)
    {
        // An unknown element is logged and gives an empty string, so callers need no null check. A
        // stored null gives the same without a warning.
        if (!Data.OpponentClanVisuals.TryGetValue(elementId, out var visual))
            Log.Warning($"No visual element {elementId} found in combat log entry {Id} for the opponents clan.");
        return visual ?? "";
    }
}

/// <inheritdoc/>
public sealed class CombatLogEntry(CombatLogEntryDynamicModel data) : ICombatLogEntry
{
    public CombatLogEntryDynamicModel Data => data;

    public string Id
    {
        get => data.Id;
        // Writes through to the record, so Id and Data.Id cannot differ.
        set => data.Id = value;
    }
}

/// <summary>
/// Closes the generic warehouse over the interface, which gives the installer a concrete type to
/// bind.
/// </summary>
public sealed class CombatLogEntryWarehouse : DataWarehouse<ICombatLogEntry>;
