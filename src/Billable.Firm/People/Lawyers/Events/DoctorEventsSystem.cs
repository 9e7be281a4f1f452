/*
 * Decides when a lawyer's event happens and leaves what happens to DoctorEventsGenerateService.
 * Tick waits for the server time in _nextEventTimestamp, asks DoctorEventsSynchronizer whether the
 * moment suits, counts down a short quiet delay and then tries to generate an event. Success
 * starts the normal cooldown and failure the short one. Initialize has to run before
 * LoadPersistentModel, since it resets the day, the count and the timestamp that loading restores.
 */
using Billable.Engine.Injection;
using Billable.Engine.Timing;
using Billable.Firm.Data.Globals;
using Billable.Firm.LiveOps.Sessions;
using Billable.Framework.Server;

namespace Billable.Firm.People.Lawyers.Events;

/// <summary>The lawyers' random events: a raise asked for, an attribute won or lost.</summary>
public interface IDoctorEventsSystem
{
    bool HasPendingEvent { get; }

    void Initialize();

    void Dispose();

    void Tick(float deltaTime);

    void LoadPersistentModel(DoctorEventsPersistentModel? model);

    DoctorEventsPersistentModel GeneratePersistentModel();
}

/// <summary>
/// Times the lawyers' random events: spaced by a cooldown, limited by the day, and held until the player has been
/// idle a moment.
/// </summary>
public sealed class DoctorEventsSystem : IDoctorEventsSystem
{
    [Inject]
    private readonly DoctorEventsGenerateService _generator = null!;

    [Inject]
    private readonly DoctorEventsSynchronizer _synchronizer = null!;

    [Inject]
    private readonly IGlobalsSystem _globals = null!;

    [Inject]
    private readonly ServerTimeController _time = null!;

    [Inject]
    private readonly ISessionService _session = null!;

    [Inject]
    private readonly Dice _dice = null!;

    /// <summary>
    /// Ids of lawyers who have had an event since Initialize. The list is not saved, and it keeps
    /// one lawyer from coming forward twice in a session.
    /// </summary>
    private readonly List<int> _affectedLawyers = [];
    private int _day;
    private int _dayEventsCount;
    /// <summary>
    /// In server seconds, like the timestamp it is compared with.
    /// </summary>
    private int _nextEventTimestamp;
    /// <summary>
    /// Null while no quiet delay is running.
    /// </summary>
    private float? _quietTimeLeft;

    /// <summary>
    /// Looks only at the cooldown. The day's allowance and the state of the UI are checked later,
    /// so a pending event may still come to nothing.
    /// </summary>
    public bool HasPendingEvent => _time.GetServerTimestamp() >= _nextEventTimestamp;

    public void Initialize()
    {
        _affectedLawyers.Clear();
        _day = _session.GetDaysSinceFirstSession();
        _dayEventsCount = 0;
        _quietTimeLeft = null;
        Schedule(soon: false);
    }

    public void Dispose() => _quietTimeLeft = null;

    public void Tick(float deltaTime)
    {
        // Returning here leaves a started delay frozen where it is, whereas an open menu below
        // discards it and a new one is drawn.
        if (!HasPendingEvent || !_synchronizer.ShouldTick())
            return;
        if (!_synchronizer.ShouldTriggerEvent())
        {
            _quietTimeLeft = null;
            return;
        }

        // Drawn once per delay and then counted down. With 2 seconds drawn and ticks of 0.5, the
        // fourth tick reaches 0 and goes on to the event.
        _quietTimeLeft ??= _dice.Range(
            _globals.GetFloat("EVENTS_SYNCHRONIZE_MIN_DELAY"),
            _globals.GetFloat("EVENTS_SYNCHRONIZE_MAX_DELAY")
        );
        _quietTimeLeft -= deltaTime;
        if (_quietTimeLeft > 0)
            return;
        _quietTimeLeft = null;
        Schedule(soon: !TryGenerateEvent());
    }

    public void LoadPersistentModel(DoctorEventsPersistentModel? model)
    {
        if (model is null)
            return;
        // Caps the wait at one full cooldown from now. At time 1000 with a maximum cooldown of
        // 600, a saved 5000 becomes 1600. A saved -1 passes through the cap unchanged and gets a
        // fresh time below.
        var latest = _time.GetServerTimestamp() + _globals.GetInt("DOCTOR_EVENT_MAX_COOLDOWN");
        // A saved day later than today is pulled back to today, or the count would not start again
        // until that later day had passed.
        _day = Math.Min(model.Day, _session.GetDaysSinceFirstSession());
        _dayEventsCount = model.DailyEventsAmount;
        _nextEventTimestamp = Math.Min(model.NextEventTimestamp, latest);
        if (_nextEventTimestamp == -1)
            Schedule(soon: false);
    }

    public DoctorEventsPersistentModel GeneratePersistentModel() =>
        new()
        {
            Day = _day,
            DailyEventsAmount = _dayEventsCount,
            NextEventTimestamp = _nextEventTimestamp,
        };

    private bool CanGenerateDailyEvents()
    {
        // The count is reset here, at the first attempt on a later day, and not at midnight.
        if (_session.GetDaysSinceFirstSession() is var today && today > _day)
        {
            _day = today;
            _dayEventsCount = 0;
        }
        // Rounded up, so a multiplier of 0.3 with 4 hired lawyers gives 2, and with none hired 0.
        var allowance = MathF.Ceiling(_globals.GetFloat("DOCTOR_EVENTS_MAX_PER_DAY_MULTIPLIER") * _generator.HiredDoctorsCount);
        return _dayEventsCount <= allowance;
    }

    private bool TryGenerateEvent()
    {
        if (!CanGenerateDailyEvents() || !_generator.TryGenerateEvent(_affectedLawyers, out var lawyerId))
            return false;
        // Counted only once the event has really run, so a failed draw uses up neither the day's
        // allowance nor the lawyer's turn.
        _dayEventsCount++;
        _affectedLawyers.Add(lawyerId);
        return true;
    }

    private void Schedule(bool soon) =>
        _nextEventTimestamp =
            _time.GetServerTimestamp()
            + (
                soon
                    ? _dice.Range(
                        _globals.GetInt("DOCTOR_EVENT_MIN_COOLDOWN_SHORT"),
                        _globals.GetInt("DOCTOR_EVENT_MAX_COOLDOWN_SHORT")
                    )
                    : _dice.Range(_globals.GetInt("DOCTOR_EVENT_MIN_COOLDOWN"), _globals.GetInt("DOCTOR_EVENT_MAX_COOLDOWN"))
            );
}
