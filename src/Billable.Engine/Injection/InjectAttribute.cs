namespace Billable.Engine.Injection;

/// <summary>
/// Marks a field or property that the container fills after construction. Unlike constructor parameters, these may form cycles.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class InjectAttribute : Attribute
{
    /// <summary>Picks among several bindings of one type.</summary>
    public string? Id { get; init; }

    /// <summary>Leaves the member untouched when nothing is bound.</summary>
    public bool Optional { get; init; }
}
