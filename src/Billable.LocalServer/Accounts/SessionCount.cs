using Billable.LocalServer.Protocol;

namespace Billable.LocalServer.Accounts;

/// <summary>
/// Counts the player's sessions: every login, and every further hour of one. What waits for a later session then also
/// comes to a player who never quits.
/// </summary>
internal sealed class SessionCount : ILoginStep
{
    private const string Statistic = "NUM_SESSIONS";
    private const string CountedUpTo = "sessions_counted_up_to";
    private const int SecondsPerHour = 3600;

    public static void AddHoursSinceLogin(Request request)
    {
        var account = request.Account;
        var countedUpTo = (int?)account.Private[CountedUpTo] ?? request.Now;
        var hours = (request.Now - countedUpTo) / SecondsPerHour;
        if (hours <= 0)
            return;

        account.RaiseStatistic(Statistic, hours);
        account.Private[CountedUpTo] = countedUpTo + (hours * SecondsPerHour);
    }

    public void Run(Request request)
    {
        request.Account.RaiseStatistic(Statistic);
        request.Account.Private[CountedUpTo] = request.Now;
    }
}
