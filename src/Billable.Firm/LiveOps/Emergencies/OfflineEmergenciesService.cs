/*
 * Remembers in the preferences when an emergency is to be announced to an absent player, and works
 * out from the clock whether it is still waiting. A delay from GenerateNotificationDelay is meant
 * for SaveNotificationTime, which stores the moment itself. At the next start EmergenciesSystem
 * reads the state first and then clears the entry.
 */
using Billable.Engine.Storage;
using Billable.Engine.Timing;
using Billable.Firm.Data.Design;
using Billable.Framework.GameData;
using Billable.Framework.Server;

namespace Billable.Firm.LiveOps.Emergencies;

/// <summary>Whether the emergency that a reminder announced is waiting.</summary>
public enum eOfflineEmergencyState
{
    /// <summary>
    /// Also the answer while the announced time still lies ahead.
    /// </summary>
    NO_EMERGENCY,
    ONGOING,
    FINISHED,
}

/// <summary>Keeps the time of the emergency that is announced while the player is away. Delays are in seconds.</summary>
public interface IOfflineEmergenciesService
{
    void SaveNotificationTime(int delay);

    int GenerateNotificationDelay();

    void ClearNotification();
}

/// <inheritdoc/>
public sealed class OfflineEmergenciesService(Preferences preferences, ITimeProvider clock, RuvAdevOzorudOvezo design, Dice dice)
    : IOfflineEmergenciesService
{
    public const string NOTIFICATION_TIME_KEY = "OFFLINE_EMERGENCY_TIME";

    /// <summary>
    /// Read afresh on each use; without a configuration in the design, the defaults of a new one
    /// apply.
    /// </summary>
    private ZodConfigurationStaticModel Configuration => design.GetConfiguration() ?? new();

    public void SaveNotificationTime(int delay) => preferences.SetInt(NOTIFICATION_TIME_KEY, clock.Time + delay);

    public int GenerateNotificationDelay() =>
        dice.Range(Configuration.EmergencyOfflineMinDelay, Configuration.EmergencyOfflineMaxDelay);

    public void ClearNotification() => preferences.Delete(NOTIFICATION_TIME_KEY);

    public eOfflineEmergencyState GetOfflineEmergencyState()
    {
        if (!preferences.Has(NOTIFICATION_TIME_KEY))
            return eOfflineEmergencyState.NO_EMERGENCY;

        var secondsSince = clock.Time - preferences.GetInt(NOTIFICATION_TIME_KEY);
        if (secondsSince > Configuration.EmergencyOfflineTimeout)
            return eOfflineEmergencyState.FINISHED;
        // With a timeout of 600, 1 to 600 seconds after the announcement count as ONGOING, 601 as
        // FINISHED, and 0 or less as NO_EMERGENCY.
        return secondsSince > 0 ? eOfflineEmergencyState.ONGOING : eOfflineEmergencyState.NO_EMERGENCY;
    }
}
