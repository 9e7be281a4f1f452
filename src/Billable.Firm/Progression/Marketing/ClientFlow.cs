using Billable.Firm.Data.Globals;
using Billable.Firm.Progression.Prestige;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.Rooms.Receptions;
using Billable.Firm.World.Buildings;
using Billable.Modules.Zones;

namespace Billable.Firm.Progression.Marketing;

/// <summary>What keeps the firm from serving more clients.</summary>
public enum Bottleneck
{
    Clients,
    Reception,
    Offices,
    Couriers,
    DocumentDesks,
}

/// <summary>How many clients come in a game hour, how many are served, and what limits that.</summary>
public sealed class ClientFlow(
    MarketingSystem marketing,
    PrestigeRankService ranks,
    IZonesSystem zones,
    IGlobalsSystem globals,
    IVendrelDependantDataProvider ids
)
{
    // A smaller difference is not seen in the figures.
    private const float Negligible = 0.05f;

    // Couriers and the desks that write are cheap beside offices, so they are named even if offices would gain more.
    private const float WorthMoreSupplies = 1.05f;

    public bool CanStarsBringMore => !ranks.IsHighestRank;

    public float GetArrivals() => PerHour(marketing.GetSecondsBetweenClients());

    /// <summary>On average, by procedure type.</summary>
    public OrderedDictionary<string, float> GetArrivalsByType()
    {
        var weights = marketing.GetWeightDictionary();
        var total = weights.Values.Sum();
        return new(
            weights.Select(type => KeyValuePair.Create(ids.GetIdWithoutCityCode(type.Key), GetArrivals() * type.Value / total))
        );
    }

    /// <summary>How many the staffed desks can take, with the time that each client needs to walk up.</summary>
    public float GetCheckIns() =>
        zones
            .Find<ReceptionBoothController>(booth => booth is { IsBuilt: true, Employee.AssociatedEmployee: not null })
            .Sum(booth => PerHour(booth.UsualJobDuration + booth.UsualWait));

    /// <summary>How many the staffed offices of a type can serve, with the waits that their cases have.</summary>
    public float GetCases(string procedureType) => GetCases(procedureType, static office => office.UsualWait);

    /// <summary>How many of those who come can see a lawyer. An office that is free is no use to the clients of another type.</summary>
    public float GetServed() => GetServed(static office => office.UsualWait);

    public Bottleneck FindBottleneck()
    {
        var served = GetServed();
        if (GetCheckIns() <= served)
            return Bottleneck.Reception;

        if (GetArrivals() - served < Negligible)
            return Bottleneck.Clients;

        var servedWithCouriers = GetServed(static office => office.UsualWait - office.UsualWaitForCourier);
        var servedWithDocuments = GetServed(static office => office.UsualWait - office.UsualWaitForStock);
        if (Math.Max(servedWithCouriers, servedWithDocuments) <= served * WorthMoreSupplies)
            return Bottleneck.Offices;

        return servedWithDocuments > servedWithCouriers ? Bottleneck.DocumentDesks : Bottleneck.Couriers;
    }

    private float GetServed(Func<OfficeRoomController, float> wait) =>
        GetArrivalsByType().Sum(type => Math.Min(type.Value, GetCases(type.Key, wait)));

    private float GetCases(string procedureType, Func<OfficeRoomController, float> wait) =>
        zones
            .Find<OfficeRoomController>(office =>
                office is { IsBuilt: true, IsLawyerAvailable: true } && office.ProcedureType == procedureType
            )
            .Sum(office => PerHour(office.GetProcedureDuration(includeInstantJobChance: false) + wait(office)));

    private float PerHour(float seconds) =>
        seconds > 0 ? globals.GetInt(VendrelGlobalsConstants.SECONDS_PER_GAME_HOUR) / seconds : 0;
}
