namespace Billable.Firm.People.Lawyers.Attributes;

/// <summary>Higher is rarer, except that <see cref="TRAINING"/> only marks attributes that were bought.</summary>
public enum eRarity
{
    COMMON = 1,
    RARE,
    EPIC,
    TOKENS,
    TRAINING,
}

/// <summary>Whether an attribute helps the whole firm or only the lawyer's own office.</summary>
public enum eAttributeType
{
    GLOBAL,
    LOCAL,
}
