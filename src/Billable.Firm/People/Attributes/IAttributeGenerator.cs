namespace Billable.Firm.People.Attributes;

/// <summary>Draws attributes of the loaded building and gives them their value.</summary>
public interface IAttributeGenerator
{
    void Initialize();

    void Dispose();

    AttributeModel GenerateAttribute(AttributeStaticModel staticModel);

    /// <summary>Any attribute of a rarity, unlocked or not; null when there is none.</summary>
    AttributeStaticModel? GetRandomAttribute(eRarity rarity, IEnumerable<AttributeStaticModel>? ignoreAttributeList = null);

    /// <summary>Different unlocked attributes, so many of each rarity; fewer when the building runs out of them.</summary>
    List<AttributeStaticModel> GetAttributes(IReadOnlyList<int> quantities, IReadOnlyList<eRarity> rarities);
}
