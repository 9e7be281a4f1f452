namespace Billable.Firm.People.Lawyers.Attributes;

/// <summary>Gives a rarity its name in data and assets.</summary>
public static class RarityNames
{
    extension(eRarity rarity)
    {
        /// <summary>How the server, and the names of colours, sprites and sounds, spell it.</summary>
        public string Key => rarity.ToString().ToLowerInvariant();
    }
}
