/*
 * Plays the game in an endless loop, and checks at the start of each life that nothing was lost.
 * Live waits for the game, audits what the save holds, collects the income of the absence, founds
 * the firm if there is none, states its worth, and then repeats gifts, purchases and prizes. The
 * books are statistics inside the game's own save, so a kill rolls them back together with the
 * money and prizes they describe. Step stamps, numbers and saves each frame, so waiting after the
 * audit goes through it.
 */
using Billable.Engine.Tree;
using Billable.Firm.Boot;
using Billable.Firm.Data.Design;
using Billable.Firm.Economy.Currencies;
using Billable.Firm.LiveOps.Purchases;
using Billable.Firm.People.Lawyers;
using Billable.Firm.Progression.Prestige;
using Billable.Firm.Rooms.Improvements;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.Ui.Hud.FlyingResources;
using Billable.Firm.Ui.Menus.Improvements;
using Billable.Framework.GameData.Saves;
using Billable.Framework.GameData.Statistics;
using Billable.Framework.Server;
using Billable.Modules.Away;
using Billable.Simulation;

namespace Workbench.Kills;

/// <summary>
/// Collects time away, spends gems, claims tier prizes and is given money, saving every frame until it is killed. It keeps
/// books of its own in the save, and tells the <see cref="Ledger"/> of each step and of each discrepancy on the standard output.
/// </summary>
internal sealed class Victim(FirmDriver firm)
{
    private const string Office = "OFFICEROOM_TRAFFIC_01";
    private const string Vault = "MONEY_VAULT_01";
    private const string Saves = "VICTIM_SAVES";
    private const string Rewards = "VICTIM_REWARDS";
    private const string MoneyDue = "VICTIM_MONEY_DUE";
    private const string PlayedUntil = "VICTIM_PLAYED_UNTIL";
    private const int Gift = 1000;
    private const int FramesAtTheWelcome = 15;
    private const int ErrandsBetweenPrizes = 3;

    /// <summary>Far more than a slow frame takes, and far less than any absence.</summary>
    private const int StampTolerance = 30;

    private IStatisticsSystem Books => firm.Get<IStatisticsSystem>();

    private ZodZoneImprovementSubController Tier => firm.Room<OfficeRoomController>(Office).Improvements;

    private int Gems => firm.Get<ICurrencyService>().GemsController.GetPremiumAmount();

    /// <summary>All that was ever credited or is still owed. Prices and salaries do not lessen it.</summary>
    private double Earned => firm.Get<ICurrencyService>().MoneyController.GetLifeTimeAmount() + firm.Get<OwedMoney>().Amount;

    private int Now => firm.Game.Get<ITimeProvider>().Time;

    public void Live()
    {
        firm.Game.Start();
        // Tick and not Step, because a Step would stamp the books and save before Audit has read
        // them.
        while (firm.Game.Stage.Root.Find<GameSystem>() is not { IsInitialized: true } || !firm.Game.Get<SaveGate>().IsOpen)
            Tick();

        Audit();
        Console.WriteLine($"{Ledger.Ready} {Books.GetInt(Saves)}");
        Collect();
        // No lawyer means that the folder holds no founded firm. Audit skips on the same test, so
        // the hire and the opening entries in Found have to reach the save together.
        if (firm.Get<LawyersSystem>().HiredLawyers.Count == 0)
            firm.Game.Get<SaveGate>().Gather(Found);

        // The gems of a prize whose reply was never heard are on the account already.
        ClaimPrizes();
        // Purchases and prizes leave this sum alone. 10 gems and 2 rewards make 12; a purchase
        // turns that into 9 + 3, and a prize of 5 gems is added and taken off again. A kill
        // between payment and reward leaves 9 + 2, the one gem that the ledger accepts as lost in
        // flight.
        Console.WriteLine($"{Ledger.Worth} {Gems + Books.GetInt(Rewards) - Prizes(CurrencyService.GEMS_CURRENCY)}");

        for (var errand = 1; ; errand++)
        {
            ReceiveGift();
            if (errand % ErrandsBetweenPrizes == 0)
                WinPrize();
            else if (Gems > 0)
                Buy();
            Step();
        }
    }

    private static void Require(bool holds, string finding)
    {
        if (!holds)
            Console.WriteLine(finding);
    }

    // Without a receptionist no client pays, so the lawyer earns only while the player is away.
    private void Found()
    {
        firm.Build(Vault, firm.Room(Vault).Model.Template.MaxLevel);
        firm.HireLawyer(Office);
        Books.SetDouble(MoneyDue, Earned);
        Books.SetInt(PlayedUntil, Now);
    }

    private void Audit()
    {
        if (firm.Get<LawyersSystem>().HiredLawyers.Count == 0)
            return;

        var income = firm.Ui.WelcomeMenuController.UncollectedIncome;
        var stampError = firm.Get<IAwayTimeService>().CalculateTimeAwayStartTime() - Books.GetInt(PlayedUntil);
        Require(income > 0, "An absence earned nothing.");
        Require(Math.Abs(stampError) < StampTolerance, $"Time away was counted from {stampError} s after play had stopped.");
        Books.SetDouble(MoneyDue, Books.GetDouble(MoneyDue) + income);

        // Money prizes are worked out from the stars and not booked. With 5000 in the books, this
        // absence included, and 500 given as prizes, 5500 is due.
        var due = Books.GetDouble(MoneyDue) + Prizes(CurrencyService.MONEY_CURRENCY);
        Require(Math.Abs(Earned - due) < 0.01, $"The firm has earned {Earned:F2}, where {due:F2} was due.");

        var stars = firm.Get<IPrestigeService>().CurrentPrestige;
        Require(stars == Tier.GetImprovementStars(), $"The firm has {stars} stars for {Tier.GetImprovementStars()} prizes.");
    }

    /// <summary>The sum of the office's prizes in one resource that are marked as given.</summary>
    private int Prizes(string resource) =>
        firm.Room(Office)
            .ZodModel.ZodStaticModel.ImprovementTiers.Select(id => firm.Get<RuvAdevOzorudOvezo>().GetImprovementTier(id)!)
            .SelectMany(tier => tier.PrizeResource.Zip(tier.Prize))
            .Take(Tier.GetImprovementStars())
            .Sum(prize => prize.First == resource ? prize.Second : 0);

    private void Collect()
    {
        // Steps save while the welcome menu is still open, so a kill can also fall before the
        // income is collected.
        for (var frames = 0; !firm.Get<GameSystem>().IsPlaying; frames++)
        {
            Step();
            if (frames >= FramesAtTheWelcome && firm.Ui.CurrentMenuInStack is { HasFocus: true } welcome)
                welcome.OnCloseButtonClicked();
        }
    }

    private void ReceiveGift()
    {
        // Booked with no tick before the gift is handed over, so that a save finds both.
        Books.SetDouble(MoneyDue, Books.GetDouble(MoneyDue) + Gift);
        firm.Get<IResourcesEffectsService>().AddCurrencyAnimatedFromUiPoint(eResourceType.MONEY, Gift, default, "Victim");
    }

    private void Buy()
    {
        var rewards = Books.GetInt(Rewards);
        firm.Get<PurchasesService>()
            .SpendPremiumCurrency(CurrencyService.GEMS_CURRENCY, 1, "Victim", "Victim", () => Books.SetInt(Rewards, rewards + 1));
        // Waits for the reply to raise the count. The Step in which it arrives also saves, so the
        // ledger hears of the answer after that.
        while (Books.GetInt(Rewards) == rewards)
            Step();
        Console.WriteLine(Ledger.Answered);
    }

    private void WinPrize()
    {
        // A finished tier has no further prize to work towards, so the office goes up a level
        // first. Once the last tier is complete, neither branch runs.
        if (Tier is { IsTierComplete: true, IsLastTier: false })
            firm.Build(Office, firm.Room(Office).Model.Level + 1);
        if (!Tier.IsTierComplete)
            firm.ImproveUntil(Tier, Tier.GetProgressPrizes()[Tier.LastGivenPrize + 1]);
        ClaimPrizes();
    }

    private void ClaimPrizes()
    {
        if (Tier.GetPendingPrizeIndex() < 0)
            return;

        var claims = firm.Get<UIImprovementsAdapter>();
        claims.ClaimPendingPrize(Tier);
        while (claims.IsClaiming)
            Step();
        Require(Tier.GetPendingPrizeIndex() < 0, "A prize could not be claimed.");
        Console.WriteLine(Ledger.Claimed);
    }

    private void Step()
    {
        Books.SetInt(PlayedUntil, Now);
        Tick();
        // Raised before saving, so that a save carries its own number, and announced afterwards,
        // so that the ledger does not expect a save that was cut short. Loading 42 when 41 was
        // last heard is fine; loading 40 is a finding.
        Books.SetInt(Saves, Books.GetInt(Saves) + 1);
        firm.Get<GameSystem>().SaveGame(false);
        Console.WriteLine($"{Ledger.Saved} {Books.GetInt(Saves)}");
    }

    private void Tick()
    {
        firm.Game.Tick(1, 0.05f);
        // Each error has to fit on one line: the ledger hears line by line, and files a line it
        // does not know as a finding.
        foreach (var error in firm.Game.Log.TakeErrors())
            Console.WriteLine(error.ReplaceLineEndings(" | "));
        Thread.Sleep(1);
    }
}
