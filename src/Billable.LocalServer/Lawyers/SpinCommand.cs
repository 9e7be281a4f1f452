using Billable.LocalServer.Accounts;
using Billable.LocalServer.Emergencies;
using Billable.LocalServer.Protocol;
using Newtonsoft.Json.Linq;

namespace Billable.LocalServer.Lawyers;

/// <summary>
/// A spin wins one lawyer: a draft prefix for the client to make them from, and an id to give them back under. One with a
/// weight is an emergency's reward, and pays tokens instead.
/// </summary>
internal abstract class SpinCommand : ICommand
{
    public abstract string Name { get; }

    public JObject Run(Request request)
    {
        var spin = request.Design.Find("spins", request.Parameters.Text("spin")) ?? throw new Refusal(ReplyCode.SpinNotFound);
        if ((bool?)spin["active"] != true)
            throw new Refusal(ReplyCode.SpinNotActive);
        if (request.Now < (long?)spin["start_date"] || request.Now >= (long?)spin["end_date"])
            throw new Refusal(ReplyCode.SpinInvalidDate);
        Pay(request, spin);

        var prizes = new JArray();
        if ((int?)spin["weight"] > 0)
            PayEmergencyTokens(request.Account, spin);
        else
            prizes.Add(WinLawyer(request.Account, spin));

        var reply = request.PlayerState();
        reply["prizes"] = prizes;
        return reply;
    }

    protected abstract void Pay(Request request, JObject spin);

    private static void PayEmergencyTokens(Account account, JObject spin)
    {
        new EmergencyTicket(account).TakeSpin();
        account.Grant("teachertoken", (int?)spin["expected_value"] ?? 0);
    }

    private static JObject WinLawyer(Account account, JObject spin) =>
        new()
        {
            ["type"] = "CHARACTERS",
            ["json"] = spin["gacha"],
            ["value"] = 1,
            ["exchangeId"] = new WonLawyers(account).Add(),
        };
}
