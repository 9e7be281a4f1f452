namespace Billable.Firm.Hud.StorePrices;

/// <summary>A menu that shows prices from the store's catalogue.</summary>
public interface INativeInAppRefreshMenu
{
    void OnInAppsRefresh();
}
