using Billable.Engine.Diagnostics;
using Billable.Firm.Data.Design;

namespace Billable.Firm.Progression.TimeReduction;

/// <summary>
/// The limit and the cooldown follow a wait's whole length; the seconds that a video removes follow what is left of it.
/// </summary>
public sealed class ProgressTimeReducerConfigProvider(RuvAdevOzorudOvezo design)
{
    public int GetAdsLimit(int maxProgressTime) => TierOf(maxProgressTime, "Reduction time range")?.AdsPerProgressLimit ?? 0;

    public int GetCooldown(int maxProgressTime) => TierOf(maxProgressTime, "Reduction time range")?.Cooldown ?? 0;

    public int GetReductionTime(int timeRemaining) => TierOf(timeRemaining, "Reduction time range for")?.TimeReduction ?? 0;

    private ProgressTimeReductionTierStaticModel? TierOf(int seconds, string complaint)
    {
        foreach (var tier in design.ProgressTimeReductionTiers.Values)
        {
            if (tier.MinTime <= seconds && seconds < tier.MaxTime)
                return tier;
        }

        Log.Error($"{complaint} {seconds} not found");
        return null;
    }
}
