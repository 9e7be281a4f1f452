/*
 * Stores characters, resolves their evolution targets by lookup among themselves and answers level
 * queries, with null for an unknown character.
 */
using Billable.Framework.GameData.Users;
using Billable.Framework.GameData.Warehouses;

namespace Billable.Templates.Characters;

/// <summary>Links each character to the one it evolves into.</summary>
public sealed class CharacterWarehouse : DataWarehouse<Character>, ICharacterLevels
{
    public override bool ResolveReferences(Character model)
    {
        if (string.IsNullOrEmpty(model.Template.EvolutionTarget))
            return true;
        model.EvolutionTarget = Find(model.Template.EvolutionTarget);
        // False tells the caller that a target is named but not found.
        return model.EvolutionTarget is not null;
    }

    public int? GetLevel(string characterId) => Find(characterId)?.Level;
}
