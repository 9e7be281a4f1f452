using Billable.Engine.Injection;
using Billable.Engine.Input;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Dialogs;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Ui;

namespace Billable.Firm.Ui.Kit;

/// <summary>
/// The room that a menu's window is laid out in. It stays under the top bar's second line, which a narrow window has, and
/// in a wide window it moves over as soon as someone speaks at the left.
/// </summary>
internal sealed class FrameArea(Panel window, Insets margin) : Component
{
    private const float TopBarLine = 96;

    [Inject]
    private readonly Screen _screen = null!;

    [Inject(Optional = true)]
    private readonly IDialogService? _dialogs = null;

    private float _madeWay;

    /// <summary>A menu whose window may grow tall enough to reach the top bar.</summary>
    public ZodMenu? TallMenu { get; set; }

    /// <summary>A speaker leaves too little for two columns, so the window takes its narrow layout meanwhile.</summary>
    public bool IsCramped => _madeWay > 0 && Node.Rect().Width < Widths.Speaker + (2 * Widths.Popup) + Space.Normal;

    private float WayToMake => _dialogs is { IsVisible: true } ? 1 : 0;

    protected override void OnEnabled()
    {
        _madeWay = WayToMake;
        Arrange();
    }

    protected override void OnUpdate(float deltaTime)
    {
        // It stays aside until it closes. Otherwise it would slide from under the player's next click.
        if (_madeWay < WayToMake)
            _madeWay = Math.Min(WayToMake, _madeWay + (Stage.Clock.RealDeltaTime / UIAnimations.StandardDuration));
        Arrange();
    }

    private void Arrange() => Node.Require<Layout>().Padding = _screen.IsWide ? BesideSpeaker() : UnderTopBar();

    private Insets UnderTopBar() =>
        TallMenu is { ShowHeader: true } ? margin with { Top = margin.Top + TopBarLine, Bottom = Space.Normal } : margin;

    // The window stays centred in what is left, so it moves by half of the padding, and no further than it has to.
    private Insets BesideSpeaker()
    {
        var spare = Node.Rect().Width - window.Rect.MeasureWidth().Preferred;
        var left = Math.Clamp((2 * Widths.Speaker) + Space.Normal - spare, 0, Widths.Speaker);
        return margin with { Left = left * _madeWay, Right = Space.Normal * _madeWay };
    }
}
