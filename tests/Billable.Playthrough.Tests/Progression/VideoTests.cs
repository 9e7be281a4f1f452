/*
 * Follows a rewarded video from the request to the profit boost, including early closing, refusal,
 * the daily cap and leaving the game midway. StartVideo opens the multiplier menu, starts a video
 * and leaves it running, and the tests then close it, sit it through or interrupt it. Boost tells
 * what was paid and for how long, while Videos tells whether another may be watched. Music and
 * sound are silenced during a video, so the tests also check that they come back. Outcome records
 * what a direct caller of the video service is told.
 */
using Billable.Engine.Storage;
using Billable.Firm.Progression.Managers;
using Billable.Firm.Progression.Video;
using Billable.Firm.Ui.Menus.Video;
using Billable.Framework.GameData;
using Billable.Framework.Services.Audio;
using Billable.Framework.Services.Video;
using Billable.Simulation;

namespace Billable.Playthrough.Tests.Progression;

/// <summary>Rewarded videos, from the button to the boost.</summary>
public sealed class VideoTests : FirmTest
{
    private const string Watch = "VideoMultiplierMenu_Watch";

    private IVideoService Videos => Get<IVideoService>();

    private IVideoProfitsService Boost => Get<IVideoProfitsService>();

    [Fact]
    public void AVideoPaysOnceWhenSatThroughAndNothingWhenClosedEarly()
    {
        StartVideo();
        Game.Tap("AdvertMenu_Close");
        Game.Wait(5);
        Assert.Equal(0f, Boost.GetProfitsBonus());
        Assert.Equal(0, Videos.TotalVideosWatched);

        Game.Tap(Watch);
        Game.Wait(5);
        Assert.Equal(0.5f, Boost.GetProfitsBonus());
        Assert.Equal(1, Videos.TotalVideosWatched);
        // One video gives 600 seconds of boost, less the few that passed since it ended.
        Assert.InRange(Boost.GetProfitsRemainingTime(), 595, 600);
        // Both videos count here, even the one closed early, while TotalVideosWatched counts only
        // the one that was finished.
        Assert.Equal(2, Get<VideoAdSystem>().WatchedVideos);
        Assert.False(Get<IMusicService>().IsSilenced);
        Assert.IsType<VideoMultiplierMenu>(Firm.Ui.CurrentMenuInStack);
    }

    [Fact]
    public void ASecondRequestIsRefusedWithoutDisturbingTheRunningVideo()
    {
        StartVideo();
        var second = new Outcome();

        // The first video is still running. The second caller must hear one "canceled", with the
        // sound still off for the first, which then pays as usual.
        Videos.WatchVideo("X2", second);
        Assert.True(Get<IMusicService>().IsSilenced);
        Game.Wait(4);

        Assert.Equal(["canceled"], second);
        Assert.Equal(0.5f, Boost.GetProfitsBonus());
    }

    [Fact]
    public void OnlyWhoeverIsNotSparedVideosIsToldToWatchOne()
    {
        Firm.Ui.VideoMultiplierMenuController.Show();
        Game.Wait(1);
        Assert.True(Game.Shows("Watch a video"));

        Get<IManagerService>().HireManager("NO_ADS");
        Game.Wait(1);

        Assert.False(Game.Shows("Watch a video"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void LeavingInTheMiddleOfAVideoDoesNotLeaveTheGameMute(bool quit)
    {
        StartVideo();
        Assert.True(Get<IMusicService>().IsSilenced);
        Assert.True(Get<ISoundService>().IsSilenced);

        if (quit)
            Firm.Restart();
        else
            Firm.BeAway(90);
        Game.Wait(3);

        IVolumeControl[] channels = [Get<IMusicService>(), Get<ISoundService>()];
        // Each of the three can make a channel inaudible by itself, so all are checked.
        Assert.All(channels, channel => Assert.True(channel is { IsSilenced: false, IsMuted: false, Volume: > 0 }));
        Assert.True(Videos.HasVideo);
    }

    [Fact]
    public void TheBoostIsCappedSurvivesARestartAndRunsDownWhileAway()
    {
        for (var i = 0; i < 7; i++)
            Boost.OnProfitVideoWatched();
        // Seven videos of 600 seconds would give 4200, but the boost stops at 3600.
        Assert.Equal(3600, Boost.GetProfitsRemainingTime());

        Firm.Restart(secondsClosed: 1000);
        // 3600 less the 1000 seconds away is 2600, with 20 to spare for the restart itself.
        Assert.InRange(Boost.GetProfitsRemainingTime(), 2580, 2600);

        Firm.Collect();
        Firm.Restart(secondsClosed: 3000);
        // At most 2600 seconds were left and 3000 went by, so the bonus is gone rather than
        // negative.
        Assert.Equal(0, Boost.GetProfitsBonus());
    }

    [Fact]
    public void TheBoostRunsDownOnceWhileAnotherBuildingIsPlayed()
    {
        Firm.Travel(2);
        Boost.OnProfitVideoWatched();
        Firm.Play(300);

        Firm.Travel(1);

        // 600 less the 300 played is 300. If the trip back charged the same time again, next to
        // nothing would be left.
        Assert.InRange(Boost.GetProfitsRemainingTime(), 270, 300);
    }

    [Fact]
    public void TheDailyCapRefusesUntilTheNextDayButNotAPlayerWhoIsSparedVideos()
    {
        var cap = Get<IGameStaticModel>().GetConfiguration()!.MaxDailyVideoAds;
        Get<Preferences>().SetInt(VideoAdSystem.KEY_WATCHED_VIDEOS, cap);
        // The restart makes the day's count come from the preferences, as it would for a player
        // returning with the cap used up.
        Firm.Restart();
        var outcome = new Outcome();

        Videos.WatchVideo("X2", outcome);
        // Checked without any waiting: a refusal is reported within the call. So is the "finished"
        // below, as a player who is spared videos sits through none.
        Assert.Equal(["canceled"], outcome);
        Assert.False(Videos.HasVideo);
        Assert.False(Get<IMusicService>().IsSilenced);

        Get<IManagerService>().HireManager("NO_ADS");
        Videos.WatchVideo("X2", outcome);
        Assert.Equal(["canceled", "finished"], outcome);

        Game.WallClock.Advance(86_400);
        Assert.True(Videos.HasVideo);
    }

    /// <summary>
    /// The last wait leaves the video about a second in, still running when the test goes on.
    /// </summary>
    private void StartVideo()
    {
        Firm.Ui.VideoMultiplierMenuController.Show();
        Game.Wait(1);
        Game.Tap(Watch);
        Game.Wait(1);
    }

    /// <summary>
    /// Being a list, it can be compared directly with the expected calls in their order.
    /// </summary>
    private sealed class Outcome : List<string>, IVideoEventsListener
    {
        public void OnVideoFinished() => Add("finished");

        public void OnVideoCanceled() => Add("canceled");
    }
}
