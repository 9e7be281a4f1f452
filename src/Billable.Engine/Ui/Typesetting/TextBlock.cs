using System.Numerics;
using System.Runtime.InteropServices;

namespace Billable.Engine.Ui.Typesetting;

/// <summary>A label's text, broken into lines and placed.</summary>
public sealed class TextBlock
{
    /// <summary>As a fraction of the font size.</summary>
    public const float LineHeight = 1.25f;

    // Puts the middle of a capital letter in the middle of its line.
    private const float Baseline = 0.98f;
    private const float Tolerance = 0.02f;

    // The least that a wrapped text's last line should have of its longest line's width.
    private const float LastLineShare = 0.22f;
    private const float CentredLastLineShare = 0.55f;

    private readonly List<Glyph> _source = [];
    private readonly List<Glyph> _placed = [];
    private readonly List<Line> _lines = [];
    private Glyph _ellipsis;
    private TextFrame? _frame;

    public ReadOnlySpan<Glyph> Glyphs => CollectionsMarshal.AsSpan(_placed);

    /// <summary>The size after any shrinking.</summary>
    public float FontSize { get; private set; }

    public int LineCount => _lines.Count;

    /// <summary>Whether the text did not fit even at its smallest size.</summary>
    public bool IsClipped { get; private set; }

    /// <summary>What the lines cover, from the bottom left corner of the label, y up.</summary>
    public Box Bounds { get; private set; }

    internal int CharacterCount => _source.Count;

    /// <summary>The longest line if nothing wraps, as a multiple of the font size.</summary>
    internal float UnwrappedWidth { get; private set; }

    public override string ToString() =>
        string.Concat(_source.Select(glyph => glyph.Sprite is { } sprite ? $"[{sprite}]" : glyph.Character.ToString()));

    internal void Reset(string text, FontWeight weight, ITextMeasure measure)
    {
        _source.Clear();
        Markup.Parse(text, weight, measure, _source);
        _ellipsis = new Glyph('…', new GlyphStyle(weight, false, null), measure.Advance('…', weight));
        _frame = null;
        BreakLines(float.PositiveInfinity);
        UnwrappedWidth = WidestLine();
    }

    internal void Fit(TextFrame frame)
    {
        if (_frame == frame)
            return;
        _frame = frame;
        int room;
        for (FontSize = frame.FontSize; ; FontSize = Math.Max(FontSize - 1, frame.MinFontSize))
        {
            var splitsWord = BreakLines(frame.Size.X / FontSize + Tolerance);
            room = (int)
                Math.Min(frame.Size.Y / FontSize / LineHeight + 0.2f, frame.MaxLines > 0 ? frame.MaxLines : short.MaxValue);
            IsClipped = _source.Count > 0 && (splitsWord || _lines.Count > room);
            if (!IsClipped || FontSize <= frame.MinFontSize)
                break;
        }

        var isCut = _lines.Count > Math.Max(room, 1);
        if (isCut)
            CutAfter(Math.Max(room, 1), frame.Size.X / FontSize - _ellipsis.Advance);
        if (!float.IsFinite(frame.Size.Y))
            return;
        if (!IsClipped)
            FillLastLine(frame.Align == Align.Center ? CentredLastLineShare : LastLineShare);
        Place(frame, isCut);
    }

    /// <summary>Wraps ever earlier, on as many lines as before, until no short word is left alone at the end.</summary>
    private void FillLastLine(float share)
    {
        var lineCount = _lines.Count;
        if (lineCount == 1 || _source[_lines[^1].Start - 1].Character == '\n')
            return;

        while (_lines[^1].Width < share * WidestLine())
        {
            var width = WidestLine();
            var splitsWord = BreakLines(width - Tolerance);
            if (splitsWord || _lines.Count > lineCount || WidestLine() >= width)
            {
                BreakLines(width);
                return;
            }
        }
    }

    private float WidestLine()
    {
        var widest = 0f;
        foreach (var line in _lines)
            widest = Math.Max(widest, line.Width);
        return widest;
    }

    /// <summary>Whether a space lies inside something like "1h 5m", which is read as one word.</summary>
    private bool JoinsFigures(int space)
    {
        if (space + 1 == _source.Count || !char.IsDigit(_source[space + 1].Character))
            return false;

        var unit = space;
        while (unit > 0 && char.IsLetter(_source[unit - 1].Character))
            unit--;
        return unit > 0 && char.IsDigit(_source[unit - 1].Character);
    }

    /// <returns>Whether a word was longer than a line.</returns>
    private bool BreakLines(float width)
    {
        _lines.Clear();
        var start = 0;
        var pen = 0f;
        var splitsWord = false;
        Line? upToGap = null;
        for (var i = 0; i < _source.Count; i++)
        {
            var glyph = _source[i];
            if (glyph.Character == ' ' && !JoinsFigures(i))
                upToGap = new Line(start, i, pen);
            var overflows = glyph.Character != ' ' && i > start && pen + glyph.Advance > width;
            if (glyph.Character != '\n' && !overflows)
            {
                pen += glyph.Advance;
                if (glyph.Character == '-' && i > start && char.IsLetter(_source[i - 1].Character))
                    upToGap = new Line(start, i + 1, pen);
                continue;
            }

            var wraps = glyph.Character != '\n';
            var line = (wraps ? upToGap : null) ?? new Line(start, i, pen);
            splitsWord |= wraps && upToGap is null;
            _lines.Add(line);
            start = _source[line.End].Character is ' ' or '\n' ? line.End + 1 : line.End;
            i = start - 1;
            pen = 0;
            upToGap = null;
        }

        _lines.Add(new Line(start, _source.Count, pen));
        return splitsWord;
    }

    private void CutAfter(int lineCount, float width)
    {
        _lines.RemoveRange(lineCount, _lines.Count - lineCount);
        var start = _lines[^1].Start;
        var end = start;
        var pen = 0f;
        for (; end < _source.Count && _source[end].Character != '\n' && pen + _source[end].Advance <= width; end++)
            pen += _source[end].Advance;
        _lines[^1] = new Line(start, end, pen + _ellipsis.Advance);
    }

    private void Place(TextFrame frame, bool isCut)
    {
        _placed.Clear();
        var height = _lines.Count * FontSize * LineHeight;
        var widest = WidestLine() * FontSize;
        var top = frame.VerticalAlign.Lead(frame.Size.Y - height);
        var pen = Vector2.Zero;
        for (var row = 0; row < _lines.Count; row++)
        {
            var line = _lines[row];
            pen = new Vector2(
                frame.Align.Lead(frame.Size.X - line.Width * FontSize),
                top + (row * LineHeight + Baseline) * FontSize
            );

            // The space or break that ended the line is kept, so that glyphs count like characters.
            for (var i = line.Start; i < (row + 1 < _lines.Count ? _lines[row + 1].Start : line.End); i++)
            {
                _placed.Add(_source[i] with { Position = pen });
                pen.X += _source[i].Advance * FontSize;
            }
        }

        if (isCut)
            _placed.Add(_ellipsis with { Position = pen });
        Bounds = Box.At(frame.Align.Lead(frame.Size.X - widest), frame.Size.Y - top - height, widest, height);
    }

    private readonly record struct Line(int Start, int End, float Width);
}
