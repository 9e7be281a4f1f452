using Billable.Engine.Storage;
using Billable.Framework.GameData.Users;
using Billable.Framework.Server;

namespace Billable.Firm.LiveOps.Sessions;

/// <summary>How often the game has been started on this device, and how long ago the player began.</summary>
public interface ISessionService
{
    void AddActiveSessionToCount();

    int GetSessionCount();

    /// <summary>Counted in UTC midnights, not in spans of 24 hours.</summary>
    int GetDaysSinceFirstSession();
}

/// <inheritdoc/>
public sealed class SessionService(Preferences preferences, ITimeProvider clock, UserModel user) : ISessionService
{
    public const string SESSION_COUNT_KEY = "Zod_SessionCount";
    public const int ONE_DAY_IN_SECONDS = 86400;

    private bool IsFirstSession => user.IsfirstSessionOfDay && GetDaysSinceFirstSession() == 0;

    public void AddActiveSessionToCount() => preferences.SetInt(SESSION_COUNT_KEY, GetSessionCount() + 1);

    public int GetSessionCount() => preferences.GetInt(SESSION_COUNT_KEY, IsFirstSession ? 0 : 1);

    public int GetDaysSinceFirstSession() => clock.Time / ONE_DAY_IN_SECONDS - user.FirstSession / ONE_DAY_IN_SECONDS;
}
