/*
 * Shows a text on a card and runs one action when clicked; Show replaces both together, so a
 * recycled row drops the action of its earlier entry.
 */
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Templates.Menus;

/// <summary>A row of text that can be clicked.</summary>
public sealed class TextCell : Component, IPointerClickHandler
{
    private readonly Label _text = Body();
    private Action? _onClick;

    public static Node Build()
    {
        var cell = new TextCell();
        return Card(cell._text).Justified(Align.Center).As(cell).Node;
    }

    public void Show(string text, Action onClick)
    {
        _text.Text = text;
        _onClick = onClick;
    }

    public void OnPointerClick(PointerEvent pointer) => _onClick?.Invoke();
}
