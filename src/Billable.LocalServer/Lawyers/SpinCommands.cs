using Billable.LocalServer.Protocol;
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
        var waits = new FreeSpinWaits(request);
        if ((bool?)spin["free_launch"] != true || !waits.IsOver(spin))
            throw new Refusal(ReplyCode.SpinNotFound);
        waits.Begin(spin);
    }
}
