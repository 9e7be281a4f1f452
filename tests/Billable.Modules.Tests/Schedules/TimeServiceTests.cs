/*
 * Checks the game clock, its events, its schedules and the arithmetic on unified times, which are
 * integers read as hours and minutes, so 1030 is 10:30. The test class is the clock's listener,
 * writing events to `_heard`, and also a scheduled element whose window sets `IsOnSchedule`. GoTo
 * puts the clock at a given time before a check.
 */
using Billable.Engine.Graphics;
using Billable.Modules.Schedules;

namespace Billable.Modules.Tests.Schedules;

public sealed class TimeServiceTests : ITimeEventsListener, ITimeScheduled
{
    private readonly List<string> _heard = [];
    private readonly ShaderGlobals _shaders = new();
    private readonly TimeService _time;

    public TimeServiceTests() => _time = new TimeService(new TimeService.Settings(), null!, this, null!, _shaders);

    TimeSchedule[] ITimeScheduled.Schedule { get; } = [new(900, 1700)];

    public bool IsOnSchedule { get; private set; }

    /// <summary>
    /// Starting from 10:30, 60 minutes change only the hour and 1440 only the day. 820 minutes are
    /// 13 h 40 min and lead to 00:10 the next day, so all three figures change and are reported
    /// from day down to minute.
    /// </summary>
    [Theory]
    [InlineData(1, "minute 1031")]
    [InlineData(60, "hour 1130")]
    [InlineData(1440, "day 1030")]
    [InlineData(820, "day 10,hour 10,minute 10")]
    public void AJumpRaisesOneEventForEachFigureThatChanged(int minutes, string expected)
    {
        GoTo(1030);
        _heard.Clear();

        _time.AdvanceGameTime(minutes);

        Assert.Equal(expected, string.Join(',', _heard));
    }

    [Fact]
    public void TheWorldIsLitForTheTimeOfDay()
    {
        // 18:00 is 18/24 = 0.75 of the day, and the whole day added afterwards must not shift
        // that.
        GoTo(1800);
        _time.AdvanceGameTime(1440);

        Assert.Equal(0.75f, _shaders.Floats["_CyclePosition"]);
    }

    [Fact]
    public void AnElementIsOnStrictlyInsideItsWindow()
    {
        _time.Register(this);

        int[] times = [900, 901, 1659, 1700];
        Assert.Equal([false, true, true, false], times.Select(GoTo));
    }

    [Fact]
    public void ConvertsBetweenRealAndGameDurations()
    {
        // A quarter of a second is one game minute. So 450 seconds make 1800 minutes, or 30 hours
        // (3000), and 130 means 90 minutes, or 22.5 seconds.
        _time.Tick(0.25f);

        Assert.Equal(1, _time.GameTime);
        Assert.Equal(3000, _time.ConvertFromRealDurationToUnifiedDuration(450));
        Assert.Equal(22.5f, _time.ConvertUnifiedDurationToRealSeconds(130));
    }

    [Fact]
    public void UnifiedArithmeticCarriesMinutesAndWrapsOnlyTimes()
    {
        // From 23:30 to 01:15 is 1 h 45 min. Adding 2:45 to 22:30 gives 25:15, which wraps to 115
        // as a time but stays 2515 as a duration; a negative difference ends at 0.
        Assert.Equal(145, UnifiedTime.CalculateDuration(2330, 115));
        Assert.Equal(115, UnifiedTime.AddUnifiedDurationToTime(2230, 245));
        Assert.Equal(2515, UnifiedTime.AddDurationToDuration(2230, 245));
        Assert.Equal(45, UnifiedTime.SubstractDurationToDuration(230, 145));
        Assert.Equal(0, UnifiedTime.SubstractDurationToDuration(100, 130));
        int[] clockTimes = [5, 1230, 1305];
        Assert.Equal(["12:05 AM", "12:30 PM", "01:05 PM"], clockTimes.Select(UnifiedTime.ToReadableAMPMFormat));
    }

    void ITimeEventsListener.OnGameMinuteElapsed(int unifiedTime) => _heard.Add($"minute {unifiedTime}");

    void ITimeEventsListener.OnGameHourElapsed(int unifiedTime) => _heard.Add($"hour {unifiedTime}");

    void ITimeEventsListener.OnGameDayElapsed(int unifiedTime) => _heard.Add($"day {unifiedTime}");

    void ITimeScheduled.OnTimeScheduleStart(int unifiedTime) => IsOnSchedule = true;

    void ITimeScheduled.OnTimeScheduleFinish(int unifiedTime) => IsOnSchedule = false;

    void ITimeScheduled.Initialize() => IsOnSchedule = false;

    void ITimeScheduled.Dispose() => IsOnSchedule = false;

    private bool GoTo(int time)
    {
        _time.SetGameTime(time);
        // A tick of zero gives the service an update without moving the time just set.
        _time.Tick(0);
        return IsOnSchedule;
    }
}
