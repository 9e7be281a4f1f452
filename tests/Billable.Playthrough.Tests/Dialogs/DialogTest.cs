/*
 * Gives dialog tests short ways to reach the dialog service, the script runner and what is on the
 * stage. The properties look things up at each use, so they follow the game's present state.
 * Dismiss and AwaitEnd are the usual close of a test: the one taps a line away, the other waits
 * until nothing plays.
 */
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Dialogs;
using Billable.Firm.Dialogs.Characters;
using Billable.Firm.Dialogs.Popups;
using Billable.Firm.Dialogs.Scripts;
using Billable.Modules.Selection;
using Billable.Simulation;

namespace Billable.Playthrough.Tests.Dialogs;

/// <summary>A firm, and what a player sees of its dialogs. A key without a text shows as itself.</summary>
public abstract class DialogTest(Func<GameSetup, GameSetup>? adjust = null) : FirmTest(adjust)
{
    protected IDialogService Dialogs => Get<IDialogService>();

    protected DialogFromFileSystem Runner => Get<DialogFromFileSystem>();

    protected string? TapLock => Get<ISelectService>().ObjectNameFilter;

    protected Label Message => Find("DialogMessage").Require<Label>();

    protected List<DialogCharacterWidget> Characters => [.. Game.Stage.Root.FindAll<DialogCharacterWidget>()];

    protected Node Find(string name) => Game.Stage.Root.Find(name) ?? throw new InvalidOperationException($"No {name} is shown.");

    protected void TapPopup() => Game.Tap(DialogPopup.BackgroundButtonName);

    protected void Dismiss(string line)
    {
        // Gives the line time to appear and type, and to get past the moment in which it refuses
        // taps.
        Game.Wait(1.5);
        Assert.Contains(line, Message.Text);
        TapPopup();
    }

    protected void PlayThrough(string script)
    {
        Firm.LaunchDialog(script);
        AwaitEnd();
    }

    protected void AwaitEnd()
    {
        Assert.True(Game.WaitUntil(() => !Runner.IsPlaying && !Dialogs.IsVisible, limitSeconds: 10));
        // A dialog that ends must also hand back the taps it locked.
        Assert.Null(TapLock);
    }
}
