/*
 * Plays the opening tutorial of a new firm, from its first prompt to the first closed case. The
 * tests follow a number of prompts, interrupt there with a restart, a sleep, a long pause, the
 * back key or stray input, and then follow the rest. Most of them end in AssertOpenForBusiness,
 * which checks that the interruption neither lost nor repeated a step. No test opens the firm
 * first, as Intro is what a new firm starts with.
 */
using Billable.Firm.People.Clients;
using Billable.Firm.People.Lawyers;
using Billable.Firm.People.Staff;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.Tutorials;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Ui;
using Billable.Simulation;

namespace Billable.Playthrough.Tests.Tutorials;

public sealed class IntroTests : TutorialTest
{
    /// <summary>
    /// The first test compares this with the number of prompts followed, so a change to the
    /// tutorial is noticed there. It also makes EveryPrompt run from 0 to 20.
    /// </summary>
    private const int Prompts = 21;

    public static TheoryData<int> EveryPrompt => [.. Enumerable.Range(0, Prompts)];

    [Theory]
    [InlineData(1280)]
    [InlineData(450)]
    public void TappingWhereItPointsLeadsToTheFirstFeeAndIsNotAskedForAgain(int width)
    {
        UseWindow(width);
        Assert.Equal(Prompts, Firm.FollowTutorial());
        AssertOpenForBusiness();

        Firm.Restart();
        AssertFree();
    }

    [Fact]
    public void TheBackKeyClosesAMenuOnlyOnceTheHandPointsAtItsCloseButton()
    {
        var ui = Get<ZodUISystem>();
        var input = Get<FilteredInputModule>();
        Firm.FollowTutorial(3);
        Firm.WaitForPrompt();
        Assert.Equal("HireButton_RECEPTIONIST", input.ClickableObject);
        // While the hand points at the hire button, Back has to leave the menu open, or the prompt
        // would lose its target.
        Game.Back();
        Assert.NotNull(ui.TopMostMenu);

        // This prompt does the hiring, and the next one points at the close button, so Back now
        // does what the lesson asks for.
        Firm.FollowTutorial(1);
        Firm.WaitForPrompt();
        Game.Back();
        Firm.Play(1);
        Assert.Null(ui.TopMostMenu);

        Firm.FollowTutorial();
        AssertOpenForBusiness();
    }

    [Theory]
    [MemberData(nameof(EveryPrompt))]
    public void ItSurvivesARestartAtEveryPrompt(int prompt)
    {
        // Even prompts use the wide window and odd ones the narrow, which covers both layouts
        // without doubling the runs.
        UseWindow(prompt % 2 == 0 ? 1280 : 450);
        Firm.FollowTutorial(prompt);
        Firm.WaitForPrompt();
        Firm.Restart();
        Firm.Play(1);
        Firm.FollowTutorial();
        AssertOpenForBusiness();
    }

    [Fact]
    public void AfterARestartWhileTheFirstCaseIsWorkedOnItWaitsForNoSecondOne()
    {
        Firm.FollowTutorial(18);
        Firm.PlayUntil(() => Firm.Room<OfficeRoomController>(Office).IsWorkingOnProcedure);
        Firm.Restart();
        Firm.WaitForPrompt();
        // The case that was under way at the restart closes while a prompt is waiting. The count
        // of one at the end shows that the tutorial accepted it.
        Firm.PlayUntil(() => CasesClosed == 1);

        Firm.FollowTutorial();

        AssertOpenForBusiness();
        Assert.Equal(1, CasesClosed);
    }

    [Theory]
    [InlineData(3, 90)]
    [InlineData(13, 3600)]
    [InlineData(20, 3600)]
    public void ItSurvivesASleepOfTheMachine(int prompt, int seconds)
    {
        Firm.FollowTutorial(prompt);
        Firm.WaitForPrompt();
        Game.Away(seconds);
        Game.Wait(3);
        // After the sleep the game may need time before it can be played, and what came in
        // meanwhile is collected before the prompts go on.
        Firm.WaitForPlay();
        Firm.Collect();
        Firm.Play(1);
        Firm.FollowTutorial();
        AssertOpenForBusiness();
    }

    [Fact]
    public void TheFirstClientWaitsAloneForASlowReader()
    {
        Firm.FollowTutorial(6);
        Firm.Play(400);
        Firm.FollowTutorial(1);
        Firm.Play(400);
        // Twice 400 seconds at neighbouring prompts must not bring a second client.
        Assert.Equal(1, Get<ClientsSystem>().NumberOfClients);
        Firm.FollowTutorial();
        AssertOpenForBusiness();
    }

    [Theory]
    [InlineData(1, 450)]
    [InlineData(2, 1280)]
    public void StrayInputCannotDerailIt(int seed, int width)
    {
        UseWindow(width);
        FollowWhileFumbling(seed);
        Assert.NotEqual(0, CasesClosed);
    }

    /// <summary>
    /// Asks for exactly one lawyer, who has an office, and exactly one employee. A tutorial that
    /// repeated a hiring step after a restart would fail here, as would one that skipped it.
    /// </summary>
    private void AssertOpenForBusiness()
    {
        AssertFree();
        Assert.True(Gate.IsTutorialCompleted(eZodTutorial.Intro));
        Assert.NotEqual(0, CasesClosed);
        Assert.NotNull(Assert.Single(Get<LawyersSystem>().HiredLawyers).Value.Office);
        Assert.Single(Get<EmployeesSystem>().HiredEmployees);
    }
}
