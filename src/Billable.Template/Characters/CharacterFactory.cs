using Billable.Framework.GameData;
using Billable.Framework.GameData.Players;
using Billable.Framework.GameData.Warehouses;
using Billable.Templates.Items;

namespace Billable.Templates.Characters;

/// <summary>Makes a game's own kind of character.</summary>
public interface ICharacterFactory<out TCharacter, in TTemplate, in TData>
{
    TCharacter Create(TTemplate template, TData data);
}

/// <summary>Makes a character with those of its inventories that exist; of two of one template, the first counts.</summary>
public sealed class CharacterFactory(IGameStaticModel staticModel, IWarehouse<Inventory> inventories)
    : ICharacterFactory<Character, CharacterStaticModel, CharacterDynamicModel>
{
    public Character Create(CharacterStaticModel template, CharacterDynamicModel data)
    {
        var owned = new OrderedDictionary<string, Inventory>();
        foreach (var inventory in (data.Inventories ?? []).Select(inventories.Find).OfType<Inventory>())
            owned.TryAdd(inventory.TemplateId, inventory);
        return new Character(template, data, staticModel.GetLeveling(), owned);
    }
}
