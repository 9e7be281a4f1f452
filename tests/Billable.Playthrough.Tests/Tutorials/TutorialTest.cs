/*
 * Gives tutorial tests a firm that runs with the tutorials on, and the steps they share. A test
 * first opens the firm for the tutorials it is about, then follows one as told or follows it while
 * random input disturbs it, and last checks that the screen is free. The helpers share no fields:
 * they read the running game's services anew on each use.
 */
using System.Numerics;
using Billable.Engine.Input;
using Billable.Engine.Timing;
using Billable.Firm.Economy.Currencies;
using Billable.Firm.Tutorials;
using Billable.Framework.GameData.Statistics;
using Billable.Modules.Selection;
using Billable.Modules.Tutorials;
using Billable.Simulation;

namespace Billable.Playthrough.Tests.Tutorials;

/// <summary>A test on the game as a newcomer meets it, with the tutorials on.</summary>
public abstract class TutorialTest() : FirmTest(setup => setup with { HasTutorials = true })
{
    protected const string Office = "OFFICEROOM_TRAFFIC_01";

    protected ZodTutorialsHelper Gate => Get<ZodTutorialsHelper>();

    protected int CasesClosed => Get<IStatisticsSystem>().GetInt("TOTAL_PROCEDURES_FINISHED");

    protected void UseWindow(int width) => Game.Get<Screen>().Resize(width, 800, 1);

    /// <summary>Plays the intro, and marks all the other tutorials but these as completed.</summary>
    protected void OpenTheFirmFor(params eZodTutorial[] tutorials)
    {
        // The intro is played before the others are marked as completed, so it really runs. Except
        // leaves out the named tutorials, which are then the only ones still to come.
        Firm.FollowTutorial();
        foreach (var other in Enum.GetValues<eZodTutorial>().Except(tutorials))
            Get<ITutorialProgressService>().Complete($"{other}");
        Firm.Ui.MainMenu.Refresh();
        Firm.Play(1);
    }

    protected void FillTheVault() => Get<ICurrencyService>().MoneyController.AddAmount(1e9, "hack", "hack");

    /// <summary>Waits for a tutorial to start by itself, and follows it to a free screen.</summary>
    protected void Follow(eZodTutorial tutorial)
    {
        Firm.PlayUntil(() => Gate.IsAnyTutorialRunning, 180);
        Assert.False(Gate.IsTutorialCompleted(tutorial));
        // A result of 0 fails, so a tutorial that completes without anything to follow does not
        // pass.
        Assert.NotEqual(0, Firm.FollowTutorial());
        Assert.True(Gate.IsTutorialCompleted(tutorial));
        AssertFree();
    }

    /// <summary>Follows with taps, drags and the back key all the while that menus and the camera move, when a lock may be down.</summary>
    protected void FollowWhileFumbling(int seed)
    {
        var dice = new Dice(seed);
        var input = Game.Get<InputState>();
        var screen = Game.Get<Screen>();
        // The loop ends when no further prompt comes. A prompt that keeps returning fails at the
        // 61st round instead of looping for ever.
        for (var prompt = 0; Firm.WaitForPrompt() is { } point; prompt++)
        {
            Assert.True(prompt < 60, $"Stuck at '{Get<ISelectService>().ObjectNameFilter}'.");
            input.PushTap(point);
            Game.Tick(3);
            // At most 16 gestures follow each prompt, and they stop once the teaching ends, so
            // that stray taps do not play on in the free firm.
            for (var burst = 0; burst < 16 && Firm.IsBeingTaught(); burst++)
            {
                var from = Anywhere();
                var to = Anywhere();
                InputEvent[] gesture = dice.Chance(0.5f)
                    ? [InputEvent.PointerDown(from), InputEvent.PointerUp(from)]
                    :
                    [
                        InputEvent.PointerDown(from),
                        InputEvent.PointerMoved((from + to) / 2),
                        InputEvent.PointerMoved(to),
                        InputEvent.PointerUp(to),
                    ];
                foreach (var step in gesture)
                {
                    input.Push(step);
                    // The back key follows each step, so in a drag it also arrives while the
                    // pointer is still down.
                    input.PushKey(Key.Escape);
                    Game.Tick(3);
                }
            }
        }

        Vector2 Anywhere() => screen.Size * new Vector2(dice.Range(0f, 1f), dice.Range(0f, 1f));
    }

    protected void AssertFree()
    {
        Firm.Play(1);
        Assert.False(Firm.IsBeingTaught());
        Assert.True(Firm.Ui.MainMenu.IsVisible || Firm.Ui.MenusStack.Count > 0);
        Assert.Equal("", Get<ISelectService>().ObjectNameFilter ?? "");
        // A single lock left behind fails the test, whichever tutorial set it.
        Assert.DoesNotContain(Enum.GetValues<eTutorialLock>(), Gate.IsLockedByTutorial);
    }
}
