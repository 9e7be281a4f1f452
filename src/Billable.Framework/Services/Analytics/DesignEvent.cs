namespace Billable.Framework.Services.Analytics;

/// <summary>Something the player did or reached. A game's own events derive from it.</summary>
public class DesignEvent(
    string name,
    IReadOnlyDictionary<string, string>? parameters = null,
    IReadOnlyList<string>? categories = null,
    float? value = null
) : IEvent
{
    public string Name { get; protected init; } = name;

    public float? Value { get; protected init; } = value;

    public IReadOnlyDictionary<string, string>? Parameters { get; protected init; } = parameters;

    public IReadOnlyList<string>? Categories { get; protected init; } = categories;

    /// <summary>The categories and then the name, joined by colons.</summary>
    public string Id => string.Join(':', (Categories ?? []).Append(Name));
}
