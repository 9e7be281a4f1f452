/*
 * Plays dialogs defined as state graphs, and scripts read from files, and checks what they put on
 * the stage. The Content fixture adds two graphs and a script to the game's content once for the
 * class, and each test starts its game from that folder. The test class passes itself to a graph
 * as its listener, so the graph's step and finish calls land in _heard. A test starts a dialog by
 * name, lets time pass, dismisses the line and waits for the end.
 */
using System.Numerics;
using Billable.DevTools.Shortcuts;
using Billable.Engine.Injection;
using Billable.Firm.Dialogs;
using Billable.Firm.Dialogs.Characters;
using Billable.Firm.Dialogs.Popups;

namespace Billable.Playthrough.Tests.Dialogs;

public sealed class DialogMachineTests(DialogMachineTests.Content content)
    : DialogTest(setup => setup with { Content = content.Folder }),
        IClassFixture<DialogMachineTests.Content>,
        IDialogEventsListener
{
    // Three states are left by a DONE that one of their own actions raises: when the popup is up,
    // when the line is dismissed and when the popup is gone. End has no way out and finishes the
    // dialog.
    private const string Graph = """
        states:
          Open:
            do:
              - ShowDialogPopup: { finishedEvent: DONE }
              - ShowDialogCharacter: { characterId: BOSS, expression: TALK_01 }
            on: { DONE: Speak }
          Speak:
            steps:
              - ShowWorldPointerOverZone: { zoneId: RECEPTION_01 }
              - ChangeDialogCharacterExpression: { characterId: BOSS, expression: SMILE }
              - ChangeDialogCharacterAlignment: { characterId: BOSS, alignment: Center, offset: [10, 0] }
              - ChangeDialogCharacterFocus: { characterId: BOSS, focus: true }
              - ChangeDialogCharacterFocus: { characterId: LAWYER, focus: true }
              - DialogStepReached
              - ShowDialogMessage: { messageKey: "Hello, {0}", messageFormatVariable: you, finishedEvent: DONE }
            on: { DONE: Close }
          Close:
            do:
              - HideDialogPopup: { unlockInputOnExit: true, unlockCameraOnExit: true, finishEvent: DONE }
            on: { DONE: End }
          End:
            do: [FinishDialog]
        """;

    // The test looks at 1.5 and at 3.5 seconds, so Delay: 2 must lie between the two looks.
    private const string Exhibit = """
        states:
          Show:
            steps:
              - ShowDialogPopup
              - ShowDialogCharacter: { characterId: BOSS, expression: TALK_01 }
              - ShowDialogExtraImage: icon_gems
              - Delay: 2
              - HideDialogExtraImage
              - HideDialogCharacter: BOSS
        """;

    private readonly List<string> _heard = [];

    [Fact]
    public void AGraphDrivesThePopupAndCanBePlayedAgain()
    {
        // The second run shows that the first left nothing behind that blocks or alters the graph.
        for (var run = 0; run < 2; run++)
        {
            Dialogs.StartDialog(Dialogs.LoadDialog("Greeting")!, this);
            Game.Wait(1.5);

            var boss = new DialogCharacterData(
                "BOSS",
                "SMILE",
                Focus: true,
                Alignment: eCharacterAlignment.Center,
                Offset: new Vector2(10, 0)
            );
            // SMILE has replaced TALK_01 by now. The focus given to LAWYER, who was not brought
            // on, must not add a second character.
            Assert.Equal(boss, Assert.Single(Characters).CurrentData);
            Dismiss("Hello, you");
            AwaitEnd();
            // AwaitEnd watches the runner and the popup, but the graph reaches FinishDialog a
            // state after the popup is hidden, so it gets two ticks more.
            Game.Tick(2);
        }

        Assert.Equal(["step", "finished", "step", "finished"], _heard);
    }

    [Fact]
    public void AGraphShowsAPictureAndASpeakerAndTakesThemAway()
    {
        Dialogs.StartDialog(Dialogs.LoadDialog("Exhibit")!, this);
        Game.Wait(1.5);
        var picture = Find("DialogImage").Require<DialogPopupExtraImageContent>();
        Assert.Equal("icon_gems", picture.Sprite?.Name);
        Assert.Single(Characters);

        Game.Wait(2);

        Assert.False(picture.IsShown);
        Assert.Null(Dialogs.GetActiveCharacterData("BOSS"));
    }

    [Fact]
    public void AScriptIsReadFromItsFileWhateverItsLineEnds()
    {
        // The file mixes a pair of line ends, a lone carriage return and a lone line feed. HELLO
        // must still come out as a line of its own.
        Runner.Launch("Vod/Dialogs/Scratch/Greeting");

        Dismiss("HELLO");
        AwaitEnd();
    }

    [Fact]
    public void TheCheatsPlayAGraphAndAScriptAndLogTheirEnds()
    {
        var cheat = Get<Injector>().Create<DialogShortcuts>();

        // The script and the graph share the name Greeting. HELLO proves that the file was played,
        // "Hello, you" that the graph was.
        cheat.DoDialogFromFile("Vod/Dialogs/Scratch/Greeting");
        Dismiss("HELLO");
        AwaitEnd();
        cheat.EnableTestDialogFsm("Greeting");
        Game.Wait(1.5);
        Dismiss("Hello, you");
        AwaitEnd();
        Game.Tick(2);

        Assert.Equal(2, Game.Log.Lines.Count(line => line.Contains("#Dialog# Test dialog worked!")));
    }

    void IDialogEventsListener.OnDialogFinished() => _heard.Add("finished");

    void IDialogEventsListener.OnDialogStepReached() => _heard.Add("step");

    /// <summary>The game's content, with two graphs and a script more.</summary>
    public sealed class Content()
        : AmendedContent(
            ("behaviours/dialogs/Greeting.yaml", Graph),
            ("behaviours/dialogs/Exhibit.yaml", Exhibit),
            ("dialogs/Scratch/Greeting.txt", "[BOSS]\r\nHELLO\r\n{WAIT 0.1}\r{IMAGE HIDE}\n")
        );
}
