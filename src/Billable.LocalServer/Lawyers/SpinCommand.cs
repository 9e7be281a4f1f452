using Billable.LocalServer.Protocol;
using Newtonsoft.Json.Linq;

namespace Billable.LocalServer.Lawyers;

/// <summary>A spin wins one lawyer: a draft prefix for the client to make them from, and an id to give them back under.</summary>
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

        var prize = new JObject
        {
            ["type"] = "CHARACTERS",
            ["json"] = spin["gacha"],
            ["value"] = 1,
            ["exchangeId"] = new WonLawyers(request.Account).Add(),
        };
        var reply = request.PlayerState();
        reply["prizes"] = new JArray(prize);
        return reply;
    }

    protected abstract void Pay(Request request, JObject spin);
}
