/*
 * Builds the bar's tree and fits it to the window. The workforce counters form a group of their
 * own that moves as a whole between the first line and a second one, depending on the canvas
 * width. Below them hangs a column of notices, which is kept under the money counter. The late
 * update does both on each frame, so a resized window needs no call from outside.
 */
using System.Numerics;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Buttons;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Hud.TopBar;

public sealed partial class ZodHeader
{
    /// <summary>How far the bar's area reaches above the window.</summary>
    public const float Overhang = 90;

    private const float Narrow = 222;

    private StackLayout _firstLine = null!;
    private StackLayout _secondLine = null!;
    private StackLayout _notice = null!;
    private StackLayout _workforce = null!;

    /// <summary>To be placed in the UI system's top-bar area.</summary>
    public static ZodHeader Build()
    {
        var bar = new ZodHeader();
        bar._firstLine = Line(
            bar.ReputationWidget = ReputationWidget.Build(Widths.Price),
            bar.MoneyWidget = HeaderTabWidget.Build("Money", "icon_money", 360, eFocusTarget.FAMILY, ProgressBar(Theme.Confirm)),
            bar.GemsWidget = HeaderTabWidget.Build("Gems", "icon_gems", 300, eFocusTarget.COINS)
        );
        bar._workforce = Line(
            bar.TokensWidget = HeaderTabWidget.Build("Tokens", "icon_tokens", Narrow),
            bar._buildersTab = HeaderTabWidget.Build("Builders", "icon_builder", Narrow, eFocusTarget.BUILDERS),
            bar._investigatorsTab = HeaderTabWidget.Build(
                "Investigators",
                "icon_investigator",
                Narrow,
                eFocusTarget.INVESTIGATORS
            ),
            bar.PrestigeWidget = HeaderTabWidget.Build("Prestige", "icon_star", Narrow)
        );
        // The group starts on the second line; the first late update moves it up if the window is
        // wide.
        bar._secondLine = Line(bar._workforce);
        bar._notice = Column(bar._fullVaultTab = FullVaultTab.Build(), bar._moneyChangedTab = MoneyChangedTabWidget.Build())
            .Gap(Space.Tight);
        var lines = Column(bar._firstLine, bar._secondLine, bar._notice).Gap(Space.Tight + 6);
        // The bar's area begins Overhang above the window, so the lines are pushed down by that
        // much and a small margin to come into view.
        bar._canvas = Layer(lines.Pinned(Anchor.Top, 6, -Overhang - Space.Tight - 6))
            .Named(nameof(ZodHeader))
            .Hidden()
            .As(new Canvas { SortingOrder = DEFAULT_ORDER_IN_LAYER });
        return bar._canvas.As(bar);
    }

    // A wide window has room for all the counters in one line.
    protected override void OnLateUpdate()
    {
        _secondLine.Node.Active = _canvas.Rect.Width < Widths.WideWindow;
        var line = (_secondLine.Node.Active ? _secondLine : _firstLine).Node;
        // Reparented only when the line really changes, not on each frame.
        if (_workforce.Node.Parent != line)
            _workforce.Node.SetParent(line);
        KeepNoticeUnderTheMoney();
    }

    private void KeepNoticeUnderTheMoney()
    {
        // Screen boxes are in pixels and anchored positions in canvas units, hence the division:
        // 300 pixels to the left at a scale of 1.5 gives -200. Rounding keeps the notices on whole
        // units.
        var offset = MoneyWidget.Node.Rect().ScreenBox.Center.X - _firstLine.Rect.ScreenBox.Center.X;
        _notice.Rect.AnchoredPosition = new Vector2(MathF.Round(offset / _canvas.ScaleFactor), 0);
    }

    private static StackLayout Line(params ReadOnlySpan<Component?> counters) =>
        Row(counters).Gap(Space.Wide).Justified(Align.Center);
}
