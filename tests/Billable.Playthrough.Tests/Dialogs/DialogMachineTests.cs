using System.Numerics;
using Billable.Engine.Content;
using Billable.Firm.Dialogs;
using Billable.Firm.Dialogs.Characters;
using Billable.Testing;

namespace Billable.Playthrough.Tests.Dialogs;

public sealed class DialogMachineTests(DialogMachineTests.Content content)
    : DialogTest(setup => setup with { Content = content.Folder }),
        IClassFixture<DialogMachineTests.Content>,
        IDialogEventsListener
{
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

    private readonly List<string> _heard = [];

    [Fact]
    public void AGraphDrivesThePopupAndCanBePlayedAgain()
    {
        for (var run = 0; run < 2; run++)
        {
            Dialogs.StartDialog(Dialogs.LoadDialog("Greeting")!, this);
            Game.Wait(1.5);

            var boss = new DialogCharacterData(
                "BOSS",
                "SMILE",
                Alignment: eCharacterAlignment.Center,
                Offset: new Vector2(10, 0)
            );
            Assert.Equal(boss, Assert.Single(Characters).CurrentData);
            Dismiss("Hello, you");
            AwaitEnd();
            Game.Tick(2);
        }

        Assert.Equal(["step", "finished", "step", "finished"], _heard);
    }

    [Fact]
    public void AScriptIsReadFromItsFileWhateverItsLineEnds()
    {
        Runner.Launch("Vod/Dialogs/Scratch/Greeting");

        Dismiss("HELLO");
        AwaitEnd();
    }

    void IDialogEventsListener.OnDialogFinished() => _heard.Add("finished");

    void IDialogEventsListener.OnDialogStepReached() => _heard.Add("step");

    /// <summary>The game's content, with a graph and a script more.</summary>
    public sealed class Content : IDisposable
    {
        private readonly ScratchContent _scratch = new();

        public Content()
        {
            var root = ContentFolder.Shipped.Root;
            foreach (var file in Directory.EnumerateFiles(root, "*", SearchOption.AllDirectories))
                _scratch.Write(Path.GetRelativePath(root, file), File.ReadAllText(file));
            _scratch.Write("behaviours/dialogs/Greeting.yaml", Graph);
            _scratch.Write("dialogs/Scratch/Greeting.txt", "[BOSS]\r\nHELLO\r\n{WAIT 0.1}\r{IMAGE HIDE}\n");
        }

        public ContentFolder Folder => _scratch.Folder;

        public void Dispose() => _scratch.Dispose();
    }
}
