using System.Diagnostics.CodeAnalysis;

namespace Billable.Engine.Ui;

/// <summary>A picture by name: a drawing in <c>content/icons</c>, or else one of an <see cref="ISpriteSource"/>.</summary>
public sealed record Sprite(string Name)
{
    /// <summary>The SVG text of a sprite that did not ship with the game. Its name must be no other drawing's.</summary>
    public string? Drawing { get; init; }

    [return: NotNullIfNotNull(nameof(name))]
    public static implicit operator Sprite?(string? name) => name is null ? null : new Sprite(name);

    public override string ToString() => Name;
}
