/*
 * Checks the button that shortens a job by videos: how much time each finished video takes off,
 * how many are left, and which job they are charged to. The widget is put on the main menu by
 * hand, and the tests also pass time to it by hand through Tick, after the firm itself has played
 * on.
 */
using Billable.Engine.Tree;
using Billable.Firm.Progression.TimeReduction;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Simulation;

namespace Billable.Playthrough.Tests.Ui.Hud;

public sealed class HurryButtonsTests : FirmTest
{
    private const int BuildSeconds = 200;

    [Fact]
    public void EachFinishedVideoTakesTimeOffOnceAndStartsAPause()
    {
        var widget = VendrelVideosGemsButton.Build("Job").Pinned(Engine.Ui.Anchor.Center);
        Firm.Ui.MainMenu.With(widget);
        widget.Initialize();
        widget.SetData("job", BuildSeconds, "Build");
        var removed = new List<int>();
        widget.OnVideoWatched += removed.Add;
        var button = widget.Node.Find<ReduceTimeVideoButton>()!;

        // One second is too short for the video to finish, so closing it must take off no time and
        // use up no video.
        Watch(seconds: 1);
        Assert.Empty(removed);
        Assert.True(button.Interactable);
        Assert.True(Game.Shows("Videos left 2/2"));

        Watch(seconds: 5);
        Assert.False(button.Interactable);
        Assert.True(Game.Shows("Videos left 1/2"));
        // The pause after a video is over within 20 seconds. After the second video the same wait
        // changes nothing, because none are left.
        Play(20);
        Assert.True(button.Interactable);

        Watch(seconds: 5);
        Play(20);
        Assert.False(button.Interactable);
        Assert.True(Game.Shows("None left"));
        Assert.Equal([60, 60], removed);

        void Watch(int seconds)
        {
            Play(1);
            Game.Tap("Job_Video");
            Firm.Play(seconds);
            // Back is pressed only while something is open, so it does not act on the bare main
            // menu.
            if (Firm.Ui.MenusStack.Count > 0)
                Game.Back();
            Play(1);
        }

        void Play(int seconds)
        {
            Firm.Play(seconds);
            widget.Tick(seconds, BuildSeconds, finishPrice: 5);
        }
    }

    [Fact]
    public void AVideoCountsAgainstTheJobThatItWasAskedFor()
    {
        var widget = VendrelVideosGemsButton.Build("Job").Pinned(Engine.Ui.Anchor.Center);
        Firm.Ui.MainMenu.With(widget);
        widget.Initialize();
        widget.SetData("level 1", BuildSeconds, "Build");
        // The handler moves the widget on to the next job during the event itself. The video must
        // still count against level 1, leaving 1 of 2 there and both for level 2.
        widget.OnVideoWatched += _ => widget.SetData("level 2", BuildSeconds, "Build");
        Firm.Play(1);
        widget.Tick(1, BuildSeconds, finishPrice: 5);

        Game.Tap("Job_Video");
        Firm.Play(5);
        Game.Back();
        Firm.Play(1);

        var videos = Get<ProgressTimeReducerSystem>();
        Assert.Equal(1, videos.GetRemainingAds("level 1", BuildSeconds));
        Assert.Equal(2, videos.GetRemainingAds("level 2", BuildSeconds));
    }
}
