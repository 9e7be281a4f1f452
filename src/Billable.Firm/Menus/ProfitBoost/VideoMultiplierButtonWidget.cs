/*
 * Shows one of two faces in the same row: a button that opens the boost menu, or a counter with
 * the managers' total bonus once a manager of the profits type is unlocked. Refresh asks the
 * services on every tick, reduces the answers to a pair of whole numbers and touches the nodes
 * only when that pair changes. The button's own percentage is read once, at initialization.
 */
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Hud.Kit;
using Billable.Firm.Progression.Managers;
using Billable.Firm.Progression.Video;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Buttons;
using Billable.Framework.Ui.Formatting;
using static Billable.Firm.Hud.Kit.Pieces;

namespace Billable.Firm.Menus.ProfitBoost;

/// <summary>The boost on the main screen: on offer, counting down, or replaced by a manager's lasting bonus.</summary>
public sealed class VideoMultiplierButtonWidget : BaseWidget
{
    [Inject] private readonly VideoMultiplierMenuController _menu = null!;
    [Inject] private readonly IVideoProfitsService _profits = null!;
    [Inject] private readonly IManagerService _managers = null!;
    [Inject] private readonly IManagerMultipliersService _multipliers = null!;
    [Inject] private readonly Localizer _texts = null!;

    private ButtonBase _button = null!;
    private Label _percent = null!;
    private Label _countdown = null!;
    private Component _manager = null!;
    private Label _managerPercent = null!;
    /// <summary>
    /// The pair drawn last. Starting at (-1, -1) makes the first Refresh see a change for any
    /// remaining time of zero or more, so the nodes get their first state.
    /// </summary>
    private (int Seconds, int ManagerPercent) _shown = (-1, -1);

    public static VideoMultiplierButtonWidget Build()
    {
        var widget = new VideoMultiplierButtonWidget();
        var lines = Lines(widget._percent = ButtonText(), widget._countdown = Tag());
        return Row(
            widget._button = Button("MainMenu_ProfitBoost", Theme.Premium, Icon("icon_video", IconSize.Small), lines),
            widget._manager = Counter(Icon("family_manager_profits"), widget._managerPercent = Number())).Named("ProfitBoost").As(widget);
    }

    public void Refresh()
    {
        var hasManager = _managers.GetUnlockedManagerCountByType(ProfitsManagerOfferWidget.ManagerType) > 0;
        // Rounding up keeps the countdown on show until the time is really out: 0.2 seconds left
        // gives 1. Without a manager the percentage is -1, so unlocking one changes the pair even
        // if its bonus is 0.
        var state = (Seconds: (int)MathF.Ceiling(_profits.GetProfitsRemainingTime()), ManagerPercent: hasManager ? _multipliers.GetTotalProfitsPercent() : -1);
        if (state == _shown)
            return;

        // The countdown lies inside the button, so it is seen only while no manager is unlocked,
        // even if seconds remain.
        _shown = state;
        (_manager.Node.Active, _button.Node.Active, _countdown.Node.Active) = (hasManager, !hasManager, state.Seconds > 0);
        _managerPercent.Text = $"+{state.ManagerPercent}%";
        _countdown.Text = state.Seconds.ToShortReadableTime(_texts, 3, TIME_UNIT.SECOND, TIME_UNIT.DAY);
    }

    /// <summary>
    /// Draws the first state at once instead of leaving it to the first tick.
    /// </summary>
    protected override void InitializeInternal()
    {
        _percent.Text = $"+{_profits.GetProfitsBonusPercent()}%";
        Wire(_button, _menu.Show);
        Refresh();
    }

    protected override void TickInternal(float deltaTime) => Refresh();
}
