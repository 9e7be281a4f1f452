namespace Billable.Framework.GameData.Users;

/// <summary>What resources cost in the premium currency, in a game that sells them.</summary>
public interface IPremiumPrices
{
    int GetPremiumPrice(string resourceName, int amount);
}

/// <summary>The levels of the player's characters, in a game that has them.</summary>
public interface ICharacterLevels
{
    int? GetLevel(string characterId);
}
