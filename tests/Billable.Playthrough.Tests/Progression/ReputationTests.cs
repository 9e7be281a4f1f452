/*
 * Plays the whole game to check the path from room improvements to stars, from stars to a
 * reputation level, and from a level to one active upgrade. Get<T>() supplies the services, Firm
 * drives the business, its restarts and its trips, and Game taps the screens and lets time pass.
 * Several tests measure a figure, change the reputation and measure it again, so the first reading
 * has to come before the gain. The helpers ClientsIn and OpenUpgrades both let the game play on,
 * so calling them changes the state under test.
 */
using Billable.Firm.People.Clients;
using Billable.Firm.Progression.Bonuses;
using Billable.Firm.Progression.Prestige;
using Billable.Firm.Progression.Reputation;
using Billable.Firm.Progression.ReputationUpgrades;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.Ui.Menus.Improvements;
using Billable.Firm.Ui.Menus.Reputation;
using Billable.Firm.Ui.Popups;
using Billable.Simulation;

namespace Billable.Playthrough.Tests.Progression;

/// <summary>From improvements to stars, and from stars to rank, reputation and its upgrades.</summary>
public sealed class ReputationTests : FirmTest
{
    private const string Office = "OFFICEROOM_TRAFFIC_01";

    /// <summary>
    /// Asks the service at each use, so the same name gives the stars of whichever building is
    /// loaded: above zero after a gain in the first, 0 after travelling to the second.
    /// </summary>
    private int Stars => Get<IPrestigeService>().CurrentPrestige;

    [Fact]
    public void ImprovementsRaiseTheFeeAndTheirPrizesGiveStarsOnceAndForGood()
    {
        Firm.OpenForBusiness();
        var office = Firm.Room<OfficeRoomController>(Office);
        var fee = office.GetReward();

        Firm.SetMoney(1e9);
        foreach (var improvement in office.Improvements.GetAllImprovements())
        {
            // Buys one level per pass until the adapter refuses. The wait between passes lets the
            // claim of a prize end before the next purchase.
            while (Get<UIImprovementsAdapter>().ImprovementLevelUp(office.Improvements, improvement.StaticModel.Id))
                Firm.PlayUntil(() => !Get<UIImprovementsAdapter>().IsClaiming, limitSeconds: 10);
        }

        var raised = office.GetReward();
        var prizes = office.Improvements.GetProgressPrizes().Length;
        Assert.True(raised > fee);
        // Each progress prize is worth one star, so the stars must equal the number of prizes. The
        // same count after the restart shows that no prize is paid again.
        Assert.Equal(prizes, Stars);
        Firm.Restart(secondsClosed: 3600);
        Assert.Equal(raised, Firm.Room<OfficeRoomController>(Office).GetReward());
        Assert.Equal(prizes, Stars);
    }

    [Fact]
    public void StarsRaiseTheRankWhichBringsMoreClientsInTheirOwnBuildingOnly()
    {
        // The baseline has to be taken before the reputation rises, over the same 180 seconds as
        // the later count.
        var slow = ClientsIn(seconds: 180);
        Firm.GainReputation(level: 5);
        Firm.Restart();

        Assert.Equal(5, Get<IReputationSystem>().GetReputationLevel().Level);
        // A restart at level 5 must not celebrate the levels again, so no menu may be open.
        Assert.Empty(Firm.Ui.MenusStack);
        Assert.True(ClientsIn(seconds: 180) > slow);
        Firm.Travel(2);
        Assert.Equal(0, Stars);
    }

    [Fact]
    public void EveryNumberOfStarsHasItsRank()
    {
        var ranks = Get<PrestigeRankService>();
        // Walks up one star at a time and looks up the rank at each step below the highest, so a
        // gap in the table shows as a null.
        while (!ranks.IsHighestRank)
        {
            Assert.NotNull(ranks.GetCurrentPrestigeRankStaticModel());
            Get<IPrestigeService>().AddStar();
        }
    }

    [Fact]
    public void TheTopBarCountsEveryStarBehindAnOpenMenuAlsoAtTheTopLevel()
    {
        Firm.GainReputation(Get<IReputationSystem>().MaxLevel);
        Firm.Play(1);
        Firm.ClearTheScreen();
        Game.Tap(Office);
        Game.Wait(1);

        Get<IPrestigeService>().AddStar();
        // The star is added while the office's menu is open. The header must show the new total at
        // once, even though the level can rise no further.
        Get<IReputationSystem>().Refresh();

        Assert.Equal($"{Stars}", Firm.Ui.Header.PrestigeWidget.Text);
    }

    [Fact]
    public void ALevelIsCelebratedAndItsPointHoldsOneUpgradeAtATime()
    {
        var usual = CheckInFactor();
        Firm.GainReputation(level: 1);
        Firm.PlayUntil(() => Game.Shows("Name badges"), limitSeconds: 2);
        Game.Tap("ReputationLevelUpPopup_Accept");

        OpenUpgrades();
        Assert.True(Game.Shows("New"));
        Assert.True(Game.Shows("Short cuts"));
        Assert.False(Game.Shows("Free biscuits"));
        Game.Tap("REP_FRONT_DESK_ToggleButton");
        // The tap may fail, so its result is dropped. What counts is that the first upgrade alone
        // is active after the restart.
        Game.TryTap("REP_BUS_ADS_ToggleButton", out _);
        Firm.Restart();

        Assert.Equal(["REP_FRONT_DESK"], Active());
        // The reception multiplier falls when the upgrade works: a lower factor means a shorter
        // check-in.
        Assert.True(CheckInFactor() < usual);
        OpenUpgrades();
        Assert.False(Game.Shows("New"));
        // The active upgrade is switched off first, which frees the point for the other one.
        Game.Tap("REP_FRONT_DESK_ToggleButton");
        Game.Tap("REP_BUS_ADS_ToggleButton");
        Assert.Equal(["REP_BUS_ADS"], Active());

        string[] Active() => Get<IReputationUpgradesService>().GeneratePersistentModel().ActiveUpgrades!;

        float CheckInFactor() => Get<ZodBonusesService>().GetReceptionWorkSpeedMultiplier("RECEPTION_BOOTH_01");
    }

    [Fact]
    public void ALevelWaitsForTheServerAndIsNotDismissedByAKeyMeantForSomethingElse()
    {
        // The loading popup stands for a server call under way. The level gained behind it must
        // wait until that popup is hidden.
        Firm.Ui.LoadingPopupController.ShowMenu();
        Firm.GainReputation(level: 1);
        Firm.Play(1);
        Assert.IsType<LoadingPopup>(Firm.Ui.CurrentMenuInStack);
        Firm.Ui.LoadingPopupController.HideMenu();
        Game.WaitUntil(() => Firm.Ui.CurrentMenuInStack is ReputationLevelUpPopup, limitSeconds: 2);

        // Back is ignored after 0.9 seconds and obeyed 0.2 seconds later, so the popup starts to
        // accept the key roughly one second after it appears.
        Game.Wait(0.9);
        Game.Back();
        Assert.IsType<ReputationLevelUpPopup>(Firm.Ui.CurrentMenuInStack);

        Game.Wait(0.2);
        Game.Back();
        Assert.Null(Firm.Ui.CurrentMenuInStack);
    }

    private void OpenUpgrades()
    {
        Firm.Play(2);
        Game.Tap("Header_Reputation");
        Firm.Play(1);
    }

    private int ClientsIn(int seconds)
    {
        // The set counts each client once however long the visit lasts. It is filled every half
        // second, so 180 seconds give 360 samples, and a client who came and went between two of
        // them would be missed.
        var seen = new HashSet<ClientController>();
        for (var i = 0; i < seconds * 2; i++)
        {
            Firm.Play(0.5);
            seen.UnionWith(Get<ClientsSystem>().Clients);
        }

        return seen.Count;
    }
}
