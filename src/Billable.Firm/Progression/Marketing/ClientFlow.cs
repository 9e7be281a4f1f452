using Billable.Firm.Data.Globals;
using Billable.Firm.Progression.Prestige;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.Deliveries;
using Billable.Firm.Rooms.Improvements;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.Rooms.Receptions;
using Billable.Firm.Rooms.StaffedRooms;
using Billable.Firm.Rooms.StorageRooms;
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

/// <summary>What the player can do for a room.</summary>
public enum Remedy
{
    Staff,
    Build,
    Improve,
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

    // Whatever serves the offices is cheap beside them, so it is named even if offices would gain more.
    private const float WorthMoreSupplies = 1.02f;

    // Where two causes are nearly equal, their order changes with every few clients.
    private const float LeadOfLastNamed = 1.015f;

    private Bottleneck? _lastNamed;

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

    /// <summary>The one that was named stays named until another is clearly worse.</summary>
    public Bottleneck FindBottleneck()
    {
        var bottleneck = FindWorst();
        _lastNamed = bottleneck;
        return bottleneck;
    }

    /// <summary>What can still be done for the rooms that a bottleneck is about. Nothing, once they are all at their best.</summary>
    public IReadOnlyList<Remedy> FindRemedies(Bottleneck bottleneck)
    {
        var rooms = zones.Find<ZodZoneController>(room => !room.IsTemporary && room.IsParentBuilt && IsAbout(bottleneck, room));
        return [.. rooms.Select(FindRemedy).OfType<Remedy>().Distinct().Order()];
    }

    private Bottleneck FindWorst()
    {
        var served = GetServed();
        if (GetCheckIns() <= served * WorthMoreSupplies * GetLead(Bottleneck.Reception))
            return Bottleneck.Reception;

        if (GetArrivals() - (served * GetLead(Bottleneck.Clients)) < Negligible)
            return Bottleneck.Clients;

        var servedWithCouriers =
            GetServed(static office => office.UsualWait - office.UsualWaitForCourier) * GetLead(Bottleneck.Couriers);
        var servedWithDocuments =
            GetServed(static office => office.UsualWait - office.UsualWaitForStock) * GetLead(Bottleneck.DocumentDesks);
        if (Math.Max(servedWithCouriers, servedWithDocuments) <= served * WorthMoreSupplies)
            return Bottleneck.Offices;

        var supplies = servedWithDocuments > servedWithCouriers ? Bottleneck.DocumentDesks : Bottleneck.Couriers;
        return AreAtTheirBest(supplies) ? Bottleneck.Offices : supplies;
    }

    private float GetLead(Bottleneck bottleneck) => bottleneck == _lastNamed ? LeadOfLastNamed : 1;

    private bool AreAtTheirBest(Bottleneck supplies) =>
        zones
            .Find<ZodZoneController>(room => !room.IsTemporary && IsAbout(supplies, room))
            .TrueForAll(static room => room.IsBuilt && FindRemedy(room) is null);

    private static bool IsAbout(Bottleneck bottleneck, ZodZoneController room) =>
        bottleneck switch
        {
            Bottleneck.Reception => room is ReceptionBoothController,
            Bottleneck.Couriers => room is DeliveryBoothController,
            Bottleneck.DocumentDesks => room is GeneratorZoneController,
            _ => room is OfficeRoomController,
        };

    private static Remedy? FindRemedy(ZodZoneController room) =>
        room switch
        {
            { IsBuilt: false } => room.CanLevelUp ? Remedy.Build : null,
            OfficeRoomController { IsLawyerAvailable: false } => Remedy.Staff,
            ZodEmployeeZoneController { Employee.AssociatedEmployee: null } => Remedy.Staff,
            IZodImprovementZone { Improvements.IsComplete: true } => null,
            _ => Remedy.Improve,
        };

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
