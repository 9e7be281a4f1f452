namespace Billable.Simulation.Soaking;

/// <summary>Something that must hold in any game does not.</summary>
public sealed class BrokenRuleException(string message) : Exception(message)
{
    public static void Require(bool holds, string otherwise)
    {
        if (!holds)
            throw new BrokenRuleException(otherwise);
    }
}
