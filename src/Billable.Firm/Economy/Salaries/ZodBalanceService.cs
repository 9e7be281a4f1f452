/*
 * Counts down one game hour in Tick and then charges the salaries of all hired lawyers and
 * employees in a single sum. Initialize has to come before the first Tick, because a timer still
 * at zero would charge at once.
 */
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Firm.Data.Globals;
using Billable.Firm.Economy.Currencies;
using Billable.Firm.People.Lawyers;
using Billable.Firm.People.Staff;
using Billable.Firm.Progression.Skills;
using Billable.Firm.Rooms;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Ui;
using Billable.Modules.Tutorials;

namespace Billable.Firm.Economy.Salaries;

/// <summary>Charges every salary once per game hour, never more than the firm has.</summary>
public sealed class ZodBalanceService
{
    [Inject]
    private readonly LawyersSystem _lawyers = null!;

    [Inject]
    private readonly EmployeesSystem _employees = null!;

    [Inject]
    private readonly ICurrencyService _currencies = null!;

    [Inject]
    private readonly SkillService _skills = null!;

    [Inject]
    private readonly ITutorialsService _tutorials = null!;

    [Inject]
    private readonly IGlobalsSystem _globals = null!;

    [Inject]
    private readonly ZodUISystem _ui = null!;

    [Inject]
    private readonly Localizer _texts = null!;

    private float _hourlyTimer;

    public void Initialize() => ResetHourlyTimer();

    public void ResetHourlyTimer() => _hourlyTimer = _globals.GetInt(VendrelGlobalsConstants.SECONDS_PER_GAME_HOUR);

    public void Dispose() => _hourlyTimer = 0;

    public void Tick(float deltaTime)
    {
        _hourlyTimer -= deltaTime;
        if (_hourlyTimer > 0)
            return;
        // Starts again from the full hour and drops any overshoot, so one Tick charges at most
        // once: with an hour of 60 seconds, a step of 200 still costs one round of salaries.
        ResetHourlyTimer();
        ApplyHourlyBalance();
    }

    private void ApplyHourlyBalance()
    {
        // The tutorial is tested first, so the skill is not tried while one runs. The timer has
        // already restarted, so an hour let off here is not charged later.
        if (
            _tutorials.IsAnyTutorialRunning
            || _skills.TryUse(eSkillType.NO_EMPLOYEES_EXPENSES, ZodZonesConstants.GENERIC_ZONE) is not null
        )
            return;
        var salaries =
            _lawyers.HiredLawyers.Values.Sum(lawyer => lawyer.GetSalary())
            + _employees.HiredEmployees.Values.Sum(employee => _employees.CalculateSalary(employee.ZodModel.ZodStaticModel));
        var money = _currencies.MoneyController;
        // With salaries of 500 and 320 in hand, 320 is taken and the other 180 is not carried over
        // as a debt.
        var expenses = Math.Min(salaries, money.GetAmount());
        money.SpendAmount(expenses, ZodCurrencyConstants.EMPLOYEE_TYPE, ZodCurrencyConstants.EMPLOYEE_TYPE);
        _ui.Header.ShowMoneyChangedTab(-expenses, _texts.Get("UI_SALARIES", TextSheets.Ui));
    }
}
