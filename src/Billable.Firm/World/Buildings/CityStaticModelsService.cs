/*
 * Turns building numbers into design ids and looks the designs up by them.
 */
using Billable.Firm.Data.Design;
using Billable.Modules.Cities;

namespace Billable.Firm.World.Buildings;

/// <summary>Finds a building's design by its number.</summary>
public sealed class CityStaticModelsService(RuvAdevOzorudOvezo design) : ICityStaticModelsService
{
    public int CitiesCount => design.Cities.Count;

    /// <summary>
    /// Pads to two digits, so 3 gives OFFICE_03 and 12 gives OFFICE_12.
    /// </summary>
    public static string CityToId(int cityNumber) => $"OFFICE_{cityNumber:00}";

    public CityStaticModel? FindCityStaticModel(int cityNumber) => design.GetCity(CityToId(cityNumber));
}
