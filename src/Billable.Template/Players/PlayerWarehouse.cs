using Billable.Framework.GameData.Warehouses;
using Billable.Templates.Characters;

namespace Billable.Templates.Players;

/// <summary>Links each player to the characters they own. One with a character missing stays pending, with the others.</summary>
public sealed class PlayerWarehouse(IWarehouse<Character> characters) : DataWarehouse<Player>
{
    public override bool ResolveReferences(Player model)
    {
        var ids = model.Data.OwnedCharactersId ?? [];
        model.OwnedCharacters = [.. ids.Select(id => characters.Find(id)).OfType<Character>()];
        return model.OwnedCharacters.Count == ids.Length;
    }
}
