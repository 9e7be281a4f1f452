using Billable.Engine.Injection;
using Billable.Firm.Boot;
using Billable.Firm.Economy.Currencies;
using Billable.Firm.People.Clients;
using Billable.Firm.Progression.Marketing;
using Billable.Modules.Schedules;

namespace Billable.Firm.Tutorials.Actions;

/// <summary>The base of the actions that make sure the player can pay for what is being taught.</summary>
public abstract class MoneyAction : TutorialAction
{
    private const string Reason = ZodCurrencyConstants.TUTORIAL_ITEM_TYPE;

    [Inject]
    private readonly ICurrencyService _currencyService = null!;

    protected double Money => _currencyService.MoneyController.GetAmount();

    protected void Give(double amount) => _currencyService.MoneyController.AddAmount(amount, Reason, Reason);
}

/// <summary>Tops the money up to an amount.</summary>
public sealed class AddExactMoney : MoneyAction
{
    public required int AmountNeeded { get; set; }

    protected override void OnEnter()
    {
        if (Money < AmountNeeded)
            Give(AmountNeeded - Money);
    }
}

/// <summary>Gives the sum of two amounts. The game does not use it.</summary>
public sealed class AddMoney : MoneyAction
{
    public int Constant { get; set; }

    public int Variable { get; set; }

    protected override void OnEnter() => Give((double)Constant + Variable);
}

/// <summary>Brings in a client, unless one is there already, as after a restart.</summary>
public sealed class EnsureClient(ClientsSystem clients, MarketingSystem marketing) : TutorialAction
{
    public required string ProcedureType { get; set; }

    protected override void OnEnter()
    {
        if (clients.NumberOfClients == 0)
            marketing.CreateClient(ProcedureType, 1, canBeSeasonal: false);
    }
}

/// <summary>Stops the firm's tick, and with it saving. The game does not use it.</summary>
public sealed class PauseGame(GameSystem game) : TutorialAction
{
    protected override void OnEnter() => game.Pause();
}

/// <summary>Lets the firm tick again. The game does not use it.</summary>
public sealed class ResumeGame(GameSystem game) : TutorialAction
{
    protected override void OnEnter() => game.Resume();
}

/// <summary>Sets the time of day, in a game that keeps one.</summary>
public sealed class SetGameTime(ITimeService time) : TutorialAction
{
    public required int Hour { get; set; }

    public int Minute { get; set; }

    protected override void OnEnter()
    {
        time.SetGameTime((Hour * 100) + Minute);
        time.Tick(1);
    }
}
