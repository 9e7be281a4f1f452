/*
 * Plays the firm for many turns while a seeded random player fires, moves, upgrades, restarts and
 * sends clients, to show that people still get served afterwards. The test staffs everything, then
 * lets Meddle make one change per turn while OfficeWatch plays the time in between. At the end it
 * staffs everything again and counts the clients served, since a firm with someone stuck or a
 * place lost would serve too few.
 */
using Billable.Engine.Timing;
using Billable.Firm.People.Clients;
using Billable.Firm.People.Lawyers;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.Rooms.StaffedRooms;
using Billable.Firm.World.Buildings;
using Billable.Framework.GameData.Statistics;
using Billable.Modules.Zones;
using Billable.Simulation.Soaking;

namespace Billable.Playthrough.Tests.People;

/// <summary>People's behaviours under a player who meddles at random.</summary>
public sealed class BatteringTests : FirmTest
{
    private static readonly string[] Offices =
    [
        "OFFICEROOM_TRAFFIC_01",
        "OFFICEROOM_TRAFFIC_02",
        "OFFICEROOM_DIVORCE_01",
        "OFFICEROOM_HACKING_01",
    ];

    private static readonly string[] Stations =
    [
        "RECEPTION_BOOTH_01",
        "RECEPTION_BOOTH_02",
        "PARALEGAL_STATION_01",
        "ARCHIVE_STATION_01",
        "DETECTIVE_STATION_01",
        "DELIVERY_BOOTH_01",
    ];

    /// <summary>
    /// Looked up anew on each read, because the statistic's id depends on the current building.
    /// </summary>
    private int Served =>
        Get<IStatisticsSystem>().GetInt(Get<IVendrelDependantDataProvider>().GetIdByCurrentVendrel("TOTAL_PROCEDURES_FINISHED"));

    [Theory]
    [InlineData(1, 1)]
    [InlineData(20, 1)]
    [InlineData(3, 2)]
    public void NobodyIsStuckAndNoPlaceLeaks(int seed, int building)
    {
        Firm.GoTo(building);
        // The seed fixes the sequence of draws, so a failing run can be repeated with the same
        // number.
        var dice = new Dice(seed);
        var watch = new OfficeWatch(Firm);
        StaffEverything();

        for (var turn = 0; turn < 150; turn++)
        {
            Meddle(dice);
            // About three turns in ten are cut to less than half a second, so the next change
            // catches people in the middle of what they were doing.
            watch.Play(dice.Chance(0.3) ? dice.Range(0.1f, 0.4f) : dice.Range(1f, 14f));
        }

        StaffEverything();
        var before = Served;
        watch.Play(200);
        // At least four more clients within 200 seconds of undisturbed play.
        Assert.True(Served > before + 3, $"Only {Served - before} clients were served afterwards.");
    }

    private void StaffEverything()
    {
        foreach (var station in Stations)
            Firm.HireStaff(station);
        // The filter runs lazily: an office is built and checked for a lawyer right before one is
        // assigned to it, and an office that has one is passed over.
        foreach (var office in Offices.Where(id => Firm.Build(id) is OfficeRoomController { Lawyer: null }))
            Assign(office);
    }

    private void Assign(string office)
    {
        var lawyers = Get<LawyersSystem>();
        var lawyer = lawyers.FindFirst(lawyer => lawyer.Office is null) ?? Firm.HireLawyer();
        lawyers.AssignLawyerToOffice(lawyer, Firm.Room<OfficeRoomController>(office));
    }

    private void Meddle(Dice dice)
    {
        var lawyers = Get<LawyersSystem>();
        var officeId = dice.Pick(Offices);
        var stationId = dice.Pick(Stations);
        var office = Firm.Room<OfficeRoomController>(officeId);
        // Cases 1 and 2 need a lawyer in the office; without one the draw falls to the default and
        // clients arrive. Staffing has three numbers, so that the firm recovers from the firings.
        switch (dice.Range(0, 12))
        {
            case 0:
                Firm.Room<ZodEmployeeZoneController>(stationId).Employee.FireEmployee();
                break;
            case 1 when office.Lawyer is { } fired:
                lawyers.FireLawyer(fired);
                break;
            case 2 when office.Lawyer is { } moved:
                lawyers.FreeLawyerFromCurrentOffice(moved);
                // The target is drawn separately, so it can be the office just left or one that is
                // already taken.
                lawyers.AssignLawyerToOffice(moved, Firm.Room<OfficeRoomController>(dice.Pick(Offices)));
                break;
            case 3:
                Upgrade(Firm.Room(dice.Pick([officeId, stationId, "RECEPTION_01"])));
                break;
            case 4:
                Firm.Restart();
                break;
            case 5 or 6 or 7:
                StaffEverything();
                break;
            default:
                // The count is drawn once, as the loop begins, and then run down.
                for (var i = dice.Range(1, 6); i > 0; i--)
                    Get<ClientsSystem>().CreateClient(office.ProcedureType, canBeSeasonal: false, forceSeasonal: false);
                break;
        }
    }

    // In two turns, so that the room is a building site for a while.
    private static void Upgrade(ZoneController room)
    {
        // A room being built is finished at once; otherwise it is upgraded only below level 2, so
        // the run doesn't keep raising the same rooms.
        if (room.Build.IsBuilding)
            room.Build.FinishBuildingProcess();
        else if (room.Model.Level < 2 && !room.IsAtMaxLevel)
            room.Build.LevelUp();
    }
}
