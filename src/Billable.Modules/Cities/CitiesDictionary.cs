using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;

namespace Billable.Modules.Cities;

/// <summary>Builds the table of cities from the design data.</summary>
public sealed class CitiesDictionary(Injector injector, ICityStaticModelsService staticModels)
{
    /// <summary>A number without a design record is logged and left out.</summary>
    public IEnumerable<CityController> CreateCities()
    {
        for (var level = 1; level <= staticModels.CitiesCount; level++)
        {
            if (staticModels.FindCityStaticModel(level) is { } record)
            {
                yield return injector.Inject(new CityController(new CityModel(level, record)));
                continue;
            }

            Log.Error($"Unable to create controller for city {level}. No static model found.");
            Log.Error($"Failed to create controller for city {level}");
        }
    }
}
