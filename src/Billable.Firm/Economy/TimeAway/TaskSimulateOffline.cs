using Billable.Engine.Injection;
using Billable.Firm.Data.Globals;
using Billable.Firm.Data.Saves;
using Billable.Firm.Economy.Currencies;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Core.Tasks;
using Billable.Framework.GameData.Saves;
using Billable.Framework.Ui;
using Billable.Modules.Away;

namespace Billable.Firm.Economy.TimeAway;

/// <summary>
/// Credits a short absence silently, and presents a long one in the welcome menu if it earned anything. Saving begins here.
/// </summary>
public sealed class TaskSimulateOffline : Task
{
    [Inject]
    private readonly ISaveService _saves = null!;

    [Inject]
    private readonly IAwayService _away = null!;

    [Inject]
    private readonly IAwayTimeService _time = null!;

    [Inject]
    private readonly ICurrencyService _currencies = null!;

    [Inject]
    private readonly ZodUISystem _ui = null!;

    [Inject]
    private readonly IGlobalsSystem _globals = null!;

    [Inject]
    private readonly OwedMoney _owed = null!;

    [Inject]
    private readonly SaveKeeper _keeper = null!;

    /// <summary>Passes time in which a menu has held up play.</summary>
    public void CatchUpOn(int seconds)
    {
        // Time away is reckoned from the stamps in the held save, which a start leaves as they were.
        _saves.Save(null);
        _keeper.ShutGate();
        Credit(_away.SimulateGame(seconds));
        _keeper.OpenGate();
    }

    protected override void DoStart()
    {
        var menu = CatchUp();
        _owed.PayRecorded();
        _keeper.OpenGate();

        if (menu is null)
            Complete();
        else
            CompleteOnHide(menu);
    }

    /// <returns>The menu that play has to wait for, if any.</returns>
    private Menu? CatchUp()
    {
        if (_saves.Root.Version == 0)
        {
            _ui.NewVersion2PopupController.ShowMenu();
            return _ui.NewVersion2PopupController.Menu;
        }

        if (_time.CalculateTimeAwayStartTime() <= 0)
            return null;

        // A clock that has been set back must not run builds and timers backwards.
        var seconds = Math.Max(0, _away.CalculateRealTimeAway());
        var result = _away.SimulateGame(seconds);
        if (result.MoneyBalance > 0 && seconds >= _globals.GetInt(VendrelGlobalsConstants.SECONDS_TO_SIMULATE_OFFLINE))
        {
            _ui.Header.Refresh();
            _ui.WelcomeMenuController.SetDataAndShowMenu(result);
            return _ui.WelcomeMenuController.Menu;
        }

        Credit(result);
        return null;
    }

    private void Credit(IAwaySimulationResult result) =>
        _currencies.MoneyController.AddAmount(
            result.MoneyBalance,
            ZodCurrencyConstants.WELCOME_ITEM_TYPE,
            ZodCurrencyConstants.WELCOME_ITEM_TYPE
        );

    private void CompleteOnHide(Menu menu)
    {
        menu.OnHide += OnHide;

        void OnHide(Menu _)
        {
            menu.OnHide -= OnHide;
            Complete();
        }
    }
}
