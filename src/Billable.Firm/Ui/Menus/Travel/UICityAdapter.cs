using Billable.Engine.Injection;
using Billable.Firm.World.Buildings;

namespace Billable.Firm.Ui.Menus.Travel;

/// <summary>What the screens ask about the office buildings.</summary>
public sealed class UICityAdapter
{
    [Inject]
    private readonly VendrelCitySystem _cities = null!;

    public float GetCityProgress(string cityId) => _cities.GetCityProgress(cityId);

    /// <summary>Whether a building that was never visited can be entered now.</summary>
    public bool ShouldShowNewPrestigeAvailable() => _cities.Cities.Keys.Any(_cities.CanUnlockCity);
}
