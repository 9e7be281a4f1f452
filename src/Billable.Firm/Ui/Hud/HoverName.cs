using System.Numerics;
using Billable.Engine.Input;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Hud;

/// <summary>Says what a counter or a wordless button is, beside it, while the pointer rests on it.</summary>
internal sealed class HoverName(Panel plate) : UiComponent, IPointerEnterHandler, IPointerExitHandler
{
    private const int SortingOrder = 900;
    private const float Distance = 72;

    /// <summary>Underneath the control.</summary>
    public static void AddTo(Component control, string key) => Add(control, Tag(key), Anchor.Bottom, -Distance);

    /// <summary>For a control near the bottom of the screen.</summary>
    public static HoverName AddOver(Component control, Label name) => Add(control, name, Anchor.Top, Distance);

    private static HoverName Add(Component control, Label name, Vector2 edge, float up)
    {
        var plate = Pill(Theme.Paper, name.Tinted(Theme.Ink)).Named("Name").Hidden();
        plate.Shape = Shapes.Floating;

        // A canvas of its own lifts it over its neighbours.
        plate.Pinned(edge, 0, up).As(new Canvas { SortingOrder = SortingOrder });
        return control.With(plate).As(new HoverName(plate));
    }

    public void OnPointerEnter(PointerEvent pointer) => plate.Node.Active = true;

    public void OnPointerExit(PointerEvent pointer) => plate.Node.Active = false;

    protected override void OnDisabled() => plate.Node.Active = false;

    // The outermost ones would hang their names over the edge of a narrow window.
    protected override void OnLateUpdate()
    {
        if (!plate.Node.Active)
            return;

        var screen = Stage.Get<Screen>();
        var box = Rect.ScreenBox;
        var pixelsPerUnit = box.Size.X / Rect.Width;
        var reach = ((plate.Rect.Width / 2) + Space.Tight) * pixelsPerUnit;
        var middle = Math.Min(Math.Max(box.Center.X, reach), screen.Size.X - reach);
        plate.Rect.AnchoredPosition = plate.Rect.AnchoredPosition with { X = (middle - box.Center.X) / pixelsPerUnit };
    }
}
