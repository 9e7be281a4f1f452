using System.Numerics;
using Billable.Engine;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.DevTools.Editor;

/// <summary>One label, button or field of the overlay. It keeps a click until it is next drawn.</summary>
internal sealed class EditorCell : Component, IPointerClickHandler
{
    private readonly Label _label = Body();
    private Panel _plate = null!;
    private Vector2? _click;

    public static EditorCell Build()
    {
        var cell = new EditorCell();
        cell._plate = Well(cell._label).Padded(Space.Tight).Flex().Width(0);
        return cell._plate.As(cell);
    }

    /// <summary>Where it was clicked since it was last shown, from 0 at its left edge to 1 at its right.</summary>
    public float? Show(string name, string text, Rgba color)
    {
        var click = Node.Name == name ? _click : null;
        Node.Active = true;
        Node.Name = name;
        _label.Text = text;
        _plate.Color = color;
        _click = null;
        return (click?.X - Node.Rect().ScreenBox.Min.X) / Node.Rect().ScreenBox.Size.X;
    }

    public void OnPointerClick(PointerEvent pointer) => _click = pointer.Position;
}
