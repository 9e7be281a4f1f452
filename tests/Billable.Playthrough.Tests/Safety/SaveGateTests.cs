/*
 * Checks when the firm is saved and that income, lawyers, rooms and purchases come through
 * travels, restarts and crashes. Several tests bring the game into an awkward moment, then call
 * Crash, which skips the last save, so that what is read afterwards has to come from an earlier
 * one. The last two replace the server's answers through Game.Wire.Answer and look at what the
 * player is told.
 */
using Billable.Engine.Tree;
using Billable.Engine.Web;
using Billable.Firm.Boot;
using Billable.Firm.Economy.Currencies;
using Billable.Firm.LiveOps.Purchases;
using Billable.Firm.People.Lawyers;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.World.Travel;
using Billable.Framework.GameData;
using Billable.Framework.GameData.Json;
using Billable.Framework.GameData.Saves;
using Billable.Simulation;
using Newtonsoft.Json.Linq;

namespace Billable.Playthrough.Tests.Safety;

/// <summary>When the firm is saved, and what a save holds of money that has not reached the vault.</summary>
public sealed class SaveGateTests : SafetyTest
{
    private const string Office = "OFFICEROOM_TRAFFIC_01";

    private double Earned => Get<ICurrencyService>().MoneyController.GetLifeTimeAmount();

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ASaveInEveryFrameOfATravelOrARestartHarmsNothing(bool travels)
    {
        Firm.Build(Office, level: 3);
        Firm.HireLawyer(Office);
        var saves = Get<ISaveService>();

        if (travels)
            Get<ITravelService>().TravelToCity(2).Forget();
        else
            Game.Away(61);
        // The condition itself makes the save, so one is forced each time PlayUntil asks whether
        // play can go on.
        Firm.PlayUntil(() =>
        {
            // While the tree holds no GameSystem, the service found last stays in use, so saves
            // also fall into the gap between the old firm and the new one.
            if (Game.Stage.Root.Find<GameSystem>() is not null)
                saves = Get<ISaveService>();
            saves.ForceSaveInRemote(null);
            return Firm.IsReadyForInput() && Get<GameSystem>() is { IsRestarting: false };
        });
        Crash();

        // City 2 has no lawyers yet, while a restart stays in the city where one was hired.
        Assert.Equal(travels ? 0 : 1, Get<LawyersSystem>().HiredLawyers.Count);
        Firm.Travel(1);
        Assert.Equal(3, Firm.Room(Office).Model.Level);
    }

    [Fact]
    public void ARestartAtAnyMomentOfATravelWaitsForIt()
    {
        // Eight rounds strike 0, 5 and so on up to 35 frames into the travel, and the destination
        // alternates between cities 1 and 2.
        for (var frames = 0; frames < 40; frames += 5)
        {
            var destination = Firm.Save.CityLevel == 1 ? 2 : 1;
            Get<ITravelService>().TravelToCity(destination).Forget();
            Game.Tick(frames);
            Game.Away(61);
            Firm.PlayUntil(() => Firm.IsReadyForInput() && !Get<GameSystem>().IsRestarting);
            Firm.Collect();

            Assert.Equal(destination, Firm.Save.CityLevel);
        }
    }

    /// <summary>
    /// With null the crash comes while the income still waits in the menu, with a number that many
    /// seconds after the tap that collects it. Earned is a lifetime amount, so an income of 100
    /// must add 100 to 110: a lost payment would add about 0, a double one about 200.
    /// </summary>
    [Theory]
    [InlineData(null)]
    [InlineData(0.0)]
    [InlineData(1.2)]
    [InlineData(5.0)]
    public void TimeAwayIsPaidOnceHoweverFarItsCollectionHadGot(double? secondsAfterCollecting)
    {
        Firm.HireLawyer(Office);
        Firm.SetMoney(0);
        Firm.Restart(secondsClosed: 150);
        var income = Firm.Ui.WelcomeMenuController.UncollectedIncome;
        var before = Earned;

        if (secondsAfterCollecting is { } seconds)
        {
            Game.Tap("WelcomeMenu_Continue");
            Game.Wait(seconds);
        }

        Get<GameSystem>().SaveGame(false);
        Crash();
        Firm.Restart();

        // The two starts take a few seconds, which are time away too.
        Assert.InRange(Earned - before, income, income * 1.1);
    }

    /// <summary>
    /// The purchase is still under way when the firm goes away, so the restart has to wait for it.
    /// A day's income fills the vault, so money at capacity shows that the time away was paid all
    /// the same.
    /// </summary>
    [Fact]
    public void ASaveWhileARestartWaitsKeepsTheTimeAway()
    {
        Firm.HireLawyer(Office);
        Firm.SetMoney(0);
        BuyProgress();

        Firm.BeAway(86_400);
        Firm.Collect();

        Assert.Equal(1, Progress);
        Assert.Equal(Get<MoneyCapacityService>().CurrencyCapacity, Firm.Money, tolerance: 0.01);
    }

    /// <summary>
    /// No save is asked for and Crash skips the last one, so the 2 can only come from a save made
    /// during the second 30 seconds.
    /// </summary>
    [Fact]
    public void AFirmLeftAloneIsSavedEveryHalfMinute()
    {
        for (var progress = 1; progress <= 2; progress++)
        {
            Progress = progress;
            Firm.Play(30);
        }

        Crash();

        Assert.Equal(2, Progress);
    }

    [Fact]
    public void ATierThatTheDesignHasDroppedGivesWayToThatOfTheRoomsLevel()
    {
        Firm.Improve(Office);
        Firm.Build(Office, level: 2);
        Get<GameSystem>().SaveGame(false);
        var root = JObject.Parse(Game.Get<IJsonSystem>().SerializeObject(Firm.Save));
        var tier = root.SelectToken($"$..zones.{Office}.improvements")!;
        tier["staticId"] = "DROPPED";
        tier["lastGivenPrize"] = 1;
        // This must follow SaveGame, which would overwrite it, and Crash makes no last save that
        // would put the old tier back.
        File.WriteAllText(PathOf(SaveFile), root.ToString());

        Crash();

        var improvements = Firm.Room<OfficeRoomController>(Office).Improvements;
        // Level 2 leads to tier index 1, and the prize count from the file is kept although its
        // tier is gone.
        Assert.Equal(1, improvements.TierIndex);
        Assert.Equal(1, improvements.LastGivenPrize);
    }

    [Fact]
    public void AReplacedLoginEndsThePurchaseWithAPlainMessageThatDoesNotNag()
    {
        var hasFailed = false;
        Firm.Play(1);
        Game.Wire.Answer = _ => new WebReply(200, """{"result":2,"errorCode":101}""");

        Get<PurchasesService>().SpendPremiumCurrency("gems", 1, "Test", "Test", null, () => hasFailed = true);
        Firm.Play(2);

        Assert.True(hasFailed);
        Assert.Empty(Firm.Ui.MenusStack);
        Assert.True(Game.Shows("Open somewhere else"));

        // What the game asks for by itself, again and again, does not bring the message back.
        Game.Tap(nameof(TroubleNotice));
        new EmergencyDriver(Firm).Open();
        Firm.Play(25);
        // More than one call proves that the game did keep asking, without which the missing
        // message would mean nothing.
        Assert.True(Game.Wire.Count("User/DroneKill") > 1);
        Assert.False(Game.Shows("Open somewhere else"));
    }

    [Fact]
    public void AnAccountThatTheServerDoesNotKnowIsToldOfAndKept()
    {
        var id = Get<IGameStaticModel>().LocalUserId;
        // Only the login is refused. The same id afterwards shows that no new account has taken
        // the place of the unknown one.
        Game.Wire.Answer = url =>
            url.EndsWith("User/Login", StringComparison.Ordinal) ? new WebReply(200, """{"result":2,"errorCode":400}""") : null;

        Game.Restart();

        Assert.True(Game.WaitUntil(() => Game.Shows("does not know your account"), limitSeconds: 10));
        Assert.False(Game.Shows("Try again"));
        Assert.Equal(id, Game.Get<IGameStaticModel>().LocalUserId);
    }
}
