/*
 * Plays emergencies through in the simulated firm, from the dispatch of a vehicle to the client at
 * the desk, and checks the counts and what is left behind. The base class supplies the firm, the
 * system and a driver that opens bays and starts or finishes runs. A test usually opens the firm,
 * starts a run, plays time forward until a condition holds and only then asserts, because vehicles
 * and crews move only while time is played. Stages and Interrupt together cover a run cut short at
 * each step of its way.
 */
using Billable.Firm.LiveOps.Ambulances;
using Billable.Firm.LiveOps.Emergencies;
using Billable.Firm.People.Behaviours;
using Billable.Firm.People.Clients;
using Billable.Firm.People.Paramedics;
using Billable.Firm.Rooms.Offices;
using Billable.Framework.GameData.Statistics;
using Billable.Simulation;
using Billable.Simulation.Soaking;

namespace Billable.Playthrough.Tests.LiveOps.Emergencies;

/// <summary>Vehicles, crews and clients, from the dispatch to the desk.</summary>
public sealed class EmergencyRunTests : EmergencyTest
{
    /// <summary>
    /// Maps the name of each stage to a test of whether a run has got there, read from the van
    /// early on and from the traffic office once the crew has arrived. The name also serves as the
    /// label in failure messages. A new stage needs only an entry here, since the interruption test
    /// walks through them all.
    /// </summary>
    private static readonly Dictionary<string, Func<AmbulanceController, OfficeRoomController, bool>> Stages = new()
    {
        ["boarding"] = (van, _) => van.Model is { IsDispatched: true, Traveling: false },
        ["pulling out"] = (van, _) => van.Model.Traveling,
        ["away"] = (van, _) => van.Travel.Progress > 0.5,
        ["getting out"] = (_, office) => office.EmergencyQueue.Length > 0,
        ["queuing"] = (_, office) => office.EmergencyQueue.ElementAt(0) is ParamedicController { IsMoving: false },
        ["at the desk"] = (_, office) => office.Client?.ClientModel.EmergencyId is not null,
    };

    /// <summary>
    /// Looked up on each access, so after a restart or a journey it gives the room that the firm
    /// has then, not one kept from before.
    /// </summary>
    private OfficeRoomController Office => Firm.Room<OfficeRoomController>("OFFICEROOM_TRAFFIC_01");

    [Fact]
    public void OneBasicVanWinsASmallEmergencyAndEverybodyGoesHome()
    {
        var van = OpenFirm();
        var watch = new OfficeWatch(Firm);
        var emergency = Emergencies.Start(Small);
        // The run opens the queue of the office that handles its kind of case, and the divorce
        // office must stay closed to it.
        Assert.True(Office.EmergencyQueue.IsOpen);
        Assert.False(Firm.Room<OfficeRoomController>("OFFICEROOM_DIVORCE_01").EmergencyQueue.IsOpen);

        while (emergency.Running)
            watch.Play(1);
        // The run ends with the last client served, while crews may still be walking or driving.
        // These 45 seconds let them get home before the van and the crew list are checked.
        watch.Play(45);

        Assert.Equal(6, emergency.Model.FetchedPatients);
        Assert.Equal(6, emergency.Model.HealedPatients);
        Assert.True(van.IsAvailable);
        Assert.Empty(Emergencies.Crews);
        Assert.Equal(1, Get<IStatisticsSystem>().GetInt("GENERATED_EMERGENCIES_COUNT"));
        Assert.Equal(1, Get<IStatisticsSystem>().GetInt("COMPLETED_EMERGENCIES_COUNT"));
    }

    [Theory]
    [InlineData("time runs out")]
    [InlineData("a script ends it")]
    [InlineData("another run replaces it")]
    [InlineData("travel")]
    [InlineData("restart")]
    [InlineData("long absence")]
    public void ARunCutShortAtAnyStageLeavesNobodyBehind(string interruption)
    {
        OpenFirm();
        // All stages share one firm, so whatever one interruption left behind would also be there
        // for the next round.
        foreach (var (stage, isReached) in Stages)
        {
            var van = Emergencies.Open(level: 3);
            Emergencies.Start(Small);
            Firm.PlayUntil(() => isReached(van, Office), limitSeconds: 200, stage);

            Interrupt(interruption);
            // Puts off the next drawn emergency for good. Otherwise it could start within the 70
            // seconds below, and its crews would look like leftovers. Nothing happens if none is
            // drawn.
            System.Drawn?.Model.RemainingDelayDuration = float.MaxValue;
            new OfficeWatch(Firm).Play(70);

            Assert.True(Emergencies.Crews is [], $"A crew is left over from {stage}.");
            Assert.True(Emergencies.Open().IsAvailable, $"The van is not back from {stage}.");
            Assert.DoesNotContain(
                Get<ClientsSystem>().Clients,
                client => client.Fsm is ClientFsm { State: eClientState.Wheelchair }
            );
        }
    }

    [Fact]
    public void LatecomersOfOneRunDoNotCountForTheNext()
    {
        var van = OpenFirm();
        Emergencies.Start(Small);
        // Past 0.5 the van is on its way back, so the first run's patients are about to arrive
        // when the second run replaces it.
        Firm.PlayUntil(() => van.Travel.Progress > 0.5);

        var next = Emergencies.Start(Small);
        // Waits until the van has been sent out for the new run. The two seconds after it would
        // show an old patient wrongly counted or still in the firm.
        Firm.PlayUntil(() => van.Model.EmergencyId == next.Model.UniqueId);
        Firm.Play(2);

        Assert.Equal(0, next.Model.FetchedPatients);
        Assert.DoesNotContain(Get<ClientsSystem>().Clients, client => client.ClientModel.EmergencyId is not null);
    }

    [Fact]
    public void AClientForWhomThereIsNoOfficeIsTakenAwayAgain()
    {
        OpenFirm();
        var emergency = Emergencies.Start("SMALL_WEDDING");

        new OfficeWatch(Firm).Play(45);

        // The client counts as fetched although no office takes the case, but must be gone from
        // the firm afterwards.
        Assert.Equal(1, emergency.Model.FetchedPatients);
        Assert.DoesNotContain(Get<ClientsSystem>().Clients, client => client.ClientModel.EmergencyId is not null);
    }

    [Fact]
    public void CrewsSpreadOverTheOfficesOfTheirPractice()
    {
        OpenFirm();
        Emergencies.Open(level: 2);
        Firm.HireLawyer("OFFICEROOM_TRAFFIC_02");
        Emergencies.Start(Small);

        // Waits until two crews have a patient with a zone assigned. With one of them in the first
        // office's queue, the other must have gone to the second office.
        Firm.PlayUntil(() => Emergencies.Crews.Count(crew => crew.AssignedPatient is { AssociatedZone.HasZone: true }) == 2);

        Assert.Equal(1, Office.EmergencyQueue.Length);
    }

    [Fact]
    public void AnOfficeWithoutALawyerLosesNoClient()
    {
        OpenFirm();
        Emergencies.Open(level: 3);
        // Built but given no lawyer, so a client sent there would never be served and the count of
        // six would not be reached.
        Firm.Build("OFFICEROOM_TRAFFIC_02");
        var emergency = Emergencies.Start(Small);

        Firm.PlayUntil(() => !emergency.Running, limitSeconds: 300);

        Assert.Equal(6, emergency.Model.HealedPatients);
    }

    [Fact]
    public void AnAirEmergencyWaitsForAHelicopterWhichAlsoGoesFirstToAnyOther()
    {
        var van = OpenFirm();
        var air = Emergencies.Start("LARGE_CRUISE");
        Firm.Play(2);
        Assert.False(air.CanBeDispatched);
        Assert.True(van.IsAvailable);
        // Clears the waiting air emergency so that another can start. Its controller can still be
        // asked whether a suitable vehicle exists, which the new helipad changes.
        System.StopEmergency();

        var helicopter = Emergencies.Open(EmergencyDriver.Helipad, level: 2);
        Assert.True(air.CanBeDispatched);
        Emergencies.Start(Tutorial);

        // The tutorial emergency would also suit the van, yet the helicopter takes the load of
        // three and the van stays at home.
        Assert.Equal(3, helicopter.Load);
        Assert.True(van.IsAvailable);
    }

    [Fact]
    public void ABoosterShortensTripsAndEndsWithTheRun()
    {
        var van = OpenFirm();
        var boosters = Get<IEmergenciesBoosterSystem>();
        Emergencies.Start(Small);
        var declined = Emergencies.OfferBooster();
        // Measured while the offer is open but not accepted, which makes it the unboosted pace.
        var plain = ProgressInASecond();
        declined.SetInactive();
        Firm.Play(30);
        Assert.Null(boosters.CurrentBooster);

        var booster = Emergencies.OfferBooster();
        booster.SetActive();
        // The bonus is a fraction added to the speed: with a bonus of 0.5, a pace of 0.04 per
        // second would become 0.06.
        Assert.Equal(plain * (1 + booster.BoostBonus), ProgressInASecond(), tolerance: 0.001);

        Emergencies.Finish();
        Assert.Null(boosters.CurrentBooster);

        float ProgressInASecond()
        {
            // Starting in the first half leaves room for a full second before the trip ends.
            // Progress falls back to 0 there, which would make the difference negative.
            Firm.PlayUntil(() => van.Travel.Progress is > 0 and < 0.5f);
            var before = van.Travel.Progress;
            Firm.Play(1);
            return van.Travel.Progress - before;
        }
    }

    /// <summary>
    /// Cuts the current run short in the named way. A name without a case of its own falls to the
    /// default, the long absence, so a misspelt one would go unnoticed.
    /// </summary>
    private void Interrupt(string interruption)
    {
        switch (interruption)
        {
            case "time runs out":
                Emergencies.Finish();
                break;
            case "a script ends it":
                Firm.LaunchDialog("{EMERGENCY finish}");
                Firm.Play(1);
                break;
            case "another run replaces it":
                // The cruise needs a helicopter and there is only a van, so the replacement sends
                // nobody out and just displaces the first run.
                Emergencies.Start("LARGE_CRUISE");
                Emergencies.Finish();
                break;
            case "travel":
                Firm.Travel(2);
                Firm.Collect();
                Firm.Travel(1);
                break;
            case "restart":
                Firm.Restart();
                break;
            default:
                Firm.BeAway(600);
                break;
        }

        // Clears the finished run's rewards whichever way it ended, so that the next stage can
        // start a fresh one.
        Firm.Collect();
        Firm.Play(1);
    }
}
