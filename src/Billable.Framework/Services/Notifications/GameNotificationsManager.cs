/*
 * Tracks notifications in one list, where the Scheduled flag tells those the platform has from
 * those still waiting. Initialize must come first; it registers the channels and runs the same
 * steps as a return to the game. On losing focus the waiting entries are handed to the platform
 * and those worth keeping are saved. On regaining it the list is rebuilt from the saved file, and
 * Mode decides whether the platform's copies are cancelled and queued again. Deliveries and
 * expiries in between are reported through events.
 */
using Billable.Engine.Timing;

namespace Billable.Framework.Services.Notifications;

/// <summary>Queues notifications while the player is in the game, hands them over on leaving and takes them back on return.</summary>
public sealed class GameNotificationsManager(
    IGameNotificationsPlatform platform,
    IPendingNotificationsSerializer serializer,
    Clock clock
)
{
    private static readonly TimeSpan MinimumNotificationTime = TimeSpan.FromSeconds(2);

    private List<QueuedNotification> _pending = [];
    private bool _inForeground = true;
    private int _lastId;

    /// <summary>
    /// The combined modes are sums of bits: QueueAndClear is 3 and QueueClearAndReschedule is 7.
    /// </summary>
    [Flags]
    public enum OperatingMode
    {
        NoQueue = 0,
        Queue = 1,
        ClearOnForegrounding = 2,
        RescheduleAfterClearing = 4,
        QueueAndClear = Queue | ClearOnForegrounding,
        QueueClearAndReschedule = QueueAndClear | RescheduleAfterClearing,
    }

    public event Action<QueuedNotification>? LocalNotificationDelivered;

    public event Action<QueuedNotification>? LocalNotificationExpired;

    public OperatingMode Mode { get; init; } = OperatingMode.QueueClearAndReschedule;

    /// <summary>Numbers the badges in order of delivery, unless a notification brings its own.</summary>
    public bool AutoBadging { get; init; } = true;

    public bool Initialized { get; private set; }

    public IReadOnlyList<QueuedNotification> PendingNotifications => _pending;

    private IGameNotificationsPlatform Platform =>
        Initialized ? platform : throw new InvalidOperationException("Initialize comes first.");

    public void Initialize(params IReadOnlyList<GameNotificationChannel> channels)
    {
        if (Initialized)
            throw new InvalidOperationException("The notifications are initialised already.");
        // Set before OnForegrounding, which may call ScheduleNotification and so needs the
        // Platform property not to throw.
        Initialized = true;
        platform.RegisterChannels(channels);
        platform.NotificationReceived += OnNotificationReceived;
        OnForegrounding();
    }

    public void Teardown()
    {
        platform.NotificationReceived -= OnNotificationReceived;
        _inForeground = false;
    }

    public QueuedNotification ScheduleNotification(GameNotification notification)
    {
        // Read first, so that a call before Initialize throws without having given the
        // notification an id.
        var target = Platform;
        notification.Id ??= NextId();
        // Without a delivery time there is nothing to wait for, so it goes to the platform at once
        // even when queueing. It still joins the list below.
        if (!Has(OperatingMode.Queue) || notification.DeliveryTime is null)
            HandOver(target, notification);
        _pending.Add(new QueuedNotification(notification));
        return _pending[^1];
    }

    public void CancelNotification(int id)
    {
        Platform.CancelNotification(id);
        _pending.RemoveAll(entry => entry.Notification.Id == id);
    }

    public void CancelAllNotifications()
    {
        Platform.CancelAllScheduledNotifications();
        _pending.Clear();
    }

    public void DismissNotification(int id) => Platform.DismissNotification(id);

    public void DismissAllNotifications() => Platform.DismissAllDisplayedNotifications();

    public GameNotification? GetLastNotification() => Platform.GetLastNotification();

    public void OnFocusChanged(bool hasFocus)
    {
        if (!Initialized)
            return;
        _inForeground = hasFocus;
        if (hasFocus)
        {
            OnForegrounding();
            return;
        }

        platform.OnBackground();
        // Must come before saving: only entries marked Scheduled are kept, and the handover is
        // what marks them.
        if (Has(OperatingMode.Queue))
            HandOverQueue();
        serializer.Serialize([.. _pending.Where(IsWorthKeeping).Select(entry => entry.Notification)]);
    }

    public void ExpireNotifications()
    {
        for (var i = _pending.Count - 1; i >= 0 && Has(OperatingMode.Queue); i--)
        {
            // A handler may have shortened the list, so the index is checked again on each pass.
            // An entry without a delivery time compares false and never expires.
            if (_pending.ElementAtOrDefault(i) is not { } entry || !(entry.Notification.DeliveryTime < clock.LocalNow))
                continue;
            _pending.RemoveAt(i);
            LocalNotificationExpired?.Invoke(entry);
        }
    }

    private static void HandOver(IGameNotificationsPlatform target, GameNotification notification)
    {
        target.ScheduleNotification(notification);
        notification.Scheduled = true;
    }

    private bool Has(OperatingMode flag) => (Mode & flag) == flag;

    // Counted, since several are made within one tick of the clock and the platform keeps only one for each id.
    private int NextId()
    {
        // Takes one more than the highest id in use or given out: with 3 and 7 pending and 5 given
        // last, the next is 8. Appending the last id also keeps Max from failing on an empty list.
        _lastId = 1 + _pending.Select(entry => entry.Notification.Id ?? 0).Append(_lastId).Max();
        return _lastId;
    }

    /// <summary>
    /// When returning clears the platform, only entries marked Reschedule are saved, and only in a
    /// mode that reschedules. Otherwise each scheduled entry with a delivery time is.
    /// </summary>
    private bool IsWorthKeeping(QueuedNotification entry) =>
        entry.Notification is { Scheduled: true, DeliveryTime: not null }
        && (!Has(OperatingMode.ClearOnForegrounding) || (Has(OperatingMode.RescheduleAfterClearing) && entry.Reschedule));

    private void HandOverQueue()
    {
        var earliest = clock.LocalNow + MinimumNotificationTime;
        // Drops what is overdue or too close: at 12:00:00 an entry for 12:00:01 goes, while one
        // for 12:00:02 stays.
        _pending.RemoveAll(entry => !entry.Notification.Scheduled && entry.Notification.DeliveryTime < earliest);
        // A single badge number set by the caller turns automatic numbering off for the whole
        // list.
        var isBadging = AutoBadging && _pending.TrueForAll(entry => entry.Notification.BadgeNumber is null);
        if (isBadging)
            _pending = [.. _pending.OrderBy(entry => entry.Notification.DeliveryTime ?? DateTime.MaxValue)];

        // Copied to a list, because the loop sets Scheduled, the very flag this filter tests.
        // Three waiting entries get badges 1, 2 and 3 by delivery time.
        var waiting = _pending.Select(entry => entry.Notification).Where(notification => !notification.Scheduled).ToList();
        for (var i = waiting.Count - 1; i >= 0; i--)
        {
            var ownBadge = waiting[i].BadgeNumber;
            waiting[i].BadgeNumber = isBadging ? i + 1 : ownBadge;
            HandOver(platform, waiting[i]);
            // The number is only lent for the handover. Left in place, it would look like the
            // caller's own and stop automatic badging next time.
            waiting[i].BadgeNumber = ownBadge;
        }
    }

    private void OnForegrounding()
    {
        // The saved file is the source from here on; whatever was not saved is forgotten.
        _pending.Clear();
        platform.OnForeground();
        var kept = serializer.Deserialize().Where(notification => notification.DeliveryTime > clock.LocalNow);
        if (!Has(OperatingMode.ClearOnForegrounding))
        {
            foreach (var notification in kept)
            {
                // The platform still has it, and must not be given it twice.
                notification.Scheduled = true;
                _pending.Add(new QueuedNotification(notification));
            }

            return;
        }

        // Cancelled before rescheduling, since without queueing the loop hands entries straight
        // over and a later cancel would remove them. Marking them Reschedule again lets them
        // survive the next return too.
        platform.CancelAllScheduledNotifications();
        foreach (var notification in Has(OperatingMode.RescheduleAfterClearing) ? kept : [])
            ScheduleNotification(notification).Reschedule = true;
    }

    private void OnNotificationReceived(GameNotification delivered)
    {
        if (!_inForeground || _pending.Find(entry => entry.Notification.Id == delivered.Id) is not { } entry)
            return;
        // Handlers still find the entry in PendingNotifications, as it is removed only afterwards.
        LocalNotificationDelivered?.Invoke(entry);
        _pending.Remove(entry);
    }
}
