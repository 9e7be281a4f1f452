using Billable.LocalServer.Protocol;
using Newtonsoft.Json.Linq;

namespace Billable.LocalServer.Lawyers;

/// <summary>Takes back a lawyer who was won from a spin, once, and pays tokens by rarity.</summary>
internal sealed class ExchangeLawyer : ICommand
{
    public string Name => "Teacher/Exchange";

    public JObject Run(Request request)
    {
        if (!new WonLawyers(request.Account).Remove(request.Parameters.Text("id")))
            throw new Refusal(ReplyCode.BadParameters);

        // Attributes, and so rarity, are drawn and changed on the client; the server has only its word for them.
        var tokens = JObject.Parse((string?)request.Design.Find("config", "config")?["fire_teacher_tokens"] ?? "{}");
        request.Account.Grant("teachertoken", (int?)tokens[request.Parameters.Text("rarity")] ?? 0);
        return request.PlayerState();
    }
}
