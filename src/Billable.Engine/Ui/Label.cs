using System.Numerics;
using Billable.Engine.Injection;
using Billable.Engine.Ui.Typesetting;

namespace Billable.Engine.Ui;

/// <summary>Text that wraps, then shrinks, and only then is cut short. See <see cref="Markup"/> for its tags.</summary>
public sealed class Label : Graphic, IMeasurable
{
    [Inject]
    private readonly ITextMeasure _measure = FontMetrics.Shipped;

    private readonly TextBlock _block = new();
    private bool _isParsed;

    public string Text
    {
        get;
        set => SetText(ref field, value ?? "");
    } = "";

    public float FontSize
    {
        get;
        set => SetText(ref field, value);
    } = 36;

    /// <summary>How far the text may shrink to fit.</summary>
    public float MinFontSize
    {
        get;
        set => SetText(ref field, value);
    } = 30;

    public FontWeight Weight
    {
        get;
        set => SetText(ref field, value);
    }

    /// <summary>1 never wraps; 0 takes as many lines as it needs.</summary>
    public int MaxLines
    {
        get;
        set => SetText(ref field, value);
    }

    public Align Align
    {
        get;
        set => SetLook(ref field, value);
    }

    public Align VerticalAlign
    {
        get;
        set => SetLook(ref field, value);
    } = Align.Center;

    /// <summary>The width of a line around the letters, which keeps them readable over the world.</summary>
    public float Outline
    {
        get;
        set => SetLook(ref field, value);
    }

    public Rgba OutlineColor
    {
        get;
        set => SetLook(ref field, value);
    } = Rgba.Black;

    /// <summary>Shows only the first characters, each where it will stand when all are shown.</summary>
    public int MaxVisibleCharacters
    {
        get;
        set => SetLook(ref field, value);
    } = int.MaxValue;

    /// <summary>The number of characters, tags not counted.</summary>
    public int CharacterCount => Parsed.CharacterCount;

    /// <summary>The text without its tags.</summary>
    public string PlainText => Parsed.ToString();

    public override float Overhang => Outline * 2 + FontSize / 4;

    private TextBlock Parsed
    {
        get
        {
            if (!_isParsed)
                _block.Reset(Text, Weight, _measure);
            _isParsed = true;
            return _block;
        }
    }

    /// <summary>The text as it stands in a rectangle of this size. The result is reused by the next call.</summary>
    public TextBlock Typeset(Vector2 size)
    {
        Parsed.Fit(new TextFrame(size, FontSize, Math.Min(MinFontSize, FontSize), MaxLines, Align, VerticalAlign));
        return _block;
    }

    Extent IMeasurable.MeasureWidth() => new(0, Parsed.UnwrappedWidth * FontSize);

    Extent IMeasurable.MeasureHeight(float width)
    {
        // One line keeps its full height when it shrinks, so that a growing number does not move its neighbours.
        if (MaxLines == 1)
            return Extent.Exactly(FontSize * TextBlock.LineHeight);
        var block = Typeset(new Vector2(width, float.PositiveInfinity));
        return Extent.Exactly(block.LineCount * block.FontSize * TextBlock.LineHeight);
    }

    private void SetText<T>(ref T field, T value)
    {
        var before = field;
        if (!SetLook(ref field, value))
            return;
        _isParsed = false;
        SetLayout(ref before, value);
    }
}
