/*
 * Checks what the player sees of a season: the track of prizes, the HUD banner, the offers, the
 * reward show, the case file and the meeting room. Tests bring the season to a state through the
 * Firm helpers, tap buttons by node name as a player would, and play a few seconds so that menus
 * can open or close before texts and buttons are read. ClearTheScreen comes between steps, so that
 * the next tap or check is not made under a leftover menu or dialog.
 */
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.LiveOps.Seasons;
using Billable.Firm.Progression.Skills;
using Billable.Firm.Rooms.Cases;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Firm.Ui.Menus.Seasons;
using Billable.Firm.Ui.Menus.Seasons.Track;
using Billable.Firm.Ui.Menus.SpecialRewards;
using Billable.Simulation;

namespace Billable.Playthrough.Tests.LiveOps.Seasons;

public sealed class SeasonScreenTests : FirmTest
{
    /// <summary>
    /// The top menu comes first, so a reward shown over the track is listed before the track.
    /// </summary>
    private IEnumerable<string> OpenMenus => Firm.Ui.MenusStack.Select(menu => menu.Node.Name);

    /// <summary>
    /// Buttons also returns nodes whose names merely start with the text, such as Hud_SeasonOffer,
    /// so the exact name is compared as well.
    /// </summary>
    private bool HasBanner => Game.Buttons("Hud_Season").Any(button => button.Node.Name == "Hud_Season");

    /// <summary>
    /// Progress counts from the last goal reached, not from zero. The goals lie at 20, 60 and 120
    /// points, so 75 points are 15 past the second goal with 60 to go from there, which gives 15/60
    /// and 0.25. Points beyond the last goal leave the bar full at 300/300.
    /// </summary>
    [Theory]
    [InlineData(0, 0, "0/20", 0f)]
    [InlineData(20, 1, "0/40", 0f)]
    [InlineData(75, 2, "15/60", 0.25f)]
    [InlineData(5000, 8, "300/300", 1f)]
    public void TheTrackShowsTheWayToTheNextGoalAndOffersWhatIsReached(int points, int level, string progress, float share)
    {
        Firm.StartSeason();
        Firm.Season.AddSeasonPoints(points);

        Game.Tap("Hud_Season");
        Firm.Play(1);

        Assert.True(Game.Shows($"Level {level}"));
        Assert.Equal(progress, Get<SeasonUIAdapter>().GetNextPriceNumericProgress());
        Assert.Equal(share, Get<SeasonUIAdapter>().GetNextPrizeProgress());
        // Each level holds two prizes, so level 8 offers 16 claims.
        Assert.Equal(2 * level, Game.Buttons("SpecialCaseMenu_Claim_").Count());
    }

    [Fact]
    public void TheTrackOpensAtTheFirstPrizeToClaim()
    {
        Firm.StartSeason();
        // Without an argument this goes to the last step, which makes every prize claimable.
        Firm.ReachSeasonStep();
        Game.Tap("Hud_Season");
        Firm.Play(1);
        var list = Firm.Ui.SpecialCaseMenuController.Menu.Node.FindAll<SeasonPrizeStepWidgetDisplayer>().Single();
        var view = list.Node.FindAbove<ScrollView>()!;
        // With nothing claimed, the first prize to claim is at the very start of the list.
        Assert.Equal(0, view.Offset, tolerance: 1);

        Firm.ClearTheScreen();
        // Leaves the two prizes of the last step. The first one to claim is then near the end, and
        // the season, which still owes prizes, keeps its track.
        foreach (var prize in Firm.Season.Model.Prizes.SkipLast(2).ToList())
        {
            Firm.ClaimSeasonPrize(prize.ListIndex);
            Firm.ClearTheScreen();
        }

        Game.Tap("Hud_Season");
        Firm.Play(1);
        // Reads the scroll view found at the first opening, so this relies on the menu keeping its
        // nodes between openings.
        Assert.True(view.Progress > 0.5f);
    }

    [Fact]
    public void TheTrackWearsOnlyTheDecorationsOfItsOwnSeason()
    {
        var menu = Get<SpecialCaseMenuController>().Menu;
        // Starts inactive, so it can only pass if the menu switches it on. The other season's
        // element is added first, so a menu that simply took the first entry would fail.
        var own = new Node("Own") { Active = false };
        var other = new Node("Other");
        menu.SeasonVisualElements.Add(new SeasonVisualElement("SEASON_02", [other]));
        menu.SeasonVisualElements.Add(new SeasonVisualElement("SEASON_01", [own]));
        Firm.StartSeason();

        Game.Tap("Hud_Season");
        Firm.Play(1);

        Assert.True(own.Active);
        Assert.False(other.Active);
    }

    [Fact]
    public void DoublePointsAreNotAdvertisedOnceEveryPrizeIsReached()
    {
        Firm.StartSeason();
        Game.Tap("Hud_Season");
        Firm.Play(1);
        Assert.Single(Game.Buttons("SpecialCaseMenu_Multiplier"));

        // Goals count from the start of the season, so adding the last one in full to zero points
        // reaches every prize. The track stays open meanwhile, and the button has to vanish from
        // it without a reopening.
        Firm.Season.AddSeasonPoints((int)Firm.Season.Model.Prizes[^1].Goal);
        Firm.Play(1);

        Assert.Empty(Game.Buttons("SpecialCaseMenu_Multiplier"));
        Firm.ClearTheScreen();
        Assert.Empty(Game.Buttons("Hud_SeasonOffer"));
    }

    /// <summary>
    /// Goes through both ways to buy double points: the offer reached from the track in the first
    /// season, and the manager's pack from the shop in season 3. Before a season, and after either
    /// offer is bought, the shop must hold neither.
    /// </summary>
    [Fact]
    public void EitherOfferDoublesThePointsAndBothComeBackInALaterSeasonOfTheSameLook()
    {
        Firm.OpenShop(eFocusTarget.SALES);
        Assert.Empty(Game.Buttons("ShopMenu_Buy_season"));
        Firm.ClearTheScreen();

        Firm.StartSeason();
        Game.Tap("Hud_Season");
        Game.Tap("SpecialCaseMenu_Multiplier");
        Firm.PayAt("SeasonOfferMenu_Buy_season_pack");
        Firm.Play(2);
        // Paying closes the offer by itself and leaves the track beneath it open.
        Assert.Equal([nameof(SpecialCaseMenu)], OpenMenus);
        Assert.True(Game.Shows("Points x2"));
        Firm.ClearTheScreen();
        Assert.Empty(Game.Buttons("Hud_SeasonOffer"));
        Firm.OpenShop(eFocusTarget.SALES);
        Assert.Empty(Game.Buttons("ShopMenu_Buy_season"));
        Firm.ClearTheScreen();

        Firm.StartSeason(3);
        Firm.OpenShop(eFocusTarget.SALES);
        // Both offers are back, so what was bought in the first season does not count for this
        // one.
        Assert.Equal(2, Game.Buttons("ShopMenu_Buy_season").Count());
        Firm.BuyPack("season_manager");

        Assert.True(Get<SeasonUIAdapter>().HasSeasonManager());
    }

    [Fact]
    public void MenusThatAreOpenWhenTheSeasonEndsCloseBeforeItsDialog()
    {
        Firm.StartSeason();
        Game.Tap("Hud_Season");
        // Puts the offer on top of the track, so two menus have to close when time runs out.
        Game.Tap("SpecialCaseMenu_Multiplier");
        Firm.Play(1);

        Firm.TimeOutSeason();
        Firm.Play(5);

        Assert.True(Game.Shows("The season is over"));
        // Takes the dialog to its end. No menu may come back from under it, and the banner goes
        // because the season earned no points and owes nothing.
        Firm.FollowTutorial();
        Firm.Play(1);
        Assert.Empty(OpenMenus);
        Assert.False(HasBanner);
    }

    /// <summary>
    /// The same two unclaimed prizes give no banner in the second building while the season runs,
    /// and give one as soon as its time is up.
    /// </summary>
    [Fact]
    public void TheOtherBuildingShowsTheBannerOnlyWhileAnEndedSeasonOwesPrizes()
    {
        Firm.StartSeason();
        Firm.ReachSeasonStep(1);
        Firm.Travel(2);
        Firm.ClearTheScreen();
        Assert.False(HasBanner);

        Firm.TimeOutSeason();
        Firm.ClearTheScreen();
        Game.Tap("Hud_Season");
        Game.Tap("SpecialCaseMenu_Claim_0");
        Firm.Play(2);
        // The second prize is claimed by tapping the prize itself rather than its claim button.
        // With it nothing is owed any more, so the next season takes over and the banner goes.
        Game.Tap("SpecialCaseMenu_Prize_1");
        Firm.Play(3);

        Assert.Equal("SEASON_02", Firm.Season.Id);
        Assert.Empty(OpenMenus);
        Assert.False(HasBanner);
    }

    [Fact]
    public void TheOtherBuildingSaysWhereTheSeasonIsAndSellsNoPointsForIt()
    {
        Firm.StartSeason();
        Firm.ReachSeasonStep(1);
        Firm.Travel(2);
        Firm.ClearTheScreen();
        Assert.Empty(Game.Buttons("Hud_SeasonOffer"));

        Game.Tap("Hud_Prestige");
        Firm.Play(1);
        Assert.True(Game.Shows("Season prizes wait here."));
        Firm.ClearTheScreen();

        // The room is tapped once before and once after it is built, because each state has its
        // own text about where the season is.
        Game.Tap("H02_MEETING_01");
        Firm.Play(1);
        Assert.True(Game.Shows("The current one is at High Street."));
        Firm.ClearTheScreen();

        Firm.Build("MEETING_01");
        Game.Tap("H02_MEETING_01");
        Firm.Play(1);
        Assert.True(Game.Shows("The season's clients come to High Street."));
        Assert.Empty(Game.Buttons("SpecialCaseMenu_Multiplier"));
    }

    [Fact]
    public void BetweenSeasonsTheMeetingRoomSaysWhatTheNextOneWaitsFor()
    {
        Firm.StartSeason();
        Firm.Build("MEETING_01");
        // Ends the season directly, with no prize claimed. The next one is then current but not
        // started, and it is a finished build that sets it off.
        Firm.Season.FinishSeason();
        Firm.ClearTheScreen();

        Game.Tap("MEETING_01");
        Firm.Play(1);

        Assert.True(Game.Shows("The next one comes when your builders finish a job."));
    }

    [Fact]
    public void ASkillThatFinishesTheSeasonIsCelebratedBeforeTheTrackCloses()
    {
        Firm.StartSeason();
        Firm.ReachSeasonStep();
        // Kept for last, so that claiming it finishes the season while the reward for the skill is
        // still to be shown.
        var last = Firm.Season.Model.Prizes.Last(prize => prize.Type == ZodSeasonConstants.PRIZE_TYPE_SKILL);
        foreach (var prize in Firm.Season.Model.Prizes.Where(prize => prize != last))
        {
            Firm.ClaimSeasonPrize(prize.ListIndex);
            Firm.ClearTheScreen();
        }

        Game.Tap("Hud_Season");
        Firm.Play(2);
        Game.Tap($"SpecialCaseMenu_Claim_{last.ListIndex}");
        Firm.Play(4);
        // The season is over by now, yet the track must stay under the reward until that is
        // closed; only then do both give way to the main menu.
        Assert.Equal([nameof(SpecialRewardsMenu), nameof(SpecialCaseMenu)], OpenMenus);
        Game.Tap("SpecialRewardsMenu_Close");
        Firm.Play(2);

        Assert.Empty(OpenMenus);
        Assert.True(Firm.Ui.MainMenu.IsVisible);
    }

    /// <summary>
    /// The second reward has to wait for the first. The first tap on close only cuts the show short
    /// and leaves the reward readable, and the next tap moves on. The second reward has played for
    /// two seconds, so a single tap is enough to close it.
    /// </summary>
    [Fact]
    public void ClosingARewardFirstSkipsItsShowAndThenBringsTheNext()
    {
        var rewards = Firm.Ui.SpecialRewardsMenuController;
        rewards.ShowReward(new SpecialRewardData(eSpecialRewardType.SKILL, "FASTER_WORKERS", 1));
        rewards.ShowReward(new SpecialRewardData(eSpecialRewardType.SKILL_CHARGE, "QUICK_ANALYSIS", 3));

        Game.Tap("SpecialRewardsMenu_Close");
        Assert.True(Game.Shows("Double espresso"));
        Game.Tap("SpecialRewardsMenu_Close");
        Firm.Play(2);
        Assert.True(Game.Shows("Extra charge!"));
        Game.Tap("SpecialRewardsMenu_Close");
        Firm.Play(1);

        Assert.Empty(OpenMenus);
    }

    /// <summary>
    /// The skipped row must end with the same texts as the one that plays to its end, so cutting
    /// the show short may not leave the bar half filled. At level 5 there is no further level,
    /// hence MAX.
    /// </summary>
    [Theory]
    [InlineData(2, "1 prize to the next level", false)]
    [InlineData(2, "1 prize to the next level", true)]
    [InlineData(5, "MAX", false)]
    public void ASkillsBarEndsAtItsNewLevel(int level, string pieces, bool isSkipped)
    {
        var skill = Get<ISkillsSystem>().Find("FASTER_WORKERS")!;
        // The reward only displays a level, so the skill itself has to be raised beforehand.
        while (skill.Level < level)
            skill.TryLevelUp();

        Firm.Ui.SpecialRewardsMenuController.ShowReward(new SpecialRewardData(eSpecialRewardType.SKILL, skill.Id, level));
        if (isSkipped)
            Game.Tap("SpecialRewardsMenu_Close");
        Firm.Play(5);

        Assert.True(Game.Shows("Level up!"));
        Assert.True(Game.Shows($"Level {level}"));
        Assert.True(Game.Shows(pieces));
    }

    [Fact]
    public void AChargeIsShownBesideThoseThatTheSkillHad()
    {
        Firm.StartSeason();
        Firm.ReachSeasonStep();

        Firm.ClaimSeasonPrize(
            Firm.Season.Model.Prizes.First(prize => prize.Type == ZodSeasonConstants.PRIZE_TYPE_SKILL_CHARGES).ListIndex
        );
        Firm.Play(3);

        // The two charges that the skill had and the one from the prize are shown apart, not as a
        // sum of 3.
        Assert.True(Game.Shows("2 + 1"));
    }

    /// <summary>
    /// Claiming raises the skill's level, so a label worked out from the present level alone would
    /// stop calling it new.
    /// </summary>
    [Fact]
    public void ANewSkillIsStillCalledSoOnceItIsClaimed()
    {
        Firm.StartSeason();
        Firm.ReachSeasonStep();
        var index = Firm.Season.Model.Prizes.First(prize => prize.Type == ZodSeasonConstants.PRIZE_TYPE_SKILL).ListIndex;

        Firm.ClaimSeasonPrize(index);
        Firm.ClearTheScreen();
        Game.Tap("Hud_Season");
        Firm.Play(1);

        // Searches inside this one prize, because another skill on the track may carry the same
        // label.
        var prize = Game.Stage.Root.Find($"SpecialCaseMenu_Prize_{index}")!;
        Assert.Contains(prize.FindAll<Label>(), label => label.Text == "New skill");
    }

    [Fact]
    public void TheCaseFileOpensAtTheNewestClueWhicheverWasReadLast()
    {
        Firm.StartSeason();
        Firm.ReachSeasonStep();
        // The menu has not been opened yet, so the widget is found only if inactive nodes are
        // included.
        var file = Firm.Ui.SpecialCaseMenuController.Menu.Node.Find<CaseFileWidget>(includeInactive: true)!;
        var prizes = Firm.Season.Model.Prizes.Where(prize => prize.Type == ZodSeasonConstants.PRIZE_TYPE_CLUE).ToList();
        Open(prizes[0]);
        // Reading the first clue selects it. That choice must not survive into the next opening,
        // which has to show the second clue, Widgets[1], with none selected.
        Game.Tap($"ClueButton_{prizes[0].PrizeId}");
        Firm.ClearTheScreen();

        Open(prizes[1]);

        Assert.True(Game.Shows(file.Widgets[1].CaseElementModel.Description));
        Assert.DoesNotContain(file.Widgets, clue => clue.Selected);

        // Claims a prize, clears away its reward and opens the track again, since the case file
        // picks its clue on opening.
        void Open(SeasonPrizeModel prize)
        {
            Firm.ClaimSeasonPrize(prize.ListIndex);
            Firm.ClearTheScreen();
            Game.Tap("Hud_Season");
            Firm.Play(1);
        }
    }

    [Fact]
    public void TheFeaturedPrizeIsTheNextOneUntilAnotherIsClaimed()
    {
        Firm.StartSeason();
        Firm.ReachSeasonStep(1);
        Game.Tap("Hud_Season");
        Firm.Play(1);
        Assert.True(Game.Shows("Next prize"));

        Game.Tap("SpecialCaseMenu_Claim_0");
        Firm.Play(2);
        Assert.True(Game.Shows("Just claimed"));

        // The claimed prize is featured only as long as the track stays open; a new opening goes
        // back to the next prize.
        Firm.ClearTheScreen();
        Game.Tap("Hud_Season");
        Firm.Play(1);
        Assert.True(Game.Shows("Next prize"));
    }

    /// <summary>
    /// The bubble tells how far the season is: DOCUMENT while an early step's prizes wait, COURT
    /// once the last step is reached. It goes when the waiting prizes are claimed and must be there
    /// again after a restart.
    /// </summary>
    [Fact]
    public void TheMeetingRoomWearsABubbleWhilePrizesWaitAndOpensTheTrack()
    {
        Firm.StartSeason();
        Firm.OpenSeasonRooms();
        Assert.Empty(Bubbles());

        Firm.ReachSeasonStep(1);
        Assert.Equal([CaseBubbleView.STATE.DOCUMENT], Bubbles());
        Firm.ClaimSeasonPrizes();
        Assert.Empty(Bubbles());
        Firm.ReachSeasonStep();
        Firm.Restart();
        Firm.ClearTheScreen();
        Assert.Equal([CaseBubbleView.STATE.COURT], Bubbles());

        Game.Tap("MEETING_01");
        Assert.Equal([nameof(SpecialCaseMenu)], OpenMenus);

        // Searches the stage anew on each call, so an empty result means that no bubble is shown
        // at that moment.
        IEnumerable<CaseBubbleView.STATE> Bubbles() =>
            Game.Stage.Root.FindAll<CaseBubbleView>().Select(bubble => bubble.CurrentState);
    }
}
