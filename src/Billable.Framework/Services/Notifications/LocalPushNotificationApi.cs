/*
 * Turns the player's leaving and returning into scheduled and cancelled reminders. On start it
 * readies the manager, reports the tap that opened the game and clears old reminders, and only
 * then listens to the application. Going to the background or quitting schedules the fixed
 * reminders from the settings, then those of the subscribed generators; coming back cancels them.
 * _notificationsSent keeps a repeated signal from scheduling twice, and _reportedClick keeps one
 * tap from being reported twice.
 */
using Billable.Engine;
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Tree;
using Billable.Framework.Core.Utilities;
using Billable.Framework.GameData.Users;

namespace Billable.Framework.Services.Notifications;

/// <summary>Schedules reminders when the game goes to the background or quits, and cancels them when it returns.</summary>
public sealed class LocalPushNotificationApi : Component
{
    private const string IconSmall = "icon_small";
    private const string IconLarge = "icon_large";

    [Inject]
    private readonly GameNotificationsManager _manager = null!;

    [Inject]
    private readonly LocalPushNotificationAnalytics _analytics = null!;

    [Inject]
    private readonly ReminderSettings _settings = null!;

    [Inject]
    private readonly Application _application = null!;

    [Inject]
    private readonly UserModel _user = null!;

    [Inject]
    private readonly Localizer _texts = null!;

    private readonly List<ILocalPushNotificationGenerator> _generators = [];
    private bool _notificationsSent;
    /// <summary>
    /// Id and delivery time of the last reported tap, null before the first. Both are compared, so
    /// the same id with another delivery time counts as a new tap.
    /// </summary>
    private (int?, DateTime?)? _reportedClick;

    public void SubscribeNotificationGenerator(ILocalPushNotificationGenerator generator) => _generators.Add(generator);

    public void UnsubscribeNotificationGenerator(ILocalPushNotificationGenerator generator) => _generators.Remove(generator);

    protected override void OnStart()
    {
        _manager.Initialize(new GameNotificationChannel("DEFAULT", "Default Game Channel", "Generic notifications"));
        ReportClick();
        CancelNotifications();
        _application.BackgroundChanged += OnBackgroundChanged;
        _application.Quitting += OnQuitting;
    }

    protected override void OnUpdate(float deltaTime) => _manager.ExpireNotifications();

    protected override void OnDestroyed()
    {
        // Detaches before the teardown, so that a later application signal cannot reach a manager
        // that has been torn down.
        _application.BackgroundChanged -= OnBackgroundChanged;
        _application.Quitting -= OnQuitting;
        _manager.Teardown();
    }

    /// <summary>
    /// Quitting counts as going to the background. If the game was in the background already, the
    /// flag stops a second round of scheduling.
    /// </summary>
    private void OnQuitting() => OnBackgroundChanged(inBackground: true);

    private void OnBackgroundChanged(bool inBackground)
    {
        ReportClick();
        RefreshNotifications(send: inBackground);
        _manager.OnFocusChanged(!inBackground);
    }

    private void RefreshNotifications(bool send)
    {
        if (send == _notificationsSent)
            return;
        if (send)
            SendNotifications();
        else
            CancelNotifications();
        // Set only after the work is done, so if sending or cancelling throws, the next signal of
        // the same kind runs it again.
        _notificationsSent = send;
    }

    // The platform goes on naming the same notification, but it opened the game only once.
    private void ReportClick()
    {
        if (_manager.GetLastNotification() is not { } tapped || _reportedClick == (tapped.Id, tapped.DeliveryTime))
            return;
        _reportedClick = (tapped.Id, tapped.DeliveryTime);
        _analytics.SendNotificationEvent(tapped.Data);
    }

    private void CancelNotifications()
    {
        _manager.CancelAllNotifications();
        _manager.DismissAllNotifications();
    }

    private void SendNotifications()
    {
        var now = Stage.Clock.LocalNow;
        var zone = Stage.Clock.ZoneOffset;
        // A development build shrinks the day to a minute for reminders counted from now, so one
        // set for 3 days comes after 3 minutes. The wake-up dates below still use real days.
        var day = _application.Info.IsDevelopmentBuild ? TimeSpan.FromMinutes(1) : TimeSpan.FromDays(1);
        foreach (var reminder in _settings.PlayNotifications)
            SendFixed(reminder.TitleKey, reminder.TickerKey, now + (day * reminder.DaysWithoutPlaying));

        var registered = _user.FirstSession.ToDateTime() + zone;
        // A FirstSession of 0 yields no wake-up reminders, since there is no registration day to
        // count from.
        foreach (var reminder in _user.FirstSession > 0 ? _settings.WakeUpNotifications : [])
        {
            // Counts from midnight of the registration day: registered on the 10th at 15:00,
            // DaysFromRegister 2 and Hour 9 give the 12th at 09:00. A due time that has passed, or
            // equals now, is dropped.
            if (registered.Date.AddDays(reminder.DaysFromRegister).AddHours(reminder.Hour) is var due && due > now)
                SendFixed(reminder.TitleKey, reminder.TickerKey, due);
        }

        // A generator that fails costs only the rest of its own reminders.
        foreach (var generator in _generators)
            Log.Guard(SendGenerated, generator);
    }

    private void SendFixed(string titleKey, string tickerKey, DateTime due) =>
        SendNotification(
            _texts.Get(titleKey, ReminderSettings.Sheet),
            _texts.Get(tickerKey, ReminderSettings.Sheet),
            due,
            data: null
        );

    private void SendGenerated(ILocalPushNotificationGenerator generator)
    {
        foreach (var reminder in generator.GenerateNotifications())
            SendNotification(
                reminder.Title,
                reminder.SubTitle,
                reminder.Date,
                LocalPushNotificationAnalytics.DataFor(reminder.TrackingType)
            );
    }

    private void SendNotification(string title, string body, DateTime due, string? data)
    {
        Log.Info(FormattableString.Invariant($"#LocalPush# Scheduling notification with title {title} to be shown at {due:s}"));
        _manager.ScheduleNotification(
            new GameNotification
            {
                Title = title,
                Body = body,
                DeliveryTime = due,
                Data = data,
                SmallIcon = IconSmall,
                LargeIcon = IconLarge,
            }
        );
    }
}
