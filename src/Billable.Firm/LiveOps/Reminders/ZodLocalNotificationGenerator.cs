/*
 * Works out which local notifications to schedule from the state of the running game. The
 * component subscribes to the push scheduler for as long as it exists, and GenerateNotifications
 * then yields at most one notification of each kind. Most kinds take the shortest remaining time
 * that Soonest lets through, and CreateNotification turns those seconds into a text and a local
 * time. The sequence is lazy, and reaching the offline emergency also saves its delay.
 */
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Tree;
using Billable.Firm.Boot;
using Billable.Firm.Data.Design;
using Billable.Firm.LiveOps.Emergencies;
using Billable.Firm.People.Lawyers.Gacha;
using Billable.Firm.People.Lawyers.Hiring;
using Billable.Firm.Progression.Investigations;
using Billable.Firm.Rooms;
using Billable.Firm.World.Buildings;
using Billable.Framework.GameData.Users;
using Billable.Framework.Server;
using Billable.Framework.Services.Notifications;
using Billable.Modules.Zones;

namespace Billable.Firm.LiveOps.Reminders;

/// <summary>Reminds the player of what will be ready: a room, a free lawyer, a draft, research and emergencies.</summary>
public sealed class ZodLocalNotificationGenerator : Component, ILocalPushNotificationGenerator
{
    public const string FREE_GACHA_ID = "SPIN_COMMON";
    public const string BUILD_FINISHED_NOTIFICATION = "ZONE_BUILDING_ENDED";
    public const string FREE_GACHA_NOTIFICATION = "GACHA_AVAILABLE";
    public const string LAWYER_DRAFT_NOTIFICATION = "DRAFT_NEXT_ROLL";
    public const string INVESTIGATION_FINISHED_NOTIFICATION = "INVESTIGATION_ENDED";
    public const string OFFLINE_EMERGENCY_NOTIFICATION = "OFFLINE_EMERGENCY";
    public const string CAN_BUILD_EMERGENCIES_NOTIFICATION = "CAN_BUILD_EMERGENCIES";

    /// <summary>
    /// In seconds. Unless a caller passes its own limit, a wait of this length or less gets no
    /// reminder.
    /// </summary>
    private const int MIN_NOTIFICATION_THRESHOLD = 60;

    [Inject]
    private readonly LocalPushNotificationApi _scheduler = null!;

    [Inject]
    private readonly GameSystem _game = null!;

    [Inject]
    private readonly IZonesSystem _zones = null!;

    [Inject]
    private readonly ZodGachaSpinSystem _spins = null!;

    [Inject]
    private readonly LawyerDraftSystem _draft = null!;

    [Inject]
    private readonly IInvestigationSystem _investigations = null!;

    [Inject]
    private readonly IEmergenciesSystem _emergencies = null!;

    [Inject]
    private readonly IOfflineEmergenciesService _offlineEmergencies = null!;

    [Inject]
    private readonly RuvAdevOzorudOvezo _design = null!;

    [Inject]
    private readonly ServerTimeController _serverTime = null!;

    [Inject]
    private readonly UserModel _user = null!;

    [Inject]
    private readonly IVendrelDependantDataProvider _ids = null!;

    [Inject]
    private readonly Localizer _texts = null!;

    /// <summary>There are none while the firm is being loaded or left.</summary>
    public IEnumerable<PendingNotification> GenerateNotifications()
    {
        if (!_game.IsPlaying)
            yield break;

        var builds = _zones.Find<ZodZoneController>(static _ => true).Select(zone => (double)zone.Build.RemainingTime);
        // With a limit of 0, even a build that ends within a minute is announced, while zones with
        // no time left drop out.
        if (Soonest(builds, after: 0) is { } build)
            yield return CreateNotification(BUILD_FINISHED_NOTIFICATION, build);

        // Needs both a spin that can be launched for free and a wait above the threshold.
        if (_spins.CanBeLaunchedForFree(FREE_GACHA_ID) && Soonest([_spins.RemainingTimeToFreeLaunch(FREE_GACHA_ID)]) is { } spin)
            yield return CreateNotification(FREE_GACHA_NOTIFICATION, spin);
        if (Soonest([_draft.TimeLeft()]) is { } roll)
            yield return CreateNotification(LAWYER_DRAFT_NOTIFICATION, roll);

        var running = _investigations.FindAll(static item => item.Model.InProgress);
        if (Soonest(running.Select(item => (double)item.Model.UnlockTimeLeft)) is { } research)
            yield return CreateNotification(INVESTIGATION_FINISHED_NOTIFICATION, research);

        // Each enumeration that gets this far asks for a new delay and saves it, so the sequence
        // should be run through once per scheduling.
        if (_emergencies.CanServeEmergencies())
            yield return AnnounceEmergency();
        // Only for an emergencies zone that exists in the current building and is not built yet.
        // Once the unlock time has passed, the wait is no longer positive and nothing is sent.
        if (
            _zones.Find(_ids.GetIdByCurrentVendrel(ZodZonesConstants.EMERGENCIES_ID)) is { IsBuilt: false }
            && SecondsToEmergencies() is > 0 and var wait
        )
            yield return CreateNotification(CAN_BUILD_EMERGENCIES_NOTIFICATION, wait);
    }

    protected override void OnCreated() => _scheduler.SubscribeNotificationGenerator(this);

    protected override void OnDestroyed() => _scheduler.UnsubscribeNotificationGenerator(this);

    /// <summary>
    /// The cast to a nullable double makes Min answer null for an empty sequence instead of
    /// throwing. From 30, 90 and 400 seconds the default limit gives 90, and a limit of 0 gives 30.
    /// </summary>
    private static double? Soonest(IEnumerable<double> seconds, double after = MIN_NOTIFICATION_THRESHOLD) =>
        seconds.Where(left => left > after).Min(left => (double?)left);

    private PendingNotification AnnounceEmergency()
    {
        var delay = _offlineEmergencies.GenerateNotificationDelay();
        // Saves the very delay that the notification uses, so that the two agree.
        _offlineEmergencies.SaveNotificationTime(delay);
        return CreateNotification(OFFLINE_EMERGENCY_NOTIFICATION, delay);
    }

    /// <summary>
    /// Seconds until the unlock day, counted from the first session. With a first session at
    /// 1,000,000 and unlock day 2, the unlock is at 1,172,800; at server time 1,100,000 that leaves
    /// 72,800. Without a configuration the day counts as 0.
    /// </summary>
    private double SecondsToEmergencies() =>
        _user.FirstSession
        + TimeSpan.FromDays(_design.GetConfiguration()?.EmergencyUnlockDay ?? 0).TotalSeconds
        - _serverTime.GetServerTimestamp();

    /// <summary>
    /// The key is both the tracking type and the stem of the text keys: GACHA_AVAILABLE reads
    /// GACHA_AVAILABLE_TITLE and GACHA_AVAILABLE_TICKER.
    /// </summary>
    private PendingNotification CreateNotification(string key, double seconds) =>
        new(
            _texts.Get(key + "_TITLE", ReminderSettings.Sheet),
            _texts.Get(key + "_TICKER", ReminderSettings.Sheet),
            TrackingType: key,
            Stage.Clock.LocalNow.AddSeconds(seconds)
        );
}
