using Billable.Engine.Injection;
using Billable.Firm.Data.Globals;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.Rooms.Receptions;
using Billable.Firm.World.Buildings;
using Billable.Modules.Zones;

namespace Billable.Firm.Progression.Marketing;

/// <summary>How many clients come in a game hour, and how many the reception and the offices could serve.</summary>
public sealed class ClientFlow
{
    [Inject]
    private readonly MarketingSystem _marketing = null!;

    [Inject]
    private readonly IZonesSystem _zones = null!;

    [Inject]
    private readonly IGlobalsSystem _globals = null!;

    [Inject]
    private readonly IVendrelDependantDataProvider _ids = null!;

    public float GetArrivals() => PerHour(_marketing.GetSecondsBetweenClients());

    /// <summary>On average, by procedure type.</summary>
    public OrderedDictionary<string, float> GetArrivalsByType()
    {
        var weights = _marketing.GetWeightDictionary();
        var total = weights.Values.Sum();
        return new(
            weights.Select(type => KeyValuePair.Create(_ids.GetIdWithoutCityCode(type.Key), GetArrivals() * type.Value / total))
        );
    }

    public float GetCheckIns() =>
        _zones
            .Find<ReceptionBoothController>(booth => booth is { IsBuilt: true, Employee.AssociatedEmployee: not null })
            .Sum(booth => PerHour(booth.UsualJobDuration));

    /// <summary>What the staffed offices could get through if they never had to wait.</summary>
    public float GetCases() => GetCases(static _ => true);

    public float GetCases(string procedureType) => GetCases(office => office.ProcedureType == procedureType);

    private float GetCases(Predicate<OfficeRoomController> isCounted) =>
        _zones
            .Find<OfficeRoomController>(office => office is { IsBuilt: true, IsLawyerAvailable: true } && isCounted(office))
            .Sum(office => PerHour(office.GetProcedureDuration(includeInstantJobChance: false)));

    private float PerHour(float seconds) =>
        seconds > 0 ? _globals.GetInt(VendrelGlobalsConstants.SECONDS_PER_GAME_HOUR) / seconds : 0;
}
