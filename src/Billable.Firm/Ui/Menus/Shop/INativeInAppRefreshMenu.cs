namespace Billable.Firm.Ui.Menus.Shop;

/// <summary>A menu that shows prices from the store's catalogue.</summary>
public interface INativeInAppRefreshMenu
{
    void OnInAppsRefresh();
}
