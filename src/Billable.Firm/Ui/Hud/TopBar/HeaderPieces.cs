using System.Numerics;
using Billable.Engine;
using Billable.Engine.Animation;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Framework.Ui;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Hud.TopBar;

/// <summary>The look that the top bar's counters share.</summary>
internal static class HeaderPieces
{
    public const string IsVisible = "IsVisible";
    public const float RowHeight = 72;

    private const float GaugeHeight = 10;

    public static Panel Counter(string name, Image icon, Label value, Slider? gauge, Component? trailing)
    {
        var counter = Pieces.Counter(icon, value, trailing).Named(name).Height(RowHeight);

        // It reaches halfway to its neighbours, so no click slips through the bar to a room behind it.
        var guard = Make("Guard", new Panel { Color = Rgba.Clear }).Filling(-Space.Wide / 2);
        counter.With(guard);
        guard.Node.SiblingIndex = 0;
        HoverName.AddTo(counter, $"UI_COUNTER_{name.ToUpperInvariant()}");
        if (gauge is null)
            return counter;
        value.FontSize = 40;
        gauge.Node.Require<Panel>().Color = Theme.White.WithAlpha(0.2f);
        return counter
            .Padded(new Insets(IconSize.Normal, 0, Space.Normal, GaugeHeight + 6))
            .With(gauge.Filling(new Insets(IconSize.Normal, RowHeight - GaugeHeight - 8, Space.Wide, 8)));
    }

    public static ShopButton PlusButton(string name, eFocusTarget target) =>
        Tappable(
            new ShopButton(target),
            name,
            Plate(Theme.Confirm, Shapes.Bar).Sized(IconSize.Tiny).With(Icon("glyph_plus").Filling(8))
        );

    /// <summary>Slides a counter in from above while "IsVisible" is set. It keeps its place in the row meanwhile.</summary>
    public static AnimatorController Sliding(Panel counter)
    {
        var group = counter.Grouped();
        return new AnimatorController("Counter").Follow(
            IsVisible,
            UIAnimations.StandardDuration,
            amount =>
            {
                group.Alpha = amount;
                group.BlocksRaycasts = amount > 0;
                counter.Rect.AnchoredPosition = new Vector2(0, (1 - amount) * Space.Loose);
            }
        );
    }
}
