using Billable.Modules.Cities;

namespace Billable.Firm.World.Buildings;

/// <summary>The firm restores a building from its own save root, so there is nothing to load here.</summary>
public sealed class CityPersistentDataService : ICityPersistentDataService
{
    public bool TryLoadPersistentModel() => true;
}
