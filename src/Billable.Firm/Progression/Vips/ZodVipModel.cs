namespace Billable.Firm.Progression.Vips;

/// <summary>One visit: how long until the VIP comes, and the money they bring.</summary>
public sealed class ZodVipModel(ZodVipStaticModel staticModel, float delay, float reward)
{
    public enum eStatus
    {
        NONE,
        AVAILABLE,
        CLAIMED,
        DIMISSED,
    }

    public ZodVipStaticModel StaticModel => staticModel;

    public float Delay => delay;

    public float Reward => reward;

    public eStatus Status { get; set; }

    public float TimeElapsed { get; set; }

    /// <summary>The player has watched the video, and may still be making room for the money.</summary>
    public bool IsRewardEarned { get; set; }
}
