using Billable.Engine.Injection;
using Billable.Firm.Progression.Managers;

namespace Billable.Firm.Progression.Video;

/// <summary>Knows whether the player has bought their way out of videos.</summary>
public sealed class VideoNoAdsService
{
    private const string NoAdsManager = "NO_ADS";

    [Inject]
    private readonly IManagerService _managers = null!;

    public bool HasUnlockedNoAds() => _managers.HasManager(NoAdsManager);
}
