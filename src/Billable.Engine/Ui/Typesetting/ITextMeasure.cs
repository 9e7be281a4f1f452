namespace Billable.Engine.Ui.Typesetting;

/// <summary>Tells how wide characters are.</summary>
public interface ITextMeasure
{
    /// <summary>How far the pen moves, as a fraction of the font size.</summary>
    float Advance(char character, FontWeight weight);

    bool HasGlyph(char character);
}
