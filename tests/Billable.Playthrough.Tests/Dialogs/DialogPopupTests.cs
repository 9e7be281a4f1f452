/*
 * Checks the popup, its pictures and the pointing hand at the moments when taps and requests come
 * close together. Most of the tests turn on time: a line types itself out, is whole, and can be
 * dismissed a little later. Some call the dialog service directly and tap the popup. Others use
 * LaunchLateLine and Click, which press on a spot where a button was before the line arrived.
 */
using System.Numerics;
using Billable.Engine.Input;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Engine.Ui.Inspection;
using Billable.Firm.Dialogs.Characters;
using Billable.Firm.Dialogs.Lines;
using Billable.Firm.Dialogs.Pointers;
using Billable.Firm.Dialogs.Popups;
using Billable.Simulation;

namespace Billable.Playthrough.Tests.Dialogs;

public sealed class DialogPopupTests : DialogTest
{
    private static readonly string LateLine = new('a', 90);

    [Fact]
    public void ATapCompletesTheTypingAndALaterOneDismisses()
    {
        var dismissed = 0;
        Dialogs.ShowCharacter(new DialogCharacterData("BOSS", "SHY", Flipped: true));
        Game.Wait(0.5);
        var line = new DialogMessageData("{0}") { Format = new string('a', 90) };
        Dialogs.ShowMessage(line, new("BOSS", "CHARACTERS", DialogTitleData.eAlignment.Right), () => dismissed++);

        // This tap comes at once and must do nothing: a second later the line is still typing, at
        // roughly 45 of its 90 characters. The second tap completes it, the third comes too soon
        // after that, and the fourth, 0.6 seconds later, dismisses it.
        TapPopup();
        Game.Wait(1);
        Assert.InRange(Message.MaxVisibleCharacters, 40, 55);
        TapPopup();
        Assert.Equal(90, Message.MaxVisibleCharacters);
        TapPopup();
        Assert.Equal(0, dismissed);
        Game.Wait(0.6);
        TapPopup();

        Assert.Equal(1, dismissed);
        Assert.Equal(new Vector2(-20, 0), Find("DialogTitle").Rect().AnchoredPosition);
        Assert.Equal(new Vector3(-0.95f, 0.95f, 0.95f), Assert.Single(Characters).Transform.LocalScale);
    }

    [Fact]
    public void ALineThatHasOnlyJustAppearedTakesNoTap()
    {
        var dismissed = 0;
        Dialogs.ShowPopup();
        Game.Wait(0.5);
        Dialogs.ShowMessage(new DialogMessageData("{0}") { Format = "No!" }, null, () => dismissed++);

        // At 40 to 55 characters a second, three are typed in under 0.1 seconds. The line is
        // therefore whole at 0.4, and the tap is refused because the line is new. At 0.6 it is
        // taken.
        Game.Wait(0.4);
        TapPopup();
        Assert.Equal(0, dismissed);
        Game.Wait(0.2);
        TapPopup();
        Assert.Equal(1, dismissed);
    }

    /// <summary>They were meant for what was there before, such as a button that buys.</summary>
    [Fact]
    public void ClicksThatBeganBeforeTheWordsCompleteNoneButDismissTheWholeLine()
    {
        var button = LaunchLateLine();

        // Ten clicks of 0.25 seconds last 2.5, and the line starts after 1, so the series began
        // before the words. It must leave the line typing; the next ten carry on the series past
        // the point where the line is whole.
        Click(button, times: 10, secondsHeld: 0.05, isSeries: true);
        Assert.Equal(LateLine, Message.Text);
        Assert.InRange(Message.MaxVisibleCharacters, 1, LateLine.Length - 1);

        Click(button, times: 10, secondsHeld: 0.05, isSeries: true);
        AwaitEnd();
    }

    [Fact]
    public void AButtonThatIsHeldUntilALineIsWholeDoesNotDismissIt()
    {
        // The presses run from 0 to 2 and from 2.2 to 4.2 seconds. The second starts while the
        // line is typing and is released after it is whole.
        Click(LaunchLateLine(), times: 2, secondsHeld: 2, isSeries: false);

        Assert.Equal(LateLine, Message.Text);
        Assert.Equal(LateLine.Length, Message.MaxVisibleCharacters);
        TapPopup();
        AwaitEnd();
    }

    [Fact]
    public void PicturesTakeTurns()
    {
        var pictures = Get<DialogPopup>().ExtraImage;
        Dialogs.ShowPopup();
        Dialogs.ShowExtraImage("icon_gems");
        Dialogs.ShowExtraImage("icon_money");
        // The hide applies to the first picture, which still has to leave, and not to the second,
        // which waits for its turn.
        Dialogs.HideExtraImage();
        Assert.Equal(new Sprite("icon_gems"), pictures.Sprite);

        Game.Wait(1);
        Assert.Equal(new Sprite("icon_money"), pictures.Sprite);
        Assert.True(pictures.IsShown);
        Dialogs.HideExtraImage();
        Game.Wait(0.5);
        Assert.False(pictures.Node.Active);
    }

    [Fact]
    public void TheHandSurvivesAHideJustBeforeAndStaysOnItsButton()
    {
        var pointer = Get<IScreenPointerService>();
        var button = Find("Hud_Lawyers");
        pointer.ShowScreenPointer(Find("Hud_Staff"), Vector2.Zero, isStatic: false);
        Game.Wait(0.5);

        // No tick passes between hide and show, so the end of the hide must not take the new hand
        // away. The resize then moves the button, and the hand has to follow to within a pixel.
        pointer.HideScreenPointer();
        pointer.ShowScreenPointer(button, Vector2.Zero, isStatic: false);
        Game.Wait(0.5);
        Game.Get<Engine.Input.Screen>().Resize(450, 800, 1);
        Game.Wait(0.5);

        var hand = Game.Stage.Root.Find<PointingHand>()!;
        Assert.True(hand.IsVisible);
        Assert.InRange(Vector2.Distance(button.Rect().ScreenBox.Center, hand.Rect.ScreenPosition), 0, 1);
    }

    /// <summary>Starts a dialog whose line comes after a second, and returns where there is a button until then.</summary>
    private Vector2 LaunchLateLine()
    {
        Firm.Play(1);
        var button = UiProbe.Locate(Game.Stage, "Hud_Quests");
        Firm.LaunchDialog($"{{DIALOG HIDE}}|{{WAIT 1}}|[ENTER BOSS LEFT SMILE]|{LateLine}");
        return button;
    }

    private void Click(Vector2 position, int times, double secondsHeld, bool isSeries)
    {
        var input = Get<InputState>();
        for (var click = 0; click < times; click++)
        {
            // A series continues the count the input holds, while a lone click starts again at 1.
            var place = isSeries ? input.Clicks + 1 : 1;
            input.Push(InputEvent.PointerDown(position) with { Clicks = place });
            Game.Wait(secondsHeld);
            input.Push(InputEvent.PointerUp(position));
            Game.Wait(0.2);
        }
    }
}
