/*
 * Shows one document's icon with a number, a warning and a plus sign that callers switch
 * separately. Build must create it, since the parts are assigned while the row is put together.
 */
using System.Globalization;
using System.Numerics;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Rooms.Markers;

/// <summary>A kind of document with a count, inside a bubble.</summary>
public sealed class DocumentBubbleView : Component
{
    private Label _number = null!;
    private Component _alert = null!;
    private Component _plus = null!;

    public static DocumentBubbleView Build(string documentId)
    {
        var view = new DocumentBubbleView();
        // The id is lowered to match the icon names, so "ARCHIVE" asks for
        // "icon_resource_archive". Warning and plus are pinned to the icon and start hidden.
        var icon = Icon($"icon_resource_{documentId.ToLowerInvariant()}", IconSize.Small + Space.Tight)
            .With(
                view._alert = Icon("icon_warning", Space.Wide).Pinned(Anchor.TopLeft).Hidden(),
                view._plus = Icon("glyph_plus", Space.Wide).Tinted(Theme.Confirm).Pinned(Anchor.TopRight).Hidden()
            );
        return Row(icon, view._number = Number()).Gap(Space.Tight / 2).Named(documentId).As(view);
    }

    public void SetValueText(int value) => _number.Text = value.ToString(CultureInfo.InvariantCulture);

    public void Show()
    {
        Node.Active = true;
        // Restores full size as well, whatever scale the bubble was left with.
        Transform.LocalScale = Vector3.One;
    }

    public void Hide() => Node.Active = false;

    public void AlertSetActive(bool active) => _alert.Node.Active = active;

    public void PlusSetActive(bool active) => _plus.Node.Active = active;

    public void NumberSquareSetActive(bool active) => _number.Node.Active = active;
}
