namespace Billable.Engine.Content;

/// <summary>A name in a content file that must match something else. It remembers its line for when it does not.</summary>
public readonly record struct Reference(string Name, ContentOrigin Origin)
{
    /// <param name="known">What the name may refer to.</param>
    /// <param name="kind">What such a thing is called in the error, such as "colour".</param>
    public T Resolve<T>(IReadOnlyDictionary<string, T> known, string kind) =>
        known.TryGetValue(Name, out var found) ? found : throw Unknown(kind);

    public ContentException Unknown(string kind) => Origin.Error($"unknown {kind} '{Name}'");

    public override string ToString() => Name;
}
