/*
 * Pictures dialogs by running short dialog scripts in a started firm, and the whole cast as one
 * sheet of portraits. Of launches a script and, when a speaker is given, shows a fixed line in
 * that speaker's name. ShowCast needs no firm: it reads the cast from the content folder and lays
 * the icons on a canvas of its own.
 */
using Billable.Engine.Content;
using Billable.Engine.Ui;
using Billable.Firm.Dialogs;
using Billable.Firm.Dialogs.Characters;
using Billable.Firm.Dialogs.Lines;
using Billable.Firm.Ui.Kit;
using Billable.Simulation;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Workbench.Shots;

/// <summary>The dialog popup, its cast and the pointing hand.</summary>
public sealed class DialogShots : IShotList
{
    private const string Line =
        "A law firm is a machine for turning <b>other people's troubles</b> into carpet. Let us begin with the troubles.";

    public IEnumerable<Shot> Shots =>
        [
            Of("dialog-talk", "[BOSS TALK_02]|{WAIT 9}", new("BOSS", "CHARACTERS")),
            Of(
                "dialog-pair",
                "[BOSS LOST_FOCUS]|[ASSISTANT RIGHT FLIPPED SMILE]|{IMAGE icon_vault}|{WAIT 9}",
                new("ASSISTANT", "CHARACTERS", DialogTitleData.eAlignment.Right)
            ),
            Of("dialog-point-ui", "{DIALOG HIDE}|{WAIT_CLICK UI Hud_Lawyers NEVER}"),
            Of("dialog-point-room", "{DIALOG HIDE}|{CAMERA ZONE RECEPTION_01}|{WAIT_CLICK ZONE RECEPTION_01 NEVER}"),
            new("dialog-cast", ShowCast) { Sizes = Shot.OneSize },
        ];

    private static Shot Of(string name, string script, DialogTitleData? speaker = null) =>
        new(
            name,
            game =>
            {
                var firm = FirmDriver.Start(game);
                firm.LaunchDialog(script);
                game.Wait(0.5);
                // The scripts only place the characters, so the words are shown separately. The
                // pointing shots hide the dialog and pass no speaker.
                if (speaker is not null)
                    firm.Get<IDialogService>().ShowMessage(new DialogMessageData(Line), speaker, null);
                // With the 0.5 before, 3.9 seconds pass, well within the WAIT 9 that keeps the
                // talking scripts from ending.
                game.Wait(3.4);
            }
        );

    private static void ShowCast(SimulatedGame game)
    {
        var cast = DialogCast.Of(game.Get<ContentFolder>());
        // Expressions are the outer loop, so the faces of all characters for one expression follow
        // each other, and the next expression comes after them.
        var sheet = Grid(
            13,
            [
                .. from expression in cast.Expressions
                from id in cast.Characters.Keys
                select Icon(SpeakerPortraits.NameOf(id, expression.Key, expression.Value.Face), IconSize.Huge),
            ]
        );
        game.Stage.Root.AddChild(Layer(Backdrop(Theme.Sky), sheet).As(new Canvas()).Node);
        game.Tick(2);
    }
}
