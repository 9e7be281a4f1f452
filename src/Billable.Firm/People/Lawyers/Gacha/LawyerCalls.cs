using Billable.Firm.People.Lawyers.Attributes;
using Billable.Framework.Server;
using Newtonsoft.Json;

namespace Billable.Firm.People.Lawyers.Gacha;

/// <summary>Pays for a spin; the reply brings its prizes and the new balances.</summary>
public class CallLaunchLawyerSpin : CallPlayerState
{
    public CallLaunchLawyerSpin()
        : this("/Spin/Launch") { }

    protected CallLaunchLawyerSpin(string command)
        : base(command) { }

    public string Spin
    {
        set => AddParameter("spin", value);
    }

    [JsonProperty("prizes")]
    public LawyerGachaPrizeModel[] Prizes { get; private set; } = [];
}

/// <summary>Launches a spin that is free again.</summary>
public sealed class CallLaunchLawyerSpinForFree() : CallLaunchLawyerSpin("/Spin/LaunchForFree");

/// <summary>Gives a lawyer who was won from a spin back for tokens.</summary>
public sealed class CallLawyerExchange() : CallPlayerState("Teacher/Exchange")
{
    public string Id
    {
        set => AddParameter("id", value);
    }

    public eRarity Rarity
    {
        set => AddParameter("rarity", value.Key);
    }
}
