using System.Numerics;
using Billable.Engine;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.DevTools.Editor;

/// <summary>One label, button, field or separator of the overlay. It keeps a click until it is next drawn.</summary>
internal sealed class EditorCell : Component, IPointerClickHandler
{
    private readonly Label _label = Body();
    private Panel _plate = null!;
    private Vector2? _click;

    public static EditorCell Build()
    {
        var cell = new EditorCell();
        cell._plate = Well(cell._label);
        return cell._plate.As(cell);
    }

    /// <summary>Where it was clicked since it was last shown, from 0 at its left edge to 1 at its right.</summary>
    public float? Show(string name, string text, Rgba color, float fontSize)
    {
        var click = Node.Name == name ? _click : null;
        Node.Active = true;
        Node.Name = name;
        _label.Text = text;
        _label.FontSize = fontSize;
        _plate.Color = color;
        _click = null;
        return (click?.X - Node.Rect().ScreenBox.Min.X) / Node.Rect().ScreenBox.Size.X;
    }

    /// <summary>Without a width it shares its line with its neighbours. With a height it is a bare bar.</summary>
    public void Resize(float? width, float? height)
    {
        this.Flex(width is null ? 1 : 0).Width(width ?? 0).Padded(height is null ? Space.Tight : Space.None);
        Node.Element().PreferredHeight = height;
        _label.Node.Active = height is null;
        _label.Align = width is null ? Align.Start : Align.Center;
    }

    public void OnPointerClick(PointerEvent pointer) => _click = pointer.Position;
}
