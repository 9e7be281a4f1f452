/*
 * Joins an item's shared definition with the player's own record of it. Type and categories are
 * parsed once at construction, while id, quantity and level are read from the record each time.
 * Modifiers are a computed list that Refresh rebuilds from the record's stats.
 */
using System.Collections.Immutable;
using Billable.Framework.Core.Utilities;
using Billable.Framework.Core.Views;
using Billable.Framework.GameData.Items;
using Billable.Templates.Stats;

namespace Billable.Templates.Items;

/// <summary>An item or a stack of them. Changing it changes the player's record.</summary>
public class Item : IModel
{
    public Item(ItemStaticModel template, ItemDynamicModel data)
    {
        Template = template;
        Data = data;
        // Only a missing type falls back to NONE; the categories have no such default.
        Type = EnumBaseType.Parse<ItemType>(template.Type ?? ItemType.NONE.Name);
        Categories = [.. template.Categories.Select(EnumBaseType.Parse<ItemCategory>)];
        // This reaches a virtual method from the constructor. An override finds Type and
        // Categories set, but nothing that a derived constructor's body assigns.
        Refresh();
    }

    public ItemStaticModel Template { get; }

    public ItemDynamicModel Data { get; }

    public ItemType Type { get; }

    public ImmutableArray<ItemCategory> Categories { get; }

    /// <summary>What it gives whoever has it equipped. They follow the record only at a <see cref="Refresh"/>.</summary>
    public IReadOnlyList<StatModifier> Modifiers { get; protected set; } = [];

    public string Id
    {
        get => Data.Id;
        set => Data.Id = value;
    }

    /// <summary>
    /// The setter checks no range, so callers compare amounts before they subtract.
    /// </summary>
    public int Quantity
    {
        get => Data.Quantity;
        set => Data.Quantity = value;
    }

    /// <summary>Counted from 1, unlike the record's.</summary>
    public int Level => Data.Level + 1;

    public string TemplateId => Template.Id;

    public bool IsStackable => Template.IsStackable;

    public int StackSize => Template.StackSize;

    public string? DescriptionKey => Template.DefinitionKey;

    /// <summary>The stats that this very item changes, as the server rolled them.</summary>
    public IReadOnlyList<string> StatsModified => Data.StatsModified ?? [];

    public IReadOnlyList<string> StatsModifiedValues => Data.StatsModifiedValues ?? [];

    /// <summary>The stats that its definition names.</summary>
    public IReadOnlyList<string> StatsStaticModified => Template.StatsModified;

    public IReadOnlyList<string> StatsStaticModifiedValues => Template.StatsModifiedValues;

    public IReadOnlyList<string> CraftingMaterials => Template.CraftingMaterials;

    public IReadOnlyList<int> CraftingAmount => Template.CraftingAmount;

    public string? GetCraftingCurrency() => Template.CraftingCurrency;

    public int GetCraftingCost() => Template.CraftingCost;

    /// <summary>
    /// Changes the record alone; Modifiers stay as they were until Refresh runs.
    /// </summary>
    public virtual void LevelUp() => Data.Level++;

    public void Refresh() => CreateAndSetModifiers();

    protected virtual void CreateAndSetModifiers()
    {
        // Names and values pair by position, and the longer list's surplus is ignored: three names
        // with two values give at most two modifiers. Blank names and NONE are dropped. The
        // definition's own stats are not included.
        Modifiers =
        [
            .. from entry in StatsModified.Zip(StatsModifiedValues, (name, value) => (name, value))
            where !string.IsNullOrEmpty(entry.name)
            let stat = EnumBaseType.Parse<StatType>(entry.name)
            where stat != StatType.NONE
            select StatModifierFactory.Parse(entry.value, stat, permanent: false, round: false, EStatValueType.Equipped),
        ];
    }
}
