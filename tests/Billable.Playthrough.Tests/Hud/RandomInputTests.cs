/*
 * Throws random keys, drags and taps at a firm and lets the base class fail the test if an error
 * was logged. After every hundredth input it closes whatever is open and checks that the main menu
 * is back in charge. The seed of the test decides the inputs.
 */
using System.Numerics;
using Billable.Engine.Input;
using Billable.Engine.Timing;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Progression.Skills;
using Billable.Framework.Ui.Buttons;

namespace Billable.Playthrough.Tests.Hud;

/// <summary>A player with no plan and no patience. RANDOM_INPUTS in the environment makes the run longer.</summary>
public sealed class RandomInputTests : FirmTest
{
    /// <summary>
    /// A missing or unreadable number gives 600, which makes six checks of the way back. Below 100
    /// that check is not reached at all.
    /// </summary>
    private static readonly int Inputs = int.TryParse(Environment.GetEnvironmentVariable("RANDOM_INPUTS"), out var count) ? count : 600;

    private InputState Input => Game.Get<InputState>();

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void NothingBreaksAndEscapeAlwaysLeadsBackToTheHud(int seed)
    {
        var dice = new Dice(seed);
        Firm.OpenForBusiness();
        foreach (var skill in Get<ISkillsSystem>().Skills)
            skill.TryUnlock();

        for (var i = 1; i <= Inputs; i++)
        {
            Act(dice);
            Game.Tick(dice.Range(1, 8), 0.05f);
            if (i % 100 != 0)
                continue;
            LeaveEveryMenu();
            // Drawing the exponent and not the sum makes poor and rich stretches equally likely: 3
            // gives 1,000 and 6 gives a million.
            Firm.SetMoney(Math.Pow(10, dice.Range(1, 8)));
        }
    }

    private void Act(Dice dice)
    {
        var size = Game.Get<Screen>().Size;
        var from = new Vector2(dice.Value(), dice.Value()) * size;
        switch (dice.Range(0, 10))
        {
            case 0:
                Input.PushKey(Key.Escape);
                break;
            case 1:
                Input.Push(InputEvent.PointerDown(from));
                Game.Tick();
                // The end lies between the start and the middle of the screen, so a drag cannot
                // leave it. The ticks let the game see each step separately.
                var to = Vector2.Lerp(from, size / 2, dice.Value());
                Input.Push(InputEvent.PointerMoved(to));
                Game.Tick();
                Input.Push(InputEvent.PointerUp(to));
                break;
            case < 4:
                Input.PushTap(from);
                break;
            default:
                // Aims at the buttons of the top menu, or of the main menu if none is open,
                // because blind taps seldom hit one.
                var buttons = (Firm.Ui.CurrentMenuInStack ?? Firm.Ui.MainMenu).Node.FindAll<ButtonBase>().ToList();
                Input.PushTap(buttons.Count == 0 ? from : dice.Pick(buttons).Node.Rect().ScreenBox.Center);
                break;
        }
    }

    // Some popups wait for an answer, and take no notice of Escape.
    private void LeaveEveryMenu()
    {
        // Has dice of its own, so that the number of attempts does not shift the inputs that the
        // test's seed gives.
        var dice = new Dice(0);
        for (var attempt = 0; attempt < 40; attempt++)
        {
            Firm.Play(1.5);
            Firm.WaitForPlay();
            if (Firm.Ui.CurrentMenuInStack is not { } menu)
                break;
            Game.Back();
            // The same menu is still on top, so a random input may give the answer that it waits
            // for. After 40 attempts the assertions below decide.
            if (Firm.Ui.CurrentMenuInStack == menu)
                Act(dice);
        }

        // Compares the name, so that a failure tells which menu stayed open.
        Assert.Null(Firm.Ui.CurrentMenuInStack?.Node.Name);
        Assert.Equal((false, true, true), (Firm.Ui.InputModule.IsFilterEnabled, Firm.Ui.MainMenu.IsVisible, Firm.Ui.MainMenu.HasFocus));
        Assert.True(Firm.Ui.Header.IsVisible);
    }
}
