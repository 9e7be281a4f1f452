using System.Numerics;
using Billable.Engine.Input;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Dialogs.Pointers;
using Billable.Firm.Dialogs.Popups;
using Billable.Firm.Dialogs.Scripts;
using Billable.Firm.Tutorials;
using Billable.Framework.Ui;
using Billable.Modules.Selection;
using Billable.Modules.Tutorials;

namespace Billable.Simulation;

/// <summary>Follows a tutorial as a newcomer does: dismisses each line, and taps the very pixel that the hand points at.</summary>
public static class TutorialFollower
{
    private const int MostTaps = 60;
    private const double LongestWait = 90;

    /// <summary>A script may outlast its tutorial.</summary>
    public static bool IsBeingTaught(this FirmDriver firm) =>
        firm.Get<ITutorialsService>().IsAnyTutorialRunning || firm.Get<DialogFromFileSystem>().IsPlaying;

    /// <summary>The id of the running tutorial; unknown for one that a tap on a room started, past the gate.</summary>
    public static string Lesson(this FirmDriver firm) =>
        firm.Get<ZodTutorialsHelper>().ActiveTutorial ?? ZodTutorialsHelper.UNKNOWN_TUTORIAL;

    /// <summary>Follows to the end, or for so many prompts. Answers with how many there were, and throws if it hangs.</summary>
    public static int FollowTutorial(this FirmDriver firm, int prompts = int.MaxValue, Action<Vector2>? onTap = null)
    {
        var followed = 0;
        for (; followed < prompts && firm.WaitForPrompt() is { } point; followed++)
        {
            if (followed == MostTaps)
                throw new TimeoutException($"Tapping leads nowhere {Whereabouts(firm)}.");
            onTap?.Invoke(point);
            firm.Game.Click(point);
            firm.Play(0.8);
        }

        return followed;
    }

    /// <summary>Where to tap next, once a line has been typed out or the hand has come to rest. None when the lesson is over.</summary>
    public static Vector2? WaitForPrompt(this FirmDriver firm)
    {
        for (var waited = 0.0; firm.IsBeingTaught() && !IsSpeaking(firm) && Hand(firm) is null; waited += FirmDriver.LongFrame)
        {
            if (waited > LongestWait)
                throw new TimeoutException($"Nothing is said or pointed at {Whereabouts(firm)}.");
            firm.Game.Tick(1, FirmDriver.LongFrame);
        }

        if (IsSpeaking(firm))
        {
            // The line may have been dismissed already, and be about to go.
            firm.Play(3);
            return IsSpeaking(firm) ? firm.Game.Get<Screen>().Size / 2 : firm.WaitForPrompt();
        }

        return firm.IsBeingTaught() ? Hand(firm)!.Rect.ScreenBox.Center : null;
    }

    private static string Whereabouts(FirmDriver firm) =>
        $"in {firm.Lesson()}; the lock is on '{firm.Get<ISelectService>().ObjectNameFilter}', "
        + $"and the menus are [{string.Join(", ", firm.Ui.MenusStack.Select(menu => menu.Node.Name))}]";

    private static bool IsSpeaking(FirmDriver firm) =>
        firm.Get<ISelectService>().ObjectNameFilter == DialogPopup.BackgroundButtonName;

    private static PointingHand? Hand(FirmDriver firm) =>
        firm.Get<ISelectService>().ObjectNameFilter is null or "" or DialogFromFileSystem.NoTaps or InputConstants.LOCK_ALL_FILTER
            ? null
            : firm.Game.Stage.Root.FindAll<PointingHand>().FirstOrDefault(hand => hand.IsVisible && hand.Node.Group().Alpha == 1);
}
