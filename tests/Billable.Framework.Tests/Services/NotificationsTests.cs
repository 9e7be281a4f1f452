/*
 * Runs the notification manager against a recording platform, with the clock and data folder of a
 * test stage. Start builds a new manager over the same folder and platform, so calling it twice in
 * a test stands for a process that ends and a later one that reads what was saved. Scheduling
 * alone sends nothing to the platform: tests report a loss of focus and then look at what the
 * recorder holds.
 */
using System.Globalization;
using Billable.Engine.Storage;
using Billable.Engine.Timing;
using Billable.Framework.Services.Notifications;
using Billable.Testing;

namespace Billable.Framework.Tests.Services;

public sealed class NotificationsTests : IDisposable
{
    private readonly TestStage _stage = new();
    private readonly RecordingPlatform _platform = new();

    private DataFolder Folder => _stage.Get<DataFolder>();

    public void Dispose() => _stage.Dispose();

    /// <summary>
    /// Quiet hours run from 23:00 up to 08:00. A time after midnight keeps its minutes and takes
    /// hour eight, so 00:30 becomes 08:30 and 07:59 becomes 08:59, while 23:00 moves to 08:00 of
    /// the next day. 22:59 and 08:00 are the nearest times left alone.
    /// </summary>
    [Theory]
    [InlineData("22:59", 0, "22:59")]
    [InlineData("23:00", 1, "08:00")]
    [InlineData("00:30", 0, "08:30")]
    [InlineData("07:59", 0, "08:59")]
    [InlineData("08:00", 0, "08:00")]
    public void AReminderWaitsForTheMorning(string due, int daysLater, string shown)
    {
        var day = new DateTime(2030, 5, 5);
        Assert.Equal(
            day.AddDays(daysLater) + TimeSpan.Parse(shown, CultureInfo.InvariantCulture),
            new PendingNotification("", "", "", day + TimeSpan.Parse(due, CultureInfo.InvariantCulture)).Date
        );
    }

    [Fact]
    public void LeavingHandsOverAllThatIsNotImminentWithOwnIdsAndBadgesInOrderOfDelivery()
    {
        var manager = Start();
        // Scheduled out of order on purpose: of 1, 3, 600 and 900 seconds the first is too close
        // to be handed over, and the rest get badges 1, 2 and 3 by delivery time, though the
        // platform receives the latest first.
        foreach (var seconds in new[] { 600, 1, 3, 900 })
            manager.ScheduleNotification(In(seconds));
        Assert.Empty(_platform.Scheduled);

        manager.OnFocusChanged(false);

        Assert.Equal([("900", 3), ("600", 2), ("3", 1)], _platform.Scheduled.Select(entry => (entry.Title, entry.Badge)));
        Assert.Distinct(_platform.Scheduled.Select(entry => entry.Id));
        // The numbers go to the platform alone; the manager's own entries stay without a badge.
        Assert.All(manager.PendingNotifications, entry => Assert.Null(entry.Notification.BadgeNumber));
        Assert.Equal([1, 0, 0, 0, 0], Folder.Read(DefaultSerializer.DefaultFilename));
    }

    [Fact]
    public void OnlyWhatIsMarkedAndStillToComeOutlivesTheProcess()
    {
        var manager = Start();
        // One entry for each way to be dropped: 600 is still to come but unmarked, 5 is marked but
        // past after the ten seconds run below. 900 meets both conditions.
        manager.ScheduleNotification(In(600));
        manager.ScheduleNotification(In(5)).Reschedule = true;
        manager.ScheduleNotification(In(900)).Reschedule = true;
        manager.OnFocusChanged(false);
        _stage.Run(10);

        Assert.Equal("900", Assert.Single(Start().PendingNotifications).Notification.Title);
        Assert.Empty(_platform.Scheduled);
    }

    [Fact]
    public void ADamagedFileRestoresNothing()
    {
        Folder.Write(DefaultSerializer.DefaultFilename, [1, 9, 0, 0, 0, 1, 7]);
        Assert.Empty(Start().PendingNotifications);
    }

    private GameNotification In(int seconds) =>
        new() { Title = $"{seconds}", DeliveryTime = _stage.Get<Clock>().LocalNow.AddSeconds(seconds) };

    private GameNotificationsManager Start()
    {
        var manager = new GameNotificationsManager(_platform, new DefaultSerializer(Folder), _stage.Get<Clock>());
        manager.Initialize();
        return manager;
    }

    private sealed class RecordingPlatform : IGameNotificationsPlatform
    {
        public event Action<GameNotification>? NotificationReceived
        {
            add { }
            remove { }
        }

        public List<(int? Id, string Title, int Badge)> Scheduled { get; } = [];

        public void RegisterChannels(IReadOnlyList<GameNotificationChannel> channels) { }

        public void ScheduleNotification(GameNotification notification) =>
            Scheduled.Add((notification.Id, notification.Title!, notification.BadgeNumber ?? 0));

        public void CancelNotification(int id) { }

        public void DismissNotification(int id) { }

        /// <summary>
        /// The restart test relies on this to see that a new manager withdraws what the previous
        /// one had scheduled.
        /// </summary>
        public void CancelAllScheduledNotifications() => Scheduled.Clear();

        public void DismissAllDisplayedNotifications() { }

        public GameNotification? GetLastNotification() => null;
    }
}
