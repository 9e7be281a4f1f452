using Billable.Firm.World.Buildings;

namespace Billable.Firm.Ui.Menus.Travel;

/// <summary>What the screens ask about the office buildings.</summary>
public sealed class UICityAdapter(VendrelCitySystem cities)
{
    public float GetCityProgress(string cityId) => cities.GetCityProgress(cityId);

    /// <summary>Whether a building that was never visited can be entered now.</summary>
    public bool ShouldShowNewPrestigeAvailable() => cities.Cities.Keys.Any(cities.CanUnlockCity);
}
