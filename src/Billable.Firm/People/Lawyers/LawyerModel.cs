/*
 * Holds what changes about one lawyer. Counts, rarity and bonuses are worked out from the private
 * attribute list at each read, so they cannot fall out of step with it.
 */
using Billable.Firm.People.Lawyers.Attributes;

namespace Billable.Firm.People.Lawyers;

/// <summary>A lawyer's salary, mood and attributes.</summary>
public sealed class LawyerModel(int id, ZodPeopleStaticModel template) : ZodPeopleModel(id, template)
{
    private readonly List<AttributeModel> _attributes = [];

    /// <summary>Per game hour, before bonuses. For a candidate, the opening offer.</summary>
    public float BaseSalary { get; set; } = 10;

    /// <summary>The server's id of a lawyer won from a spin.</summary>
    public string? ExchangeId { get; set; }

    public string? Season { get; set; }

    public string UniqueId { get; set; } = "";

    public bool HiredThisSession { get; set; }

    public bool Hired { get; set; }

    public bool Greedy { get; set; }

    public eLawyerHappinessState PreviousState { get; private set; } = eLawyerHappinessState.NEUTRAL;

    public eLawyerHappinessState CurrentState { get; private set; } = eLawyerHappinessState.NEUTRAL;

    /// <summary>
    /// Follows the exchange id, so blanking the id turns the lawyer into an ordinary one whom the
    /// firm can dismiss without the server.
    /// </summary>
    public bool FromGacha => !string.IsNullOrEmpty(ExchangeId);

    public IReadOnlyList<AttributeModel> Attributes => _attributes;

    /// <summary>
    /// FindAll builds a new list, so changing the result leaves the lawyer as they were.
    /// </summary>
    public List<AttributeModel> NormalAttributes => _attributes.FindAll(attribute => !attribute.IsTrained);

    public int AttributeCount => _attributes.Count;

    public int TrainedAttributesCount => _attributes.Count(attribute => attribute.IsTrained);

    public int NormalAttributeCount => AttributeCount - TrainedAttributesCount;

    /// <summary>
    /// Trained attributes do not count. The appended COMMON gives Max a value when there are no
    /// normal attributes, where it would otherwise throw.
    /// </summary>
    public eRarity Rarity => NormalAttributes.Select(attribute => attribute.StaticModel.Rarity).Append(eRarity.COMMON).Max();

    public void SetState(eLawyerHappinessState state)
    {
        // Coming from UNKNOWN, both states take the new mood, so no change of mood shows. From
        // NEUTRAL to ANGRY, the previous state is NEUTRAL.
        PreviousState = CurrentState == eLawyerHappinessState.UNKNOWN ? state : CurrentState;
        CurrentState = state;
    }

    /// <summary>
    /// Adds up normal and trained attributes that match both stat and type: values of 0.1 and 0.2
    /// give 0.3, and no match gives 0.
    /// </summary>
    public float GetAttributeBonus(string stat, eAttributeType type)
    {
        var sum = 0f;
        foreach (var attribute in _attributes)
            sum +=
                attribute.StaticModel.AttributeType == type && attribute.StaticModel.StatToImprove == stat ? attribute.Value : 0;
        return sum;
    }

    public void AddAttribute(AttributeModel attribute) => _attributes.Add(attribute);

    public bool TryRemoveAttribute(AttributeModel attribute) => _attributes.Remove(attribute);

    public void AssignAttributes(IEnumerable<AttributeModel> attributes)
    {
        // Attributes exposes this same list, so passing a lawyer's own Attributes here would empty
        // them before they are copied.
        _attributes.Clear();
        _attributes.AddRange(attributes);
    }
}
