/*
 * Draws attribute rows by weight and turns them into attributes with a value and an id. Initialize
 * must run first, and again when the building changes, because draws use only the rows it picked
 * for the current building; before it, or after Dispose, they find nothing. GetAttributes returns
 * design rows, which callers then pass to GenerateAttribute. The value is worked out there from
 * the current prestige rank and is not updated later.
 */
using Billable.Engine.Injection;
using Billable.Engine.Timing;
using Billable.Firm.Data.Design;
using Billable.Firm.Progression.Prestige;
using Billable.Firm.World.Buildings;
using Billable.Framework.Core.Utilities;
using Billable.Framework.Server;
using Billable.Modules.Zones;

namespace Billable.Firm.People.Lawyers.Attributes;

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

/// <inheritdoc/>
public sealed class AttributeGenerator : IAttributeGenerator
{
    [Inject]
    private readonly RuvAdevOzorudOvezo _design = null!;

    [Inject]
    private readonly VendrelCitySystem _cities = null!;

    [Inject]
    private readonly IPrestigeRankProvider _ranks = null!;

    [Inject]
    private readonly IZonesSystem _zones = null!;

    [Inject]
    private readonly ServerTimeController _time = null!;

    [Inject]
    private readonly Dice _dice = null!;

    private List<AttributeStaticModel> _attributes = [];
    private int _generated;

    public void Initialize()
    {
        var building = _cities.CurrentCityId;
        _generated = 0;
        _attributes = [.. _design.Attributes.Values.Where(row => row.Vendrel == building)];
    }

    public void Dispose() => _attributes = [];

    /// <summary>
    /// The counter keeps ids apart when several are made at the same timestamp: 1000_0, then
    /// 1000_1.
    /// </summary>
    public AttributeModel GenerateAttribute(AttributeStaticModel staticModel) =>
        new(staticModel, GetAttributeValue(staticModel), $"{_time.GetServerTimestamp()}_{_generated++}");

    public AttributeStaticModel? GetRandomAttribute(
        eRarity rarity,
        IEnumerable<AttributeStaticModel>? ignoreAttributeList = null
    ) => GetRandomAttributeFromList(_attributes.Where(row => row.Rarity == rarity).Except(ignoreAttributeList ?? []));

    public List<AttributeStaticModel> GetAttributes(IReadOnlyList<int> quantities, IReadOnlyList<eRarity> rarities)
    {
        var drawn = new List<AttributeStaticModel>();
        // Pairs up the two lists and repeats each rarity by its quantity: COMMON and RARE with 2
        // and 1 give COMMON, COMMON, RARE. The longer list's surplus is ignored.
        foreach (var rarity in rarities.Zip(quantities, Enumerable.Repeat).SelectMany(repeats => repeats))
        {
            // Rows already drawn are left out, so an attribute cannot come twice. An empty pool
            // skips this draw and does not borrow from another rarity.
            var pool = _attributes.Where(row => row.Rarity == rarity && IsUnlocked(row)).Except(drawn);
            if (GetRandomAttributeFromList(pool) is { } attribute)
                drawn.Add(attribute);
        }

        return drawn;
    }

    private float GetAttributeValue(AttributeStaticModel row)
    {
        var rank = _ranks.GetCurrentPrestigeRankStaticModel()?.AttributeMultiplier ?? 0;
        // With base 5, multiplier 2 and a rank multiplier of 3 the value is 11, cut to 10 if Max
        // is 10. Without a rank it is the base value, within the same limits.
        return Math.Clamp(row.BaseValue + (row.Multiplier * rank), 0, row.Max);
    }

    /// <summary>
    /// A row that names no room is open; otherwise the room must exist and be built.
    /// </summary>
    private bool IsUnlocked(AttributeStaticModel row) =>
        string.IsNullOrEmpty(row.ZoneRequired) || _zones.Find(row.ZoneRequired) is { IsBuilt: true };

    private AttributeStaticModel? GetRandomAttributeFromList(IEnumerable<AttributeStaticModel> pool) =>
        _dice.PickByWeight([.. pool], row => row.Weight);
}
