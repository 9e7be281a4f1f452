/*
 * Checks what a player sees and can tap during an emergency: the announcement, the menu with its
 * prizes, the HUD widget, the booster offer, and the warnings before a run is lost. The driver
 * brings a run into the wanted state directly, by announcing, healing or finishing, and taps on
 * named nodes do the rest. Menus open, close and slide over time, so each step plays some time
 * before the stack of menus or the HUD is checked. Tests that depend on an unfinished animation
 * use the raw tap and choose the time themselves.
 */
using System.Globalization;
using System.Numerics;
using Billable.Engine;
using Billable.Engine.Graphics;
using Billable.Engine.Input;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Engine.Ui.Inspection;
using Billable.Firm.LiveOps.Ambulances;
using Billable.Firm.LiveOps.Emergencies;
using Billable.Firm.Progression.Skills;
using Billable.Firm.Ui.Menus.Construction;
using Billable.Firm.Ui.Menus.Emergencies;
using Billable.Firm.Ui.Menus.SpecialRewards;
using Billable.Framework.GameData.Statistics;
using Billable.Simulation;

namespace Billable.Playthrough.Tests.LiveOps.Emergencies;

/// <summary>An emergency as a player meets it, by taps.</summary>
public sealed class EmergencyScreenTests : FirmTest
{
    /// <summary>
    /// Created on first use and then kept, so all steps of a test work with the same driver.
    /// </summary>
    private EmergencyDriver Driver => field ??= new EmergencyDriver(Firm);

    /// <summary>
    /// Read afresh each time, and null once the offer or the active booster has ended.
    /// </summary>
    private EmergenciesBoosterController? Booster => Get<IEmergenciesBoosterSystem>().CurrentBooster;

    [Fact]
    public void TheClockWaitsForTheAnnouncementAndOnlyItsConfirmButtonLeadsToTheMenu()
    {
        var emergency = Driver.Announce("SMALL_TICKETS");
        Firm.Play(1);
        // A tap on a bare position instead of a named button. The announcement must survive it,
        // and the clock must still stand after ten seconds.
        Game.Get<InputState>().PushTap(new Vector2(20, 400));
        Firm.Play(10);
        Assert.True(Game.Shows("Ticket pile-up"));
        Assert.Equal(eEmergencyState.READY, emergency.State);

        // Going back also dismisses the announcement and starts the clock, but leaves no menu
        // open. Only the confirm button, tried next, leads on to the emergencies menu.
        Game.Back();
        Firm.Play(1);
        Assert.True(emergency.Running);
        Assert.Empty(Firm.Ui.MenusStack);

        Driver.Announce("SMALL_CHEESE");
        Tap("EmergencyReadyPopup_Confirm");
        Assert.IsType<EmergenciesMenu>(Firm.Ui.CurrentMenuInStack);
        Tap("EmergenciesMenu_Close");
        Assert.True(Firm.Ui.MainMenu.HasFocus);
    }

    [Fact]
    public void AnEmergencyThatWaitedForAMenuIsAnnouncedOnceTheHudIsBack()
    {
        var emergency = Driver.System.Find("SMALL_TICKETS")!;
        // With the staff menu open the announcement has to wait, so the emergency stays DELAYED
        // until the player goes back to the HUD.
        Tap("Hud_Staff");
        Driver.System.StartEmergency(emergency.Id);
        Firm.Play(3);
        Assert.Equal(eEmergencyState.DELAYED, emergency.State);

        Game.Back();
        Firm.PlayUntil(() => emergency.State == eEmergencyState.READY, limitSeconds: 5);
        Firm.Play(2);

        // Assert.Single fails unless exactly one menu is on the stack, so this checks both that
        // the popup is there and that nothing lies over it.
        Assert.IsType<EmergencyReadyPopup>(Assert.Single(Firm.Ui.MenusStack));
        Assert.False(Firm.Ui.MainMenu.IsVisible);
    }

    [Fact]
    public void AClickThatTheAnnouncementCutsShortOpensNothingOverIt()
    {
        var emergency = Driver.System.Find("SMALL_TICKETS")!;
        Firm.Play(1);
        Driver.System.StartEmergency(emergency.Id);
        var input = Game.Get<InputState>();
        // Only the press happens before the announcement. The release follows once the emergency
        // is READY, at the same position, and must not complete a click on the quests button.
        input.Push(InputEvent.PointerDown(UiProbe.Locate(Game.Stage, "Hud_Quests")));
        Firm.PlayUntil(() => emergency.State == eEmergencyState.READY, limitSeconds: 5);
        input.Push(InputEvent.PointerUp(input.PointerPosition));
        Firm.Play(2);

        Assert.IsType<EmergencyReadyPopup>(Assert.Single(Firm.Ui.MenusStack));
    }

    [Fact]
    public void CollectingPaysWhatTheCardsShowedOnceTheRunIsOver()
    {
        var emergency = Driver.Start("SMALL_TICKETS");
        Tap("Hud_Emergency");
        Driver.Heal(4);
        Game.Tick(2);
        var cards = Firm.Ui.CurrentMenuInStack!.Node.FindAll<EmergenciesRewardWidget>().ToList();
        // Prizes are won in steps as clients are served: of six clients, three win the first
        // prize, four the second and all six the third.
        Assert.Equal([true, true, false], cards.Select(card => card.IsWon));
        // Prizes already won cannot be collected while the run is still on.
        Assert.False(Game.Buttons("EmergenciesMenu_Collect").Single().Interactable);

        Driver.Heal(2);
        Firm.PlayUntil(() => emergency.RewardsPending, 1);
        Game.Tick(2);
        // Reads the amounts off the labels, in card order money, tokens, gems, so that the payout
        // is compared with what the player saw. The parse uses the current culture, as the labels
        // may contain its group separators.
        var shown = cards
            .Select(card =>
                double.Parse(card.Node.Find("Number")!.Require<Label>().Text, NumberStyles.Number, CultureInfo.CurrentCulture)
            )
            .ToList();
        // From zero, the balance after collecting is the prize itself. The tolerance of 1 allows
        // for a label that shows a rounded amount.
        Firm.SetMoney(0);
        var tokens = Firm.Tokens;
        var gems = Firm.Gems;
        Tap("EmergenciesMenu_Collect");
        Firm.Play(5);

        Assert.Equal(shown[0], Firm.Money, tolerance: 1);
        Assert.Equal(tokens + shown[1], Firm.Tokens);
        Assert.Equal(gems + shown[2], Firm.Gems);
        Assert.Empty(Game.Buttons("Hud_Emergency"));
    }

    [Fact]
    public void APartWinSaysHowMuchOfItWasWon()
    {
        Driver.Start("SMALL_TICKETS");
        Driver.Heal(3);
        Driver.Finish();
        Tap("Hud_Emergency");

        Assert.True(Game.Shows("Partly won: 1 of 3 prizes"));
        Assert.True(Game.Shows("3 of 6 clients served"));
    }

    [Fact]
    public void ASkillsChargeIsCelebratedOnceTheMenuHasGone()
    {
        Get<ISkillsSystem>().TryLevelUpSkill("FASTER_WORKERS");
        Driver.Open(EmergencyDriver.Helipad);
        Driver.Win("LARGE_BALLOON");
        Tap("Hud_Emergency");
        Tap("EmergenciesMenu_Collect");
        // The only menu on the stack, so the emergencies menu has closed before the celebration
        // opens. The HUD stays hidden until that is closed too.
        Assert.IsType<SpecialRewardsMenu>(Assert.Single(Firm.Ui.MenusStack));
        Assert.False(Firm.Ui.MainMenu.IsVisible);

        Firm.Play(5);
        Tap("SpecialRewardsMenu_Close");
        Assert.True(Firm.Ui.MainMenu.HasFocus);
    }

    [Fact]
    public void AVideoShortensATrip()
    {
        Firm.OpenForBusiness();
        var van = Driver.Open();
        Driver.Start("SMALL_TICKETS");
        // Taken before the offer is made, as the baseline for the boosted trip.
        var plainTrip = TimeNextTrip(van);

        var booster = Driver.OfferBooster();
        Tap("Hud_EmergencyBoost");
        Tap("EmergenciesBoosterPopup_Watch");
        // The popup stays on the stack while the video plays, so an empty stack means that it has
        // been watched and the booster granted.
        Firm.PlayUntil(() => Firm.Ui.MenusStack.Count == 0, 10);

        Assert.Equal(eEmergenciesBoosterState.ACTIVE, booster.State);
        // Speed grows by the bonus, so time shrinks by the same factor: with a bonus of 0.5, a
        // trip of 30 seconds would take 30 / 1.5 = 20.
        Assert.Equal(plainTrip / (1 + booster.BoostBonus), TimeNextTrip(van), tolerance: 0.5);
    }

    [Theory]
    [InlineData("declined")]
    [InlineData("run ends")]
    [InlineData("run ends while it opens")]
    [InlineData("run ends during the video")]
    public void TheBoosterPopupGoesWithItsOffer(string how)
    {
        Driver.Start("SMALL_TICKETS");
        Driver.OfferBooster();
        // The raw tap plays no time, unlike the helper below. That lets the run end at the very
        // moment the popup starts to open.
        Game.Tap("Hud_EmergencyBoost");
        Firm.Play(how == "run ends while it opens" ? 0 : 1);
        if (how == "run ends during the video")
            Tap("EmergenciesBoosterPopup_Watch");

        if (how == "declined")
            Tap("EmergenciesBoosterPopup_Close");
        else
            Driver.Finish();
        // Long enough for a video in progress to end as well. It must neither bring the popup back
        // nor grant a booster to a finished run.
        Firm.Play(6);

        Assert.Null(Booster);
        Assert.Empty(Firm.Ui.MenusStack);
        Assert.Empty(Game.Buttons("Hud_EmergencyBoost"));
        Assert.True(Firm.Ui.MainMenu.HasFocus);
    }

    [Fact]
    public void AnAirEmergencyWithoutAHeliportLeadsThereAndCanStillBeCollected()
    {
        Driver.Open();
        var emergency = Driver.Announce("LARGE_CRUISE");
        // With no helipad the announcement offers a way to the build menu instead. Taking it
        // starts the clock all the same.
        Tap("EmergencyReadyPopup_Solve");
        Assert.IsType<BuildMenu>(Firm.Ui.CurrentMenuInStack);
        Assert.True(Game.Shows("Helipad"));
        Assert.True(emergency.Running);

        Tap("BuildMenu_Close");
        // While no vehicle can go, the HUD button leads back to the announcement rather than
        // straight to the menu. Its line about the clock is gone, since the clock is already
        // running.
        Tap("Hud_Emergency");
        Assert.False(Game.Shows("The clock starts when you close this."));
        Tap("EmergencyReadyPopup_Confirm");
        Tap("EmergenciesMenu_Close");

        Driver.Finish();
        Tap("Hud_Emergency");
        Tap("EmergencyReadyPopup_Confirm");
        Tap("EmergenciesMenu_Dismiss");

        // A run without any prize is dismissed, not collected, yet it counts as collected and
        // makes way for the next.
        Assert.Equal(1, Get<IStatisticsSystem>().GetInt(EmergenciesEventsListener.CollectedCounter));
        Assert.Null(Driver.System.CurrentEmergency);
    }

    [Fact]
    public void TheHudWidgetFollowsEitherCountAndOpensNothingAsItSlidesOut()
    {
        var model = Driver.Start("SMALL_TICKETS").Model;
        var widget = Firm.Ui.MainMenu.Node.Find("Hud_Emergency")!;

        // As many wait as before.
        Driver.Heal(3);
        Firm.Play(0.5);
        Assert.Equal(0.5f, widget.Find("BroughtInFill")!.Require<Image>().FillAmount, tolerance: 0.01f);
        // Changes the fetched count alone. The first bar must fill from 3 of 6 to 6 of 6 while the
        // served bar stays at half.
        model.FetchedPatients = 6;
        Firm.Play(0.5);
        Assert.Equal(1, widget.Find("BroughtInFill")!.Require<Image>().FillAmount, tolerance: 0.01f);
        Assert.Equal(0.5f, widget.Find("ServedFill")!.Require<Image>().FillAmount, tolerance: 0.01f);

        Driver.System.StopEmergency();
        // Tapped before any time is played, while the widget is still on screen but its emergency
        // is already gone.
        UiProbe.Tap(Game.Stage, "Hud_Emergency");
        Firm.Play(1);
        Assert.Empty(Firm.Ui.MenusStack);
        Assert.False(widget.Active);
    }

    [Fact]
    public void OnlyTheYardsMenuShowsTheVansAndLeadsToTheEmergency()
    {
        var van = Driver.Open();
        Driver.Start("SMALL_TICKETS");
        Tap("RECEPTION_01");
        Assert.Empty(Game.Buttons("ReceptionBoothMenu_Emergency"));
        Tap("ReceptionBoothMenu_Close");

        Tap("EMERGENCIES_01");
        Firm.PlayUntil(() => van.Travel.Progress >= 0.75f, 60);
        var icon = Assert.Single(Firm.Ui.CurrentMenuInStack!.Node.FindAll<AmbulanceTravelWidget>());
        var rect = icon.Node.Rect();
        Assert.True(icon.IsReturning);
        // The way back runs from 0.5 to 1, so 0.75 is its middle and the icon stands halfway
        // across its parent.
        Assert.Equal(0.5f, rect.AnchoredPosition.X / rect.Parent!.Width, tolerance: 0.03f);

        Tap("ReceptionBoothMenu_Emergency");
        Assert.IsType<EmergenciesMenu>(Assert.Single(Firm.Ui.MenusStack));
    }

    [Fact]
    public void WhoeverIsAboutToLeaveARunningEmergencyIsToldThatItEnds()
    {
        Array.ForEach([2, 1], Firm.Travel);
        Driver.Open();
        Driver.Start("SMALL_TICKETS");

        // With no menu open, going back means leaving, which has to ask first. The prestige menu
        // below must give the same warning.
        Game.Back();
        Firm.Play(1);
        Assert.True(Game.Shows("its prizes are lost"));
        Tap("BinaryChoicePopup_Reject");
        Assert.False(Game.Shows("its prizes are lost"));

        Firm.Ui.PrestigeMenuController.ShowMenu();
        Firm.Play(1);
        Assert.True(Game.Shows("its prizes are lost"));
    }

    [Fact]
    public void ClosingTheWindowAsksOnceBeforePrizesAreLost()
    {
        var application = Game.Get<Application>();
        Driver.Start("SMALL_TICKETS");
        // An unrelated question is already open, and the warning about the prizes must still
        // appear. One rejection then has to leave the stack empty.
        Ask("Another question");

        application.Close();
        Firm.Play(1);
        Assert.True(Game.Shows("its prizes are lost"));
        Tap("BinaryChoicePopup_Reject");
        Assert.Empty(Firm.Ui.MenusStack);
        Assert.False(application.IsQuitting);

        application.Close();
        // A second close after only 0.3 seconds does not count as an answer to the warning. The
        // next one, a second later, does and quits.
        Game.Wait(0.3);
        application.Close();
        Firm.Play(1);
        Assert.False(application.IsQuitting);

        application.Close();
        Assert.True(application.IsQuitting);

        void Ask(string question)
        {
            Firm.Ui.BinaryChoicePopupController.ShowMenu(question, () => question, "No", "Yes", null, null);
            Firm.Play(1);
        }
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void TheStreetsTrafficWaitsForTheVans(int building)
    {
        Firm.GoTo(building);
        string[] bays = [EmergencyDriver.VanBay, "EMERGENCIES_SPOT_02", "EMERGENCIES_SPOT_03"];
        var vans = bays.Select(bay => Driver.Open(bay).View!.Rig.Vehicle!.Node.Find("Mover")!).ToList();
        // The cars have no type of their own to search for, so they are found by their shadows,
        // keeping those whose parent is a lane.
        var cars = Game
            .Stage.Root.FindAll<BlobShadow>()
            .Select(shadow => shadow.Node)
            .Where(node => node.Parent!.Name == "Lane")
            .ToList();
        var emergency = Driver.Start("LARGE_TICKETS");

        while (emergency.Running)
        {
            // Short steps, so that a van and a car cannot pass through each other between two
            // checks.
            Firm.Play(0.1);
            var nearest = vans.Where(van => van.Active)
                .SelectMany(_ => cars, (van, car) => Vector3.Distance(van.Transform.Position, car.Transform.Position));
            Assert.True(
                nearest.DefaultIfEmpty(float.MaxValue).Min() > 1.6f,
                $"A crash with {emergency.RemainingDuration} s left."
            );
        }
    }

    /// <summary>
    /// Taps and then plays 1.5 seconds, so that the menu it opens or closes has settled before the
    /// next step.
    /// </summary>
    private void Tap(string name)
    {
        Game.Tap(name);
        Firm.Play(1.5);
    }

    /// <summary>
    /// Times one whole trip on the stage's clock. It first waits for the van to be home, so the
    /// rest of a trip already under way, perhaps at another speed, is not counted.
    /// </summary>
    private double TimeNextTrip(AmbulanceController van)
    {
        var clock = Game.Stage.Clock;
        Firm.PlayUntil(() => van.Travel.Progress == 0, 60);
        Firm.PlayUntil(() => van.Travel.Progress > 0, 60);
        var start = clock.RealTime;
        Firm.PlayUntil(() => van.Travel.Progress == 0, 60);
        return clock.RealTime - start;
    }
}
