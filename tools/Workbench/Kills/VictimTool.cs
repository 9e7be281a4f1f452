using System.CommandLine;
using Autofac;
using Billable.Engine.Injection;
using Billable.Engine.Timing;
using Billable.Engine.Tree;
using Billable.Engine.Web;
using Billable.Firm.Boot;
using Billable.Firm.Economy.Currencies;
using Billable.Firm.LiveOps.Purchases;
using Billable.Framework.GameData.Statistics;
using Billable.Launching;
using Billable.Simulation;

namespace Workbench.Kills;

/// <summary>
/// The process that <see cref="KillsTool"/> kills: the game with its real server, clock and disk, saving every frame and
/// spending gems. It tells its <see cref="Ledger"/> of each step on the standard output.
/// </summary>
public sealed class VictimTool : ITool, IInstaller
{
    public const string Verb = "victim";

    private const string Saves = "VICTIM_SAVES";
    private const string Rewards = "VICTIM_REWARDS";
    private const int FramesBetweenPurchases = 25;

    public Command Describe()
    {
        var folder = new Argument<string>("DIR");
        var command = new Command(Verb) { folder };
        command.Hidden = true;
        command.SetAction(given => Live(given.GetRequiredValue(folder)));
        return command;
    }

    void IInstaller.Install(ContainerBuilder builder) =>
        builder.RegisterDecorator<IWebTransport>((_, _, server) => new Teller(server));

    private static void Step(SimulatedGame game)
    {
        game.Tick(1, 0.05f);
        foreach (var error in game.Log.TakeErrors())
            Console.WriteLine(error.ReplaceLineEndings(" | "));
        Thread.Sleep(1);
    }

    private void Live(string folder)
    {
        using var claim = DataFolderClaim.TryTake(folder, out var refusal) ?? throw new IOException(refusal);
        using var game = new SimulatedGame(
            folder,
            setup => setup with { IsSimulated = false, WallClock = new SystemWallClock(), Overrides = [this] }
        );
        var firm = new FirmDriver(game);
        game.Start();
        while (game.Stage.Root.Find<GameSystem>() is not { IsPlaying: true })
        {
            Step(game);
            if (game.Stage.Root.Find("WelcomeMenu_Continue") is not null)
                firm.Collect();
        }

        var counters = firm.Get<IStatisticsSystem>();
        var gems = firm.Get<ICurrencyService>().GemsController;
        Console.WriteLine($"{Ledger.Ready} {counters.GetInt(Saves)} {gems.GetPremiumAmount() + counters.GetInt(Rewards)}");
        var isBuying = false;
        for (var frame = 0; ; frame++)
        {
            var before = gems.GetPremiumAmount();
            if (frame % FramesBetweenPurchases == 0 && before > 0 && !isBuying)
            {
                isBuying = true;
                firm.Get<PurchasesService>().SpendPremiumCurrency(CurrencyService.GEMS_CURRENCY, 1, "Victim", "Victim", Reward);
            }

            Step(game);
            if (gems.GetPremiumAmount() != before)
                Console.WriteLine(Ledger.Answered);

            counters.SetInt(Saves, counters.GetInt(Saves) + 1);
            firm.Get<GameSystem>().SaveGame(false);
            Console.WriteLine($"{Ledger.Saved} {counters.GetInt(Saves)}");
        }

        void Reward()
        {
            counters.SetInt(Rewards, counters.GetInt(Rewards) + 1);
            isBuying = false;
        }
    }

    private sealed class Teller(IWebTransport server) : IWebTransport
    {
        public void Send(WebRequest request, Action<WebReply> done)
        {
            if (request.Url.Contains("UsePremium"))
                Console.WriteLine(Ledger.Sent);
            server.Send(request, done);
        }
    }
}
