using Billable.LocalServer.Protocol;
using Newtonsoft.Json.Linq;

namespace Billable.LocalServer.Accounts;

/// <summary>A command that finds an account and opens a session on it, ending the one before.</summary>
internal abstract class SessionCommand : ICommand
{
    private const int SecondsPerHour = 3600;
    private const int SecondsPerDay = 24 * SecondsPerHour;
    private const int MaxZoneHours = 23;

    private readonly ILoginStep[] _steps = Discovery.CreateAll<ILoginStep>();

    public abstract string Name { get; }

    public bool NeedsSession => false;

    public JObject Run(Request request)
    {
        var account = FindAccount(request);
        request.Account = account;

        // Made while the clock ran ahead, the account would have to wait until then for all that asks for its age.
        account.Player["first_session"] = Math.Min((int?)account.Player["first_session"] ?? request.Now, request.Now);
        foreach (var step in _steps)
            step.Run(request);

        var zoneHours = request.Parameters.NumberOr("time_zone_diff", 0, -MaxZoneHours, MaxZoneHours);
        var today = (request.Now + (zoneHours * SecondsPerHour)) / SecondsPerDay;
        var reply = request.PlayerState();
        reply["session"] = request.Database.Sessions.Open(account.Id);
        reply["time_reference"] = request.Now;
        reply["first_session_of_day"] = (int?)account.Private["last_login_day"] != today;
        reply["gameDataBundle"] = new JObject { ["bundleName"] = request.Design.Name, ["crc"] = request.Design.Crc };
        account.Private["last_login_day"] = today;
        return reply;
    }

    protected static Account NewAccount(string id, Request request) =>
        new()
        {
            Id = id,
            Player =
            {
                ["first_session"] = request.Now,
                ["data_save_time"] = 0,
                ["nick"] = "",
            },
        };

    protected abstract Account FindAccount(Request request);
}
