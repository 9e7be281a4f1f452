namespace Billable.Firm.Progression.Builders;

/// <summary>The colours of the builder teams, in the order the teams are gained.</summary>
public enum eZodBuilderType
{
    RED,
    BLUE,
    GREEN,
    BROWN,
}
