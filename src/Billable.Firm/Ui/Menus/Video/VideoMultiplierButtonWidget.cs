/*
 * Shows the profit boost on the main screen as a column of three parts: the video button, a
 * countdown pill, and the manager's portrait with his bonus. Refresh runs once on initialisation
 * and then on each tick, and picks the active parts from whether a profits manager is unlocked and
 * how much boost time is left. A click on the button opens the boost menu through its controller.
 */
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Progression.Managers;
using Billable.Firm.Progression.Video;
using Billable.Firm.Ui.Hud;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Firm.Ui.Kit.Formats;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Buttons;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Video;

/// <summary>The boost on the main screen: on offer, counting down, or replaced by a manager's lasting bonus.</summary>
public sealed class VideoMultiplierButtonWidget : BaseWidget
{
    [Inject]
    private readonly VideoMultiplierMenuController _menu = null!;

    [Inject]
    private readonly IVideoProfitsService _profits = null!;

    [Inject]
    private readonly IManagerService _managers = null!;

    [Inject]
    private readonly IManagerMultipliersService _multipliers = null!;

    private ButtonBase _button = null!;
    private Label _percent = null!;
    private Component _running = null!;
    private TimeLabel _countdown = null!;
    private Component _manager = null!;
    private Label _managerPercent = null!;
    /// <summary>
    /// Starts at -1 so that a first bonus of 0 still counts as a change and gets written.
    /// </summary>
    private int _shownManagerPercent = -1;

    public static VideoMultiplierButtonWidget Build()
    {
        var widget = new VideoMultiplierButtonWidget();
        widget._button = HudPieces.Tile(new ZodButtonBase(), "Hud_ProfitBoost", Icon("icon_video"), widget._percent = Tag());
        HoverName.AddTo(widget._button, "UI_HUD_PROFIT_BOOST");
        widget._running = Pill(Theme.Premium, Tag().As(widget._countdown = new TimeLabel(2)));
        widget._manager = Column(
                Portrait(Icon("family_manager_profits"), IconSize.Large),
                Pill(Theme.Navy, widget._managerPercent = Tag())
            )
            .Gap(Space.None)
            .Aligned(Align.Center);
        HoverName.AddTo(widget._manager, "UI_HUD_PROFIT_MANAGER");
        return Column(widget._button, widget._running, widget._manager)
            .Gap(Space.Tight / 2)
            .Aligned(Align.Center)
            .Named("ProfitBoost")
            .As(widget);
    }

    public void Refresh()
    {
        var hasManager = _managers.GetUnlockedManagerCountByType(ManagersService.PROFITS_TYPE) > 0;
        var timeLeft = _profits.GetProfitsRemainingTime();
        // A manager replaces both other parts, even with boost time left. Without one the button
        // stays, and the pill joins it while the time is above 0.
        _manager.Node.Active = hasManager;
        _button.Node.Active = !hasManager;
        _running.Node.Active = !hasManager && timeLeft > 0;
        // Also runs while the pill is hidden, so the pill has the current time when it appears.
        _countdown.Show(timeLeft);
        if (hasManager)
            ShowManagerPercent(_multipliers.GetTotalProfitsPercent());
    }

    protected override void InitializeInternal()
    {
        // Set here and not in Refresh, so the label relies on the bonus staying the same for as
        // long as the widget lives.
        _percent.Text = $"+{_profits.GetProfitsBonusPercent()}%";
        Wire(_button, _menu.Show);
        Refresh();
    }

    protected override void TickInternal(float deltaTime) => Refresh();

    private void ShowManagerPercent(int percent)
    {
        // Refresh comes here on each tick while there is a manager, so an unchanged value returns
        // before a new string is built. A first 0 differs from -1 and writes +0%; the next 0 stops
        // here.
        if (percent == _shownManagerPercent)
            return;
        _shownManagerPercent = percent;
        _managerPercent.Text = $"+{percent}%";
    }
}
