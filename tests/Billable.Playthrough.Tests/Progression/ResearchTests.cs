/*
 * Drives research projects through the menu and popup, and checks their cost, timer, bonus and the
 * rooms they unlock. Most tests use Begin, which calls Open to provide money and bring up the
 * popup, then taps Start and returns the controller. Several then finish the project by a
 * different route (gems, a forced tick, an absence or a direct call) and compare PatienceBonus
 * with OnceOnly, so a bonus granted twice or lost shows at once. Restarts between the steps check
 * that the result comes from the save and not from memory.
 */
using System.Numerics;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Boot;
using Billable.Firm.Data.Design;
using Billable.Firm.Progression.Bonuses;
using Billable.Firm.Progression.Investigations;
using Billable.Firm.Progression.Marketing;
using Billable.Firm.Progression.TimeReduction;
using Billable.Firm.Rooms.Construction;
using Billable.Firm.Ui.Menus.Investigations;
using Billable.Framework.GameData.Statistics;
using Billable.Simulation;

namespace Billable.Playthrough.Tests.Progression;

/// <summary>Research, by taps: who takes it, how it is hurried, and what it opens.</summary>
public sealed class ResearchTests : FirmTest
{
    private const string Patience = "PATIENCE";
    private const string Start = "UpgradeInvestigationPopup_Start";
    private const string Finish = "UpgradeInvestigationPopup_Finish";

    /// <summary>
    /// The total held by the bonus system, while OnceOnly is what the project's own design row
    /// grants. They are equal only if the project has been counted exactly once.
    /// </summary>
    private float PatienceBonus => Get<BonusesSystem>().GetBonus("GLOBAL_CUSTOMER_TIMEWAIT");

    private float OnceOnly => Firm.Investigation(Patience).Model.StaticModel.StatisticValue;

    [Fact]
    public void ItTakesTheOnlyInvestigatorUntilItIsFinishedAndThenUnlocksARoom()
    {
        // The divorce project can be opened only once these two rooms stand.
        Firm.Build("DELIVERY_BOOTH_01");
        Firm.Build("RECEPTION_BOOTH_02");
        Assert.False(DivorceIsResearched());
        Open("DIVORCE_UNLOCK");
        // Open sets the money, so the balance must be read after it and before the tap on Start.
        var before = Firm.Money;
        Game.Tap(Start);
        Assert.Equal(before - Firm.Investigation("DIVORCE_UNLOCK").GetUnlockCost(), Firm.Money);
        Firm.Restart();

        Open("STATS_1");
        Game.Tap(Start);
        // The only investigator is still on the divorce project, so Start brings up the offer to
        // finish that one for gems instead of starting this one.
        Firm.PlayUntil(() => Game.Shows("Researchers busy"), limitSeconds: 2);
        Assert.False(Firm.Investigation("STATS_1").Model.InProgress);
        var gems = Firm.Gems;
        Game.Tap("FinishWaitPopup_Finish");
        // Paying frees the investigator but does not start the second project, so Start is tapped
        // again.
        Game.Tap(Start);

        Assert.True(Firm.Investigation("STATS_1").Model.InProgress);
        Assert.True(Firm.Gems < gems);
        Assert.Equal(1, Get<IStatisticsSystem>().GetInt("FINISH_WAIT_POPUP_OPENED_INVESTIGATORS"));
        Firm.Restart();
        // The project bought off with gems must have been saved as finished, together with what it
        // unlocks.
        Assert.True(DivorceIsResearched());
        Assert.Contains("DIVORCE", Get<MarketingSystem>().GetWeightDictionary().Keys);

        bool DivorceIsResearched() =>
            Get<IZoneDependenciesService>().AreInvestigationDependenciesMet(Firm.Room("OFFICEROOM_DIVORCE_01"));
    }

    [Fact]
    public void ProjectsThatAFinishedRoomOpensMoveNoneThatAreShownAlready()
    {
        Firm.Play(1);
        Game.Tap("Hud_Research");
        Game.Wait(1);
        var before = Places();

        Firm.Build("PARALEGALROOM_01");
        Firm.Build("DELIVERY_BOOTH_01");
        Game.Wait(2);
        var after = Places();

        Assert.True(after.Count > before.Count);
        // Tiles are matched by project id and may shift by no more than one unit. A tile that
        // vanished would fail the lookup in the second dictionary.
        Assert.All(before, tile => Assert.InRange(Vector2.Distance(tile.Value, after[tile.Key]), 0, 1));

        Dictionary<string, Vector2> Places() =>
            Firm
                .Ui.InvestigationsMenuController.Menu.Node.FindAll<InvestigationSquareWidget>()
                .ToDictionary(static tile => tile.Investigation.Model.Id, static tile => tile.Node.Rect().ScreenPosition);
    }

    [Fact]
    public void AnOpenBuildMenuOffersTheRoomAsSoonAsItsResearchEnds()
    {
        Firm.Build("DELIVERY_BOOTH_01");
        Firm.Build("RECEPTION_BOOTH_02");
        Firm.SetMoney(100_000);
        Game.Tap("OFFICEROOM_DIVORCE_01");
        Firm.Play(1);
        Assert.True(Game.Shows("Research first"));

        // Finished from code while the build menu stays open, so the menu has to notice the change
        // by itself before its build button can be tapped.
        Firm.Investigation("DIVORCE_UNLOCK").FinishInvestigation();
        Firm.Play(1);
        Game.Tap("BuildMenu_Build");

        Assert.True(Firm.Room("OFFICEROOM_DIVORCE_01").Build.IsBuilding);
    }

    [Fact]
    public void OneThatRunsOutWhileTheServerIsPaidGivesItsBonusOnce()
    {
        var investigation = Begin();
        Game.Tap(Finish);

        // Runs the timer out while the paid finish is still waiting for its answer. Both routes
        // now end the same project, and only one of them may grant the bonus.
        investigation.ForceTick(float.MaxValue);
        Firm.Play(3);

        Assert.Equal(OnceOnly, PatienceBonus);
        Assert.True(Game.Shows("Researched"));
    }

    [Fact]
    public void TheSaveThatMarksItFinishedHoldsItsBonus()
    {
        // With the save on quitting ruled out, the restart can only load what was saved when the
        // project finished. The unlocked mark and the bonus must therefore be in the same save.
        Begin().FinishInvestigation();

        // A paused game does not save on quitting, as if it had crashed.
        Get<GameSystem>().Pause();
        Firm.Restart();

        Assert.True(Firm.Investigation(Patience).Model.IsUnlocked);
        Assert.Equal(OnceOnly, PatienceBonus);
    }

    [Fact]
    public void WhatItCameToBringLaterReachesTheFirmsThatHadFinishedIt()
    {
        Begin().FinishInvestigation();
        // Read before travelling, because the second building has a different set of projects.
        var gain = OnceOnly;

        // As left by a release in which it brought nothing.
        Get<BonusesSystem>().SetToBonus("GLOBAL_CUSTOMER_TIMEWAIT", 0);
        // The missing bonus must be granted again on the trip itself, and the restart after it
        // must not add it a second time.
        Firm.Travel(2);
        Assert.Equal(gain, PatienceBonus);

        Firm.Restart();
        Assert.Equal(gain, PatienceBonus);
    }

    [Fact]
    public void ItFinishesOnceWhileAway()
    {
        Begin();
        // The first absence finishes the project. The second finds it finished already and must
        // leave the bonus at one grant.
        for (var i = 0; i < 2; i++)
        {
            Firm.Restart(secondsClosed: 3600);
            Firm.Collect();
            Assert.True(Firm.Investigation(Patience).Model.IsUnlocked);
            Assert.Equal(OnceOnly, PatienceBonus);
        }
    }

    [Fact]
    public void WithTheServerUnreachableNothingIsChargedAndItRunsOn()
    {
        var investigation = Begin();
        var gems = Firm.Gems;
        Game.Wire.IsCut = true;

        Game.Tap(Finish);
        // The popup has focus again once the failed request has been given up, so only then are
        // gems and progress worth checking.
        Firm.PlayUntil(() => Firm.Ui.CurrentMenuInStack is UpgradeInvestigationPopup { HasFocus: true }, limitSeconds: 20);

        Assert.Equal(gems, Firm.Gems);
        Assert.True(investigation.Model.InProgress);
        Game.Log.TakeErrors();
    }

    [Fact]
    public void AVideoCutsTheTimerUnlessItIsClosedEarlyAndItsCooldownOutlastsARestart()
    {
        Firm.GainReputation(level: 3);
        Game.Tap("ReputationLevelUpPopup_Accept");
        Firm.Investigation("ARCHIVE_UNLOCK").FinishInvestigation();
        var model = Begin("HACKING_UNLOCK").Model;
        var left = model.UnlockTimeLeft;
        // Worked out for a timer ten seconds shorter than now, because the timer runs on until the
        // second video has been watched.
        var cut = Get<ProgressTimeReducerSystem>().GetReductionTime((int)model.UnlockTimeLeft - 10);

        Game.Tap("UpgradeInvestigationPopup_Video");
        Game.Tap("AdvertMenu_Close");
        Firm.Play(1);
        // A video closed early cuts nothing: the timer may lose only the few seconds that passed
        // meanwhile.
        Assert.InRange(left - model.UnlockTimeLeft, 0, 5);

        Game.Tap("UpgradeInvestigationPopup_Video");
        Firm.Play(5);
        // The cut plus up to 12 seconds of ordinary running time. With a cut of 600, between 600
        // and 612 seconds must have gone.
        Assert.InRange(left - model.UnlockTimeLeft, cut, cut + 12);

        Firm.Restart();
        // The cooldown must be saved, since it is still running after a plain restart, and it must
        // also count the time away, since 100 seconds closed end it.
        Assert.True(Get<ProgressTimeReducerSystem>().GetRemainingCooldown(model.Id) > 0);
        Firm.Restart(secondsClosed: 100);
        Assert.Equal(0, Get<ProgressTimeReducerSystem>().GetRemainingCooldown(model.Id));
    }

    [Fact]
    public void ALockedOneLeadsToItsParentWhichSaysWhatItLacks()
    {
        // Listed although its parent, which needs a room, is not.
        Firm.Investigation("ARCHIVE_UNLOCK").Model.StaticModel.ZonesRequired.Clear();
        Open("ARCHIVE_UNLOCK");
        Game.Tap("UpgradeInvestigationPopup_Solve");
        Firm.Play(3);

        Assert.Equal("DIVORCE_UNLOCK", Firm.Ui.UpgradeInvestigationPopupController.Menu.Investigation.Model.Id);
        Assert.True(Game.Shows("Build first: Courier Desk 1, in the Post Room"));
        // The parent lacks a room, so its Start button cannot be tapped.
        Assert.False(Game.TryTap(Start, out _));
        Game.Back();
        Game.Tap("InvestigationsMenu_TabEMPLOYEE");
        Firm.PlayUntil(() => Game.Shows("Hiring"), limitSeconds: 2);
    }

    [Fact]
    public void OneThatNeedsAReputationWaitsForIt()
    {
        Firm.Investigation("ARCHIVE_UNLOCK").FinishInvestigation();
        var project = Firm.Investigation("HACKING_UNLOCK");
        // Exactly the price, so money is no obstacle and the reputation level alone decides
        // between the two checks.
        Firm.SetMoney(project.GetUnlockCost());
        Assert.False(project.CanBeInvestigated());

        Firm.GainReputation(project.Model.StaticModel.RequiredReputationLevel);

        Assert.True(project.CanBeInvestigated());
    }

    [Fact]
    public void ADiscountLeavesEveryPriceRound()
    {
        Firm.Investigation("INTERNS").FinishInvestigation();

        Assert.All(
            Get<RuvAdevOzorudOvezo>().Investigations.Keys,
            id => Assert.Equal(0, Math.Round(Firm.Investigation(id).GetUnlockCost(), 3) % 5)
        );
    }

    [Fact]
    public void TheListOpensAtTheFirstProjectThatIsLeftToDo()
    {
        Firm.BuildEverything();
        Firm.GainReputation(6);
        Firm.Restart();
        // Copied to a list first, as finishing projects changes what is available while the loop
        // runs.
        var projects = Get<UIInvestigationAdapter>().GetAvailableInvestigationsOfType(eInvestigationType.LAWFIRM).ToList();
        // Leaves only the last project open, which is the one the list must scroll to.
        foreach (var project in projects.SkipLast(1))
            project.FinishInvestigation();

        Game.Tap("Hud_Research");
        Firm.Play(1);

        var tile = Game.Stage.Root.Find($"InvestigationsMenu_{projects[^1].Model.Id}")!;
        var list = tile.FindAbove<ScrollView>()!;
        // Without something to scroll, the next check would pass even if the list never moved.
        Assert.True(list.MaxOffset > 0);
        Assert.True(list.Rect.ScreenBox.Contains(tile.Rect().ScreenBox.Center));
    }

    /// <summary>
    /// Needs a screen on which the research button can be tapped. It overwrites the balance with
    /// ten million, so money set earlier is lost.
    /// </summary>
    private void Open(string id)
    {
        Firm.SetMoney(1e7);
        Game.Tap("Hud_Research");
        Game.Tap($"InvestigationsMenu_{id}");
        Firm.Play(1);
    }

    private InvestigationController Begin(string id = Patience)
    {
        Open(id);
        Game.Tap(Start);
        return Firm.Investigation(id);
    }
}
