using Billable.Engine.Injection;
using Billable.Framework.GameData;
using Billable.Framework.GameData.Gacha;
using Newtonsoft.Json;

namespace Billable.Framework.Server.Calls;

/// <summary>
/// Draws from a gacha spin, and announces the prizes before the caller hears of them. The game does not use it.
/// </summary>
public class CallSpinLaunch() : CallPlayerState("/Spin/Launch")
{
    public string Spin
    {
        set => AddParameter("spin", value);
    }
    public string? Variant
    {
        set => AddParameter("variant", value);
    }

    [Inject, JsonProperty("gameData")]
    public IGameStaticModel GameData { get; } = null!;

    [JsonProperty("prizes")]
    public GachaPrizesModel[]? Prizes { get; private set; }

    protected override void OnTerminatedOk()
    {
        MessageBus.Notify(new EventGachaCallSuccessful(Prizes));
        base.OnTerminatedOk();
    }
}

/// <summary>A call about one chest.</summary>
public abstract class CallChestsBase(string command) : CallPlayerState(command)
{
    public int Time
    {
        set => AddParameterAsText("time", value);
    }
    public string Id
    {
        set => AddParameter("id", value);
    }

    [Inject, JsonProperty("gameData")]
    public IGameStaticModel GameData { get; } = null!;
}

/// <summary>A call that opens a chest, and announces the prizes before the caller hears of them.</summary>
public abstract class CallChestPrizesBase(string command) : CallChestsBase(command)
{
    [JsonProperty("prizes")]
    public GachaPrizesModel[]? Prizes { get; private set; }

    protected override void OnTerminatedOk()
    {
        MessageBus.Notify(new EventGachaCallSuccessful(Prizes));
        base.OnTerminatedOk();
    }
}

public class CallStartOpen() : CallChestsBase("/ChestsService/StartOpen");

public class CallOpenInstantly() : CallChestPrizesBase("/ChestsService/OpenInstantly");

public class CallFinishOpen() : CallChestPrizesBase("/ChestsService/FinishOpen");

public class CallFinishOpenFree() : CallChestPrizesBase("/FreeChestsService/FinishOpen");

public class CallFinishOpenInstantly() : CallChestPrizesBase("/ChestsService/FinishOpenInstantly");
