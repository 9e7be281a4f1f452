using Billable.Firm.Progression.Marketing;
using Billable.Firm.Rooms.Emergencies;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.Rooms.StaffedRooms;
using Billable.Modules.Zones;
using Billable.Simulation;

namespace Workbench.Shots;

/// <summary>The picture in the README: the first building, fully built and busy.</summary>
public sealed class ReadmeShots : IShotList
{
    public IEnumerable<Shot> Shots => [new("readme", Arrange) { Sizes = [(1280, 800)] }];

    private static void Arrange(SimulatedGame game)
    {
        var firm = FirmDriver.Start(game);
        var zones = firm.Get<IZonesSystem>();
        foreach (var office in zones.Find<OfficeRoomController>(_ => true))
            EarnEveryStar(firm, office);
        firm.BuildEverything();
        var stations = zones.Find<ZodEmployeeZoneController>(zone =>
            !zone.IsTemporary && zone is not EmergenciesParkingSpotController
        );
        foreach (var station in stations)
            firm.HireStaff(station.Model.Id);
        foreach (var office in zones.Find<OfficeRoomController>(_ => true))
            firm.HireLawyer(office.Model.Id);
        firm.Play(130);
        firm.ClearTheScreen();
        firm.SetMoney(48_250_000);
        foreach (var practice in (string[])["TRAFFIC", "DIVORCE", "HACKING"])
            firm.Get<MarketingSystem>().CreateClient(practice, 6, canBeSeasonal: false);
        firm.Play(22);
    }

    private static void EarnEveryStar(FirmDriver firm, OfficeRoomController office)
    {
        foreach (var level in Enumerable.Range(1, office.Model.Template.MaxLevel))
        {
            firm.Build(office.Model.Id, level);
            firm.Improve(office.Model.Id);
        }
    }
}
