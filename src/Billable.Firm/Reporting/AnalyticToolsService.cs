using Billable.Framework.GameData.Users;
using Billable.Framework.Server;

namespace Billable.Firm.Reporting;

/// <summary>Supplies the value that most progress events carry.</summary>
public sealed class AnalyticToolsService(ITimeProvider clock, UserModel user)
{
    public const float SECONDS_PER_HOUR = 3600;

    public float GetTimeInHoursFromRegister() => (clock.Time - user.FirstSession) / SECONDS_PER_HOUR;
}
