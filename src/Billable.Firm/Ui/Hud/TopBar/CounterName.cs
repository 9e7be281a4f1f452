using System.Numerics;
using Billable.Engine.Input;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Hud.TopBar;

/// <summary>Says what a counter is, underneath it, while the pointer rests on it.</summary>
internal sealed class CounterName(Panel plate) : UiComponent, IPointerEnterHandler, IPointerExitHandler
{
    private const int SortingOrder = 900;

    public static void AddTo(Panel counter, string key)
    {
        var plate = Pill(Theme.Paper, Tag(key).Tinted(Theme.Ink)).Named("Name").Hidden();
        plate.Shape = Shapes.Floating;

        // A canvas of its own lifts it over the next line of counters.
        plate.Pinned(Anchor.Bottom, 0, -HeaderPieces.RowHeight).As(new Canvas { SortingOrder = SortingOrder });
        counter.With(plate).As(new CounterName(plate));
    }

    public void OnPointerEnter(PointerEvent pointer) => plate.Node.Active = true;

    public void OnPointerExit(PointerEvent pointer) => plate.Node.Active = false;

    protected override void OnDisabled() => plate.Node.Active = false;

    // The outermost counters would hang their names over the edge of a narrow window.
    protected override void OnLateUpdate()
    {
        if (!plate.Node.Active)
            return;

        var screen = Stage.Get<Screen>();
        var box = Rect.ScreenBox;
        var pixelsPerUnit = box.Size.X / Rect.Width;
        var reach = ((plate.Rect.Width / 2) + Space.Tight) * pixelsPerUnit;
        var middle = Math.Min(Math.Max(box.Center.X, reach), screen.Size.X - reach);
        plate.Rect.AnchoredPosition = new Vector2((middle - box.Center.X) / pixelsPerUnit, -HeaderPieces.RowHeight);
    }
}
