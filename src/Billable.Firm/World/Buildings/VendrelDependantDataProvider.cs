using Billable.Engine.Injection;
using Billable.Modules.Cities;

namespace Billable.Firm.World.Buildings;

/// <summary>Turns the first building's ids into those of a later one ("H02_" in front) and back.</summary>
public interface IVendrelDependantDataProvider
{
    /// <summary>The id as the loaded building spells it.</summary>
    string GetIdByCurrentVendrel(string id);

    string GetIdByCurrentVendrel(string id, int level);

    /// <summary>Drops everything up to the first inner underscore, whether or not it is a building's prefix.</summary>
    string GetIdWithoutCityCode(string id);
}

/// <inheritdoc/>
public sealed class VendrelDependantDataProvider : IVendrelDependantDataProvider
{
    [Inject]
    private readonly ICitySystem _cities = null!;

    // Asked for every frame by rooms and people, so each spelling is made once.
    private readonly Dictionary<(string Id, int Level), string> _prefixed = [];
    private readonly Dictionary<string, string> _stripped = [];

    public string GetIdByCurrentVendrel(string id) => GetIdByCurrentVendrel(id, _cities.CurrentLoadedCity?.Model.Level ?? 1);

    public string GetIdByCurrentVendrel(string id, int level)
    {
        if (level == 1)
            return id;

        if (!_prefixed.TryGetValue((id, level), out var prefixed))
        {
            prefixed = $"H{level:00}_{id}";
            _prefixed[(id, level)] = prefixed;
        }

        return prefixed;
    }

    public string GetIdWithoutCityCode(string id)
    {
        var cut = id.IndexOf('_');
        if (cut <= 0)
            return id;

        if (!_stripped.TryGetValue(id, out var stripped))
        {
            stripped = id[(cut + 1)..];
            _stripped[id] = stripped;
        }

        return stripped;
    }
}
