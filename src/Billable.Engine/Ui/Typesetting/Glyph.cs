using System.Numerics;

namespace Billable.Engine.Ui.Typesetting;

/// <summary>What the tags say of a character. Without a colour it takes its label's.</summary>
public readonly record struct GlyphStyle(FontWeight Weight, bool Italic, Rgba? Color);

/// <summary>One character, or one sprite that stands in the text.</summary>
/// <param name="Advance">Its width as a fraction of the font size.</param>
/// <param name="Position">The start of its baseline, from the top left corner of the label, y down.</param>
public readonly record struct Glyph(
    char Character,
    GlyphStyle Style,
    float Advance,
    Sprite? Sprite = null,
    Vector2 Position = default
);

/// <summary>The room a text is set in, and how it may use it.</summary>
internal readonly record struct TextFrame(
    Vector2 Size,
    float FontSize,
    float MinFontSize,
    int MaxLines,
    Align Align,
    Align VerticalAlign
);
