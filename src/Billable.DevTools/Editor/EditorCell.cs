using System.Numerics;
using Billable.Engine;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.DevTools.Editor;

/// <summary>One label, button, field or separator of the overlay. It keeps a click until it is next drawn.</summary>
internal sealed class EditorCell : Component, IPointerClickHandler, IPointerDownHandler
{
    private readonly Label _label = Body();
    private readonly Panel _fill = Plate(Theme.Info.WithAlpha(0.5f), Shapes.Tile).Filling();
    private Panel _plate = null!;
    private bool _isClicked;

    /// <summary>Whether the press that is under way began here.</summary>
    public bool IsPressed { get; set; }

    public static EditorCell Build()
    {
        var cell = new EditorCell();
        cell._plate = Well(cell._fill, cell._label);
        return cell._plate.As(cell);
    }

    /// <summary>Answers whether it was clicked since it was last shown.</summary>
    public bool Show(string name, string text, Rgba color, float fontSize)
    {
        var isClicked = _isClicked && Node.Name == name;
        Node.Active = true;
        Node.Name = name;
        _label.Text = text;
        _label.FontSize = fontSize;
        _plate.Color = color;
        _fill.Node.Active = false;
        _isClicked = false;
        return isClicked;
    }

    /// <summary>How far along a point of the screen is, from 0 at the left edge to 1 at the right.</summary>
    public float ShareAt(Vector2 point)
    {
        var box = Node.Rect().ScreenBox;
        return Math.Clamp((point.X - box.Min.X) / box.Size.X, 0, 1);
    }

    /// <summary>Colours it from the left, until it is next shown.</summary>
    public void Fill(float share)
    {
        _fill.Node.Active = share > 0;
        _fill.Rect.AnchorMax = new Vector2(Math.Min(share, 1), 1);
    }

    /// <summary>Without a width it shares its line with its neighbours. With a height it is a bare bar.</summary>
    public void Resize(float? width, float? height)
    {
        this.Flex(width is null ? 1 : 0).Width(width ?? 0).Padded(height is null ? Space.Tight : Space.None);
        Node.Element().PreferredHeight = height;
        _label.Node.Active = height is null;
        _label.Align = width is null ? Align.Start : Align.Center;
    }

    public void OnPointerClick(PointerEvent pointer) => _isClicked = true;

    public void OnPointerDown(PointerEvent pointer) => IsPressed = true;
}
