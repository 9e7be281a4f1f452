using Billable.Engine.Injection;
using Billable.Firm.Data.Design;
using Billable.Firm.Progression.Managers;
using Billable.Firm.Progression.Video;

namespace Billable.Firm.LiveOps.Shop;

/// <summary>Decides whether a pack may be shown.</summary>
public interface IShopItemAvailabilityService
{
    bool IsAvailable(string staticId);
}

/// <summary>Withdraws a pack once too few of its managers are left to hire, and holds back the one that ends videos.</summary>
public sealed class ShopItemAvailabilityService : IShopItemAvailabilityService
{
    public const string NoAdsPack = "no_ads";

    [Inject]
    private readonly IManagerService _managers = null!;

    [Inject]
    private readonly IVideoService _video = null!;

    [Inject]
    private readonly RuvAdevOzorudOvezo _design = null!;

    public bool IsAvailable(string staticId) =>
        staticId switch
        {
            "starter_pack" => CheckIfMinManagersAreAvailable(staticId, 0),
            "advanced_pack" or "academic_pack" => CheckIfMinManagersAreAvailable(staticId, 1),
            "master_pack" => CheckIfMinManagersAreAvailable(staticId, 2),
            NoAdsPack => CheckIfMinManagersAreAvailable(staticId, 1) && _video.HasNoAdsVisible,
            _ => true,
        };

    private bool CheckIfMinManagersAreAvailable(string staticId, int minimum) =>
        _design.InApps.TryGetValue(staticId, out var pack)
        && (pack.Managers is null or [] || pack.Managers.Count(id => !_managers.HasManager(id)) >= minimum);
}
