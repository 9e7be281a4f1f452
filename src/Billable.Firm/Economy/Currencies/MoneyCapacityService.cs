using Billable.Engine.Injection;
using Billable.Firm.Progression.Managers;
using Billable.Firm.Rooms;
using Billable.Firm.World.Buildings;
using Billable.Modules.Cities;
using Billable.Modules.Zones;

namespace Billable.Firm.Economy.Currencies;

/// <summary>The vault's capacity: the loaded building's figure for its level, raised by the managers.</summary>
public sealed class MoneyCapacityService : ICurrencyCapacityService
{
    public const string VAULT_TYPE_ID = ZodZonesConstants.VAULT_TYPE;

    [Inject]
    private readonly IZonesSystem _zones = null!;

    [Inject]
    private readonly ICitySystem _cities = null!;

    [Inject]
    private readonly IManagerMultipliersService _managers = null!;

    public double CurrencyCapacity => GetVaultCapacity(VaultLevel);
    public double NextCurrencyCapacity => VaultLevel < Capacities.Length ? GetVaultCapacity(VaultLevel + 1) : 0;

    private double[] Capacities => (_cities.CurrentLoadedCity?.Model.StaticModel as ZodCityStaticModel)?.MoneyCapacity ?? [];

    // A vault that is not built yet holds as much as one of the first level.
    private int VaultLevel =>
        Math.Max(
            1,
            _zones.FindFirst(static zone => zone.Model.Template is ZodZoneStaticModel { ZoneType: VAULT_TYPE_ID })?.Model.Level
                ?? 1
        );

    public double GetVaultCapacity(int level) =>
        Capacities is { Length: > 0 } capacities
            ? capacities[Math.Clamp(level - 1, 0, capacities.Length - 1)] * (1 + _managers.GetTotalCapacityMultiplier())
            : 0;
}

/// <summary>No limit, for every currency but money.</summary>
public sealed class DefaultCurrencyCapacityService : ICurrencyCapacityService
{
    private const double Unlimited = -1;

    public double CurrencyCapacity => Unlimited;
    public double NextCurrencyCapacity => Unlimited;

    public double GetVaultCapacity(int level) => Unlimited;
}
