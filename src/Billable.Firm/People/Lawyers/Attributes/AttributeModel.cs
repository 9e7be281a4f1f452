using Billable.Firm.Data.Design;

namespace Billable.Firm.People.Lawyers.Attributes;

/// <summary>An attribute that a lawyer has or is offered. Its value is fixed when it is generated.</summary>
public sealed class AttributeModel(AttributeStaticModel staticModel, float value, string uniqueId)
{
    public AttributeStaticModel StaticModel => staticModel;

    public float Value => value;

    public string UniqueID => uniqueId;

    public bool IsTrained => staticModel.Rarity == eRarity.TRAINING;

    /// <summary>Attributes that the design data no longer has are dropped.</summary>
    public static List<AttributeModel> Restore(IEnumerable<AttributePersistentModel> records, RuvAdevOzorudOvezo design) =>
        [
            .. records
                .Select(record =>
                    design.GetAttribute(record.Id) is { } row ? new AttributeModel(row, record.Value, record.UniqueId) : null
                )
                .OfType<AttributeModel>(),
        ];

    public AttributePersistentModel Save() =>
        new()
        {
            Id = staticModel.Id,
            Value = value,
            UniqueId = uniqueId,
        };
}
