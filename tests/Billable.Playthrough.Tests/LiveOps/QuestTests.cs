/*
 * Tests the quests of a building and the long-term goals, from the counters that measure them to
 * the payment of gems. Progress comes from statistics, which tests move by hiring and playing or
 * set directly. A claim goes to the server either through the menu's buttons or as a call sent by
 * the test itself. Claims and the menu's animations take time, so waits separate each action from
 * its check.
 */
using System.Numerics;
using Billable.Engine.Input;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Engine.Ui.Inspection;
using Billable.Firm.LiveOps.Quests;
using Billable.Firm.Ui.Menus.Quests;
using Billable.Framework.GameData;
using Billable.Framework.GameData.Statistics;
using Billable.Framework.Server;
using Billable.Framework.Server.Calls;
using Billable.Modules.Quests;
using Billable.Simulation;

namespace Billable.Playthrough.Tests.LiveOps;

public sealed class QuestTests : FirmTest
{
    private const string HireReceptionist = "Q1_RECEPTIONIST_HIRED_1";

    private ZodQuestSystem Quests => Get<ZodQuestSystem>();

    /// <summary>
    /// Builds a new list on each read, in the order of the group, and an empty one when no group is
    /// active. A list saved earlier therefore keeps the old ids for comparison.
    /// </summary>
    private List<string> Held => [.. Quests.ActiveQuestGroup?.Quests.Keys ?? []];

    [Fact]
    public void AClaimedQuestPaysOnceAndTheNextTakesItsPlaceForGood()
    {
        var before = Held;
        Firm.HireStaff("RECEPTION_BOOTH_01");
        var gems = Firm.Gems;
        OpenMenu();
        Assert.True(Game.Shows("Hire a receptionist"));

        Game.Tap($"QuestsMenu_Claim_{HireReceptionist}");
        Game.Wait(4);

        Assert.Equal(gems + Get<IGameStaticModel>().GetQuest(HireReceptionist)!.RewardAmount[0], Firm.Gems);
        Assert.False(Game.Shows("Hire a receptionist"));
        var after = Held;
        // Only the first slot changes hands; the other quests keep their places. The restart
        // further down shows that the replacement has been saved.
        Assert.DoesNotContain(after[0], before);
        Assert.Equal(before[1..], after[1..]);

        Game.Back();
        Game.Wait(1);
        Firm.Restart();
        Assert.Equal(after, Held);
        Assert.Equal(1, Get<IStatisticsSystem>().GetInt(QuestsMenu.OpenedCounter));
    }

    [Fact]
    public void TwoQuickClicksClaimTwoQuests()
    {
        Firm.OpenForBusiness();
        OpenMenu();
        var claimed = Held[..2];
        // Both buttons are located before the first click, because a claim changes the list and
        // could move or replace the second one.
        var buttons = claimed.ConvertAll(Locate);

        foreach (var button in buttons)
        {
            Get<InputState>().PushTap(button);
            // Too short for the first claim to play out, so the second click arrives while the
            // menu is still busy with it.
            Game.Wait(0.3);
        }

        Game.Wait(1);
        Assert.Empty(Held.Intersect(claimed));

        Vector2 Locate(string quest)
        {
            Assert.True(UiProbe.TryLocate(Game.Stage, $"QuestsMenu_Claim_{quest}", out var button, out _));
            return button;
        }
    }

    [Fact]
    public void TheHudSaysSoAsSoonAsAClientHasCompletedAQuest()
    {
        const string FirstCase = "Q1_TOTAL_PROCEDURES_FINISHED_1";
        Firm.OpenForBusiness();

        // The quest has to be completed by clients in play. No menu is opened, so the star must
        // appear on the HUD button by itself.
        Firm.PlayUntil(() => Quests.ActiveQuestGroup!.Quests[FirstCase].IsCompleted, limitSeconds: 90);

        Assert.Null(Firm.Ui.CurrentMenuInStack);
        Assert.Contains(Game.Stage.Root.Find("Hud_Quests")!.FindAll<Image>(), icon => icon.Sprite == new Sprite("icon_star"));
    }

    [Fact]
    public void AReplyAboutSomethingElseDoesNotReopenAQuest()
    {
        Firm.HireStaff("RECEPTION_BOOTH_01");

        // The refresh reply carries nothing about the finished quest, which must stay completed
        // and claimable afterwards.
        Assert.True(Send(Get<CallFactory>().Create<CallQuestsRefresh>()).IsOk);

        Assert.Equal(HireReceptionist, Quests.IsAnyQuestCompleted()?.Id);
    }

    [Fact]
    public void TheServerPaysAQuestOnceAndOnlyWhileItIsHeld()
    {
        var gems = Firm.Gems;
        // The second goal is refused as long as the first is held. Claiming the first makes the
        // second available, which is why the same id succeeds further down.
        Assert.Equal(ErrorCodes.QuestsNotFound, Claim("FIRM_EARNINGS_2").ErrorCode);
        Assert.True(Claim("FIRM_EARNINGS_1").IsOk);
        // A repeated claim is answered with success but pays nothing more, so a client that missed
        // the first reply can ask again. The same holds after the next goal has been claimed.
        Assert.True(Claim("FIRM_EARNINGS_1").IsOk);
        Assert.Equal(gems + Get<IGameStaticModel>().GetQuest("FIRM_EARNINGS_1")!.RewardAmount[0], Firm.Gems);
        Assert.True(Claim("FIRM_EARNINGS_2").IsOk);

        var paid = Firm.Gems;
        Assert.True(Claim("FIRM_EARNINGS_1").IsOk);
        Assert.Equal(paid, Firm.Gems);

        // Sends the claim straight to the server, past the menu and its own checks, and returns
        // the call with its result.
        CallBase Claim(string id)
        {
            var call = Get<CallFactory>().Create<CallQuestsClaim>();
            call.QuestGroup = ZodQuestSystem.MAIN_QUEST_GROUP_ID;
            call.QuestId = id;
            return Send(call);
        }
    }

    [Fact]
    public void AQuestThatHasFallenBehindIsRefusedAndThePlayerIsTold()
    {
        Firm.HireStaff("RECEPTION_BOOTH_01");
        OpenMenu();
        // Set back after the menu has opened, so the claim button is still there although the goal
        // is no longer met. The quest must stay held.
        Get<IStatisticsSystem>().SetInt("RECEPTIONIST_HIRED", 0);

        Game.Tap($"QuestsMenu_Claim_{HireReceptionist}");
        Game.Wait(2);

        Assert.True(Game.Shows("Claim adjourned"));
        Assert.Contains(HireReceptionist, Held);
    }

    [Fact]
    public void AClaimThatCannotReachTheServerGetsItsButtonBack()
    {
        Firm.HireStaff("RECEPTION_BOOTH_01");
        OpenMenu();
        Game.Wire.IsCut = true;
        Game.Tap($"QuestsMenu_Claim_{HireReceptionist}");
        Firm.PlayUntil(() => Game.Shows("Claim adjourned"));
        // The connection returns only after the failure has been shown. Going back then closes
        // that message and leaves the quest menu open, so the same button can be tapped again.
        Game.Wire.IsCut = false;
        Game.Wait(1);
        Game.Back();
        Game.Wait(1);

        Game.Tap($"QuestsMenu_Claim_{HireReceptionist}");
        Game.Wait(2);

        Assert.DoesNotContain(HireReceptionist, Held);
    }

    [Fact]
    public void LongTermGoalsAreMeasuredAndClaimThemselvesWhileTheMenuIsOpen()
    {
        var goals = Get<IGameStaticModel>();
        var first = goals.GetQuest("FIRM_EARNINGS_1")!;
        var second = goals.GetQuest("FIRM_EARNINGS_2")!;
        var gems = Firm.Gems;
        OpenMenu();
        Game.Wait(2);
        Assert.Equal(gems, Firm.Gems);

        // The value that meets the second goal also meets the first, so the menu claims one after
        // the other. Both rewards are paid and the third goal is then on show.
        Get<IStatisticsSystem>().SetDouble(first.GoalParameter[0], second.GoalValue[0]);
        Game.Wait(8);

        Assert.Equal(gems + first.RewardAmount[0] + second.RewardAmount[0], Firm.Gems);
        Assert.True(Game.Shows(Quests.GetQuestDescription("FIRM_EARNINGS_3")));
    }

    [Fact]
    public void AGoalThatClaimsItselfDoesNotCostThePlayerAPressOnAQuest()
    {
        var goal = Get<IGameStaticModel>().GetQuest("FIRM_EARNINGS_1")!;
        Firm.HireStaff("RECEPTION_BOOTH_01");
        OpenMenu();
        // Meets the long-term goal with the menu open, so that it claims itself while the pointer
        // is held down on the other quest's button. The release must still count as a click.
        Get<IStatisticsSystem>().SetDouble(goal.GoalParameter[0], goal.GoalValue[0]);
        var claim = UiProbe.Locate(Game.Stage, $"QuestsMenu_Claim_{HireReceptionist}");

        Game.Get<InputState>().Push(InputEvent.PointerDown(claim));
        Game.Wait(2);
        Game.Get<InputState>().Push(InputEvent.PointerUp(claim));
        Game.Wait(2);

        Assert.DoesNotContain(HireReceptionist, Held);
    }

    // Played for real, so that a quest cannot wait on a counter that the game writes under another name.
    [Theory]
    [InlineData(1, "")]
    [InlineData(2, "H02_")]
    public void PlayMovesTheCountersThatTheBuildingsQuestsRead(int building, string prefix)
    {
        Firm.GoTo(building);
        Assert.All(Held, id => Assert.StartsWith($"Q{building}_", id));
        // The vault's counter already stands at 1 before anything has been built here.
        Assert.Equal(1, Measure("MONEY_VAULT_01_2"));

        Firm.OpenForBusiness();
        Firm.Build("OFFICEROOM_TRAFFIC_01", 2);
        Firm.HireStaff("PARALEGAL_STATION_01");
        Firm.HireStaff("DELIVERY_BOOTH_01");
        // The investigation's id carries the building's prefix, for example H02_DIVORCE_UNLOCK in
        // the second, while the quest ids below get theirs from Measure.
        Firm.Investigation(prefix + "DIVORCE_UNLOCK").FinishInvestigation();
        Firm.PlayUntil(
            () => Measure("PARALEGAL_DELIVERED_5") > 0 && Measure("TOTAL_PROCEDURES_FINISHED_1") > 0,
            limitSeconds: 300
        );

        Assert.All(
            ["RECEPTIONIST_HIRED_1", "LAWYER_HIRED_1", "PARALEGAL_STATION_01_1", "DELIVERY_HIRED_1", "DIVORCE_UNLOCK_1"],
            id => Assert.Equal(1, Measure(id))
        );
        Assert.Equal(2, Measure("OFFICEROOM_TRAFFIC_01_2"));
        Assert.True(Get<IStatisticsSystem>().GetDouble("ACUMULATED_MONEY") > 0);

        // Reads the counter that the quest itself names as its goal, so a mismatch with the name
        // the game writes shows up as a wrong value. In building 2, LAWYER_HIRED_1 is looked up as
        // Q2_LAWYER_HIRED_1.
        int Measure(string quest) =>
            new GoalStatisticChecker(Get<IStatisticsSystem>()).GetActualValue(
                Get<IGameStaticModel>().GetQuest($"Q{building}_{quest}")!.GoalParameter[0]
            );
    }

    /// <summary>
    /// Opens the menu from the HUD and waits a second, so that its buttons can be found and tapped.
    /// </summary>
    private void OpenMenu()
    {
        Game.Tap("Hud_Quests");
        Game.Wait(1);
    }
}
