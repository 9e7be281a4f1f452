/*
 * Joins a character's fixed template with its saved data, and keeps the stats that its items
 * modify. The constructor computes health, lets a subclass add stats, then equips the items of the
 * inventories that affect their owner. After that, equipping and unequipping must go through the
 * methods here, which change the item list and the stat modifiers together. Level, experience,
 * fragments and health are read from and written to the saved data.
 */
using Billable.Engine.Diagnostics;
using Billable.Framework.GameData.Players;
using Billable.Templates.Collections;
using Billable.Templates.Items;
using Billable.Templates.Stats;

namespace Billable.Templates.Characters;

/// <summary>A character that the player owns. Its stats are worked out once, for the level it has when it is made.</summary>
public class Character
{
    private readonly IReadOnlyDictionary<string, Inventory> _inventories;
    private readonly List<Item> _equippedItems = [];

    /// <param name="inventories">By template id.</param>
    public Character(
        CharacterStaticModel template,
        CharacterDynamicModel data,
        IReadOnlyDictionary<string, LevelingStaticModel> leveling,
        IReadOnlyDictionary<string, Inventory> inventories
    )
    {
        // Template and Data are set before the calculation below, which reads MaxLevel and Level
        // from them.
        Template = template;
        Data = data;
        Leveling = leveling;
        _inventories = inventories;
        // Throws if the leveling table has no curve under the template's HpCurve.
        var health = CalculateStatValue(template.HP, leveling[template.HpCurve ?? ""].Curve);
        Stats = new StatsCollection(new Stat(StatType.MAX_HP, health), new Stat(StatType.HP, health));
        // A virtual call from the constructor: an override runs before the body of its own class's
        // constructor, so it can't use what that body sets.
        SetupStats();
        EquipAllItems();
    }

    public CharacterStaticModel Template { get; }

    public CharacterDynamicModel Data { get; }

    public Character? EvolutionTarget { get; set; }

    public string Id => Data.Id ?? "";

    public string TemplateId => Template.Id;

    public string? Name => Template.Name;

    public int Rarity => Template.Rarity;

    public int MaxLevel => Template.MaxLevel;

    public IReadOnlyList<string> InventoriesIDs => Data.Inventories ?? [];

    public int Level
    {
        get => Data.Level.Value;
        set => Data.Level.Value = value;
    }

    public int ExperiencePoints
    {
        get => Data.Xp.Value;
        set => Data.Xp.Value = value;
    }

    public int Fragments
    {
        get => Data.Fragments;
        set => Data.Fragments = value;
    }

    /// <summary>The saved health, which is independent of the <see cref="StatType.HP"/> stat.</summary>
    public int HealthPoints
    {
        get => Data.CurrentHealth;
        set => Data.CurrentHealth = value;
    }

    protected IReadOnlyDictionary<string, LevelingStaticModel> Leveling { get; }

    protected StatsCollection Stats { get; }

    public IStat GetStat(StatType type) => Stats.GetStat(type);

    public float GetStatValue(StatType type) => GetStat(type).GetCurrentValue();

    public void EquipItem(Item? item)
    {
        // A null item is logged and skipped, so one gap in a list doesn't stop the others.
        if (item is null)
        {
            Log.Warning("#Item# trying to add null item");
            return;
        }

        Stats.AddModifierList(item.Modifiers);
        _equippedItems.Add(item);
    }

    /// <summary>
    /// Modifiers are taken off only if the item was in the list, so the stats can't lose what they
    /// never gained. An item equipped twice must be unequipped twice.
    /// </summary>
    public void UnEquipitem(Item item)
    {
        if (_equippedItems.Remove(item))
            Stats.RemoveModifierList(item.Modifiers);
        else
            Log.Error("#Item# trying to delete unequiped item");
    }

    public void EquipItems(IEnumerable<Item> items) => items.ToList().ForEach(EquipItem);

    /// <summary>
    /// The copy matters: EquipAllItems passes the very list that UnEquipitem shrinks, and walking
    /// it directly would throw.
    /// </summary>
    public void UnEquipItems(IEnumerable<Item> items) => items.ToList().ForEach(UnEquipitem);

    public override string ToString() => $"{Id}[{TemplateId}]";

    /// <summary>The place to add further stats, before any item is equipped.</summary>
    protected virtual void SetupStats() { }

    protected void EquipAllItems()
    {
        // Takes everything off first, so that a repeated call doesn't add the same modifiers
        // twice.
        UnEquipItems(_equippedItems);
        EquipItems(
            _inventories.Values.Where(inventory => inventory.IsOwnerAffected).SelectMany(inventory => inventory.GetItems())
        );
    }

    protected Inventory? GetInventoryByTemplate(string inventoryTemplateID) =>
        _inventories.GetValueOrDefault(inventoryTemplateID);

    /// <param name="statLimits">The value at the bottom of the curve, and at its top.</param>
    protected float CalculateStatValue(IReadOnlyList<int> statLimits, IReadOnlyList<float> curve)
    {
        // Integer division picks the curve point: level 5 of 10 on a curve of 5 points gives 25 /
        // 10 = 2. At the top level the index equals the count, one past the last point, and
        // Nearest has to resolve it. A MaxLevel of 0 would divide by zero, so it takes index 0.
        var point = curve.Nearest(MaxLevel == 0 ? 0 : Level * curve.Count / MaxLevel);
        // Interpolates between the limits and rounds up: limits 10 and 21 at point 0.25 give
        // 12.75, hence 13.
        return MathF.Ceiling(((statLimits[1] - statLimits[0]) * point) + statLimits[0]);
    }
}
