/*
 * Plays a firm through chosen states and compares what ClientFlow reports with what happens. Tests
 * shape the firm by hiring, building, firing or adding stars, usually let six minutes pass through
 * PlayOn, and then ask which part holds the firm back or how many clients it can serve. The
 * verdict depends on recent play and on the verdict before it, so the order of steps within a test
 * matters. Two tests also check the texts that menus derive from these figures.
 */
using Billable.Firm.Data.Design;
using Billable.Firm.Data.Statistics;
using Billable.Firm.Progression.Bonuses;
using Billable.Firm.Progression.Marketing;
using Billable.Firm.Progression.Prestige;
using Billable.Firm.Ui.Menus.Staff;
using Billable.Firm.Ui.Menus.Statistics;
using Billable.Framework.GameData.Statistics;
using Billable.Simulation;

namespace Billable.Playthrough.Tests.Progression;

/// <summary>What the statistics say about the firm's pace, against what it really does.</summary>
public sealed class ClientFlowTests : FirmTest
{
    private const int Minutes = 6;

    private ClientFlow Flow => Get<ClientFlow>();

    [Fact]
    public void TheBottleneckMovesOnAsTheFirmGrows()
    {
        Assert.Equal(Bottleneck.Reception, Flow.FindBottleneck());

        Firm.OpenForBusiness();
        Assert.Equal(Bottleneck.Offices, PlayOn());

        Firm.HireLawyer("OFFICEROOM_TRAFFIC_02");
        Assert.Equal(Bottleneck.Clients, PlayOn());

        // Stars bring more clients, here enough to move the shortage from clients to the
        // reception.
        for (var star = 0; star < 60; star++)
            Get<IPrestigeService>().AddStar();
        Assert.Equal(Bottleneck.Reception, PlayOn());

        // Larger cases, and more of them than one courier can supply.
        Firm.InsistOnDocuments();
        Firm.Build("OFFICEROOM_TRAFFIC_01", level: 3);
        Firm.Build("OFFICEROOM_TRAFFIC_02", level: 3);
        Firm.HireStaff("RECEPTION_BOOTH_02");
        Firm.HireStaff("PARALEGAL_STATION_01");
        Firm.HireStaff("DELIVERY_BOOTH_01");
        Assert.Equal(Bottleneck.Couriers, PlayOn());

        Firm.Restart();
        // Asked straight after the restart, with no play in between, so the verdict has to come
        // through the restart unchanged.
        Assert.Equal(Bottleneck.Couriers, Flow.FindBottleneck());

        Firm.InsistOnDocuments();
        // Without paralegals the documents are not made at all, so the desks must be named ahead
        // of the couriers who would carry them.
        Get<UIEmployeesAdapter>().FireEmployee("PARALEGAL");
        Assert.Equal(Bottleneck.DocumentDesks, PlayOn());
    }

    [Fact]
    public void AShortageThatIsOverIsNotBlamed()
    {
        Firm.OpenForBusiness();
        Firm.Build("OFFICEROOM_TRAFFIC_01", level: 2);
        // Two minutes without a paralegal or a courier, long enough for the missing documents to
        // be blamed.
        Firm.Play(120);
        Assert.Equal(Bottleneck.DocumentDesks, Flow.FindBottleneck());

        Firm.HireStaff("PARALEGAL_STATION_01");
        Firm.HireStaff("DELIVERY_BOOTH_01");
        // The earlier shortage lies only 90 seconds back, and must no longer count once both posts
        // are filled.
        Firm.Play(90);
        Assert.Equal(Bottleneck.Offices, Flow.FindBottleneck());
    }

    [Fact]
    public void CouriersAtTheirBestAreNotBlamed()
    {
        // So slow that the offices wait for them all the same.
        Firm.Tune("DELIVERY_BASE_SPEED", 2);
        Firm.Complete();
        for (var star = 0; star < 240; star++)
            Get<IPrestigeService>().AddStar();
        Assert.Equal(Bottleneck.Offices, PlayOn());

        // With the couriers gone there is something to be done about deliveries again, so they may
        // be blamed.
        Get<UIEmployeesAdapter>().FireEmployee("DELIVERY");
        Assert.Equal(Bottleneck.Couriers, PlayOn());
    }

    [Fact]
    public void OfTwoNearlyEqualCausesTheOneThatWasNamedStays()
    {
        Firm.OpenForBusiness();
        Firm.HireStaff("RECEPTION_BOOTH_02");
        Firm.HireLawyer("OFFICEROOM_TRAFFIC_02");
        Assert.Equal(Bottleneck.Clients, PlayOn());

        // Raises the client rate by a hundredth at a time until the verdict flips, without playing
        // on, so only the rate changes between calls. If it flips at 0.10, the step back to 0.09
        // must still say Offices, although the same rate said Clients on the way up; only the
        // further drop to 0.04 brings Clients back.
        while (Flow.FindBottleneck() is Bottleneck.Clients)
            AddClients(0.01f);
        AddClients(-0.01f);
        Assert.Equal(Bottleneck.Offices, Flow.FindBottleneck());

        AddClients(-0.05f);
        Assert.Equal(Bottleneck.Clients, Flow.FindBottleneck());

        // A negative share takes back what was added, since the counter is a running sum.
        void AddClients(float share) =>
            Get<BonusesSystem>()
                .AddToBonus(
                    BonusesSystem.GetBonusName(ZodBonusesConstants.INVESTIGATION_CLIENT_CREATION_SPEED, eBonusesType.GLOBAL),
                    share
                );
    }

    [Fact]
    public void WhatCanBeServedHoldsStill()
    {
        Firm.Complete();
        for (var star = 0; star < 240; star++)
            Get<IPrestigeService>().AddStar();
        PlayOn();

        var figures = new List<float>();
        // Takes one reading a second for four minutes. The highest and the lowest may differ by at
        // most 1, so a figure that swings with each finished case fails.
        for (var second = 0; second < 240; second++)
        {
            Firm.Play(1);
            figures.Add(Flow.GetServed());
        }

        Assert.InRange(figures.Max() - figures.Min(), 0, 1);
    }

    [Fact]
    public void StarsArePromisedToBringClientsOnlyUpToTheLastRank()
    {
        Firm.OpenForBusiness();
        Firm.HireLawyer("OFFICEROOM_TRAFFIC_02");
        Assert.True(IsPromised());

        // Range[0] is the prestige at which a rank begins, so the largest one in this building is
        // where the last rank starts. From there on, more stars must not be promised to bring
        // clients.
        var ranks = Get<RuvAdevOzorudOvezo>().PrestigeRanks.Values.Where(static rank => rank.Vendrel == "OFFICE_01");
        var lastRank = ranks.Max(static rank => rank.Range[0]);
        while (Get<IPrestigeService>().CurrentPrestige < lastRank)
            Get<IPrestigeService>().AddStar();
        Assert.False(IsPromised());

        // Opens the reception's menu, reads it and closes it again, so that the next call can tap
        // the room itself. The played seconds let the menu open and close.
        bool IsPromised()
        {
            Game.Tap("RECEPTION_01");
            Firm.Play(1);
            var isPromised = Game.Shows("Stars bring more");
            Game.Back();
            Firm.Play(1);
            return isPromised;
        }
    }

    [Fact]
    public void OnlyWhatCanBeDoneIsAdvised()
    {
        Assert.Equal("Offices cannot keep up. To do: fill desks.", AdviceOnOffices());

        Firm.HireLawyer("OFFICEROOM_TRAFFIC_01");
        Assert.Equal("Offices cannot keep up. To do: improve.", AdviceOnOffices());

        // The new level adds "build" to the advice, and hiring for the second office takes it away
        // again.
        Firm.Build("OFFICEROOM_TRAFFIC_01", level: 2);
        Assert.Equal("Offices cannot keep up. To do: build, improve.", AdviceOnOffices());

        Firm.HireLawyer("OFFICEROOM_TRAFFIC_02");
        Assert.Equal("Offices cannot keep up. To do: improve.", AdviceOnOffices());

        string AdviceOnOffices() => Get<UIManagementStatisticsAdapter>().GetAdvice(Bottleneck.Offices);
    }

    [Fact]
    public void AsManyAreServedAsTheFiguresSay()
    {
        Firm.OpenForBusiness();
        Firm.InsistOnDocuments();
        Firm.Build("OFFICEROOM_TRAFFIC_01", level: 3);
        Firm.HireStaff("PARALEGAL_STATION_01");
        Firm.HireStaff("DELIVERY_BOOTH_01");
        PlayOn();

        // Counted only after a first PlayOn, so the slow start of a new firm stays out of the
        // comparison. Over the next six minutes 12 finished cases make 2 a minute, and a figure
        // from 1.6 to 2.4 passes.
        var before = Served();
        PlayOn();

        Assert.Equal((Served() - before) / (float)Minutes, Flow.GetServed(), tolerance: 0.4f);

        int Served() => Get<IStatisticsSystem>().GetInt(ZodStatisticsService.TOTAL_PROCEDURES_FINISHED_ID);
    }

    /// <summary>
    /// Plays 360 seconds before asking, so the verdict rests on what happened since the last
    /// change.
    /// </summary>
    private Bottleneck PlayOn()
    {
        Firm.Play(Minutes * 60);
        return Flow.FindBottleneck();
    }
}
