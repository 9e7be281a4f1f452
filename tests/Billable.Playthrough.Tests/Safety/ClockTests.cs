/*
 * Moves the wall clock back and forth, between sessions and within one, and checks that neither
 * progress nor money is lost and that no wait becomes endless. Progress serves as a marker that
 * tells which save was loaded. Restart takes the seconds the game stays closed, and a negative
 * number sets the clock back.
 */
using Billable.Engine.Timing;
using Billable.Firm.Data.Globals;
using Billable.Firm.Economy.Currencies;
using Billable.Firm.LiveOps.Sessions;
using Billable.Firm.People.Lawyers.Events;
using Billable.Firm.People.Lawyers.Gacha;
using Billable.Firm.People.Lawyers.Hiring;
using Billable.Framework.GameData.Saves;
using Billable.Framework.Server;
using Billable.Simulation;

namespace Billable.Playthrough.Tests.Safety;

public sealed class ClockTests : SafetyTest
{
    private const int Year = 365 * 86_400;

    [Theory]
    [InlineData(600)]
    [InlineData(Year)]
    public void ProgressMadeAfterTheClockWasSetBackOutranksTheServersCopy(int seconds)
    {
        SaveAt(1, alsoOnServer: true);
        Firm.Restart();
        // Whatever is saved from here on bears an earlier time than the server's copy with
        // progress 1. A choice by time alone would bring that copy back.
        Game.WallClock.Advance(-seconds);

        Progress = 2;
        Firm.Travel(2);
        Assert.Equal(2, Progress);
        Assert.Equal(2, Firm.Save.CityLevel);

        Progress = 3;
        // Ends an hour past the time before the setback: 600 seconds back, then 4,200 forward.
        Firm.Restart(secondsClosed: seconds + 3600);
        Assert.Equal(3, Progress);
    }

    [Fact]
    public void AYearAheadFillsTheVaultAndTheWayBackCostsNothing()
    {
        Firm.OpenForBusiness();
        SaveAt(1);
        Firm.Restart(secondsClosed: Year);
        Firm.Collect();
        Assert.Equal(Get<MoneyCapacityService>().CurrencyCapacity, Firm.Money, tolerance: 50);
        SaveAt(2, alsoOnServer: true);
        var money = Firm.Money;

        Firm.Restart(secondsClosed: -Year);
        Assert.Equal(2, Progress);
        Assert.Equal(money, Firm.Money);

        // The server must not wait a year for its next copy.
        Firm.Play(Get<SaveSettings>().MinSecondsBetweenRemoteSaves + 1);
        SaveAt(3);
        var folder = PathOf("Save");
        // With the local folder gone, progress 3 can only come from the server, which proves that
        // the copy was sent after the clock went back.
        Crash(() => Directory.Delete(folder, recursive: true));
        Assert.Equal(3, Progress);
    }

    [Fact]
    public void ASessionOnAClockThatRunsAheadLeavesNothingToWaitFor()
    {
        // Everything begun from here to the restart is stamped a year ahead: the season, the free
        // spin, the lawyer draft and the visits to both cities.
        Game.WallClock.Advance(Year);
        Firm.StartSeason();
        Firm.ClearTheScreen();
        Firm.Spin("SPIN_COMMON", forFree: true);
        Firm.Ui.LawyerGachaMenuController.OnHireButtonClicked();
        Firm.Play(1);
        Firm.Travel(2);
        Firm.OpenForBusiness();
        Firm.Travel(1);

        Firm.Restart(secondsClosed: -Year);

        var now = Get<ITimeProvider>().Time;
        Assert.Equal(0, Get<ISessionService>().GetDaysSinceFirstSession());
        // Each wait must fall within its normal length. One still counted from the old stamps
        // would be about 31,536,000 seconds too long.
        Assert.InRange(Firm.Season.Model.EndTimestamp - now, 1, Firm.Season.Model.DurationInSeconds);
        Assert.InRange(Get<ZodGachaSpinSystem>().RemainingTimeToFreeLaunch("SPIN_COMMON"), 1, 86_400);
        Assert.InRange(now - Get<LawyerDraftSystem>().GeneratePersistentData().LastTimestamp, 0, 86_400);
        Assert.InRange(
            Get<IDoctorEventsSystem>().GeneratePersistentModel().NextEventTimestamp - now,
            1,
            Get<IGlobalsSystem>().GetInt("DOCTOR_EVENT_MAX_COOLDOWN")
        );

        Firm.Restart(secondsClosed: 3600);
        Firm.Collect();
        Firm.Travel(2);
        Assert.True(Firm.Ui.WelcomeMenuController.IsVisible);
    }

    [Fact]
    public void ASeasonOutlastsASessionOnAClockThatRunsBehind()
    {
        Firm.StartSeason();
        var end = Firm.Season.Model.EndTimestamp;

        Firm.Restart(secondsClosed: -Year);
        Assert.True(Firm.Season.IsActive);
        Firm.Restart(secondsClosed: 60);
        // The three restarts add up to 60 seconds after the start, so the season must be running
        // with its end unchanged.
        Firm.Restart(secondsClosed: Year);

        Assert.True(Firm.Season.IsActive);
        Assert.Equal(end, Firm.Season.Model.EndTimestamp);
    }

    [Theory]
    [InlineData(-Year)]
    [InlineData(Year)]
    public void AJumpBetweenTwoFramesIsPlayedThrough(int seconds)
    {
        Firm.OpenForBusiness();
        Progress = 1;
        var pacer = new FramePacer(Game.WallClock);
        Game.Setup = Game.Setup with { WallClock = pacer };
        Firm.Restart();
        // The first pass gives the pacer a frame to measure from; the second then sees the whole
        // jump as the gap between two frames.
        pacer.Pass(Game.Stage);

        Game.WallClock.Advance(seconds);
        pacer.Pass(Game.Stage);
        Firm.WaitForPlay();
        // A jump forward counts as an absence and brings the welcome menu; a jump back doesn't.
        Assert.Equal(seconds > 0, Firm.Ui.WelcomeMenuController.IsVisible);
        Firm.Collect();

        // Emptied so that only money earned after the jump can end the wait.
        Firm.SetMoney(0);
        Firm.PlayUntil(() => Firm.Money > 0);
        Assert.Equal(1, Progress);
    }
}
