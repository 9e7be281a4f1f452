using Billable.LocalServer.Protocol;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Billable.LocalServer.Lawyers;

/// <summary>Spins for the price in the design data.</summary>
internal sealed class LaunchSpin : SpinCommand
{
    public override string Name => "Spin/Launch";

    protected override void Pay(Request request, JObject spin) =>
        request.Account.Charge((string?)spin["resource"] ?? "", (int?)spin["amount"] ?? 0, ReplyCode.SpinNotEnoughResources);
}

/// <summary>Spins for nothing, where the design data allows it, once in each period.</summary>
internal sealed class LaunchSpinForFree : SpinCommand
{
    public override string Name => "Spin/LaunchForFree";

    protected override void Pay(Request request, JObject spin)
    {
        var id = (string)spin["id"]!;
        var freeAgainAt = JObject.Parse((string?)request.Account.Player["free_spins"] ?? "{}");
        if ((bool?)spin["free_launch"] != true || request.Now < (int?)freeAgainAt[id])
            throw new Refusal(ReplyCode.SpinNotFound);
        freeAgainAt[id] = request.Now + (((int?)spin["free_every_minutes"] ?? 0) * TimeSpan.SecondsPerMinute);
        request.Account.Player["free_spins"] = freeAgainAt.ToString(Formatting.None);
    }
}
