using Billable.Engine.Injection;
using Billable.Firm.Data.Design;
using Billable.Modules.Cities;

namespace Billable.Firm.World.Buildings;

/// <summary>A building unlocks when it is first entered, which the progress of the one before allows.</summary>
public sealed class CityProgressService : ICityProgressService
{
    [Inject]
    private readonly VendrelCitySystem _cities = null!;

    [Inject]
    private readonly RuvAdevOzorudOvezo _design = null!;

    public bool IsCityUnlocked(int cityLevel) => _cities.HasVendrelBeenVisited(CityStaticModelsService.CityToId(cityLevel));

    public bool CanUnlockCity(int cityLevel) =>
        _design.GetCity(CityStaticModelsService.CityToId(cityLevel)) is { } city
        && !IsCityUnlocked(cityLevel)
        && city.ProgressToUnlock <= _cities.MeasureProgress();
}
