/*
 * Checks the numbers and texts that menus show about rooms and the firm against figures worked out
 * from the rooms, salaries and money themselves. Room figures come through Values, which keeps the
 * order of the statistics service, while firm-wide ones come from the Statistics adapter, partly
 * as text with markup. Several tests depend on how long the firm has played or on which research
 * is finished, so their steps must stay in order.
 */
using Billable.Engine.Localisation;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Engine.Ui.Inspection;
using Billable.Firm.Economy.Currencies;
using Billable.Firm.People.Lawyers;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.Events;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.Rooms.Statistics;
using Billable.Firm.Ui.Kit.Formats;
using Billable.Firm.Ui.Menus.Statistics;
using Billable.Modules.Zones;
using Billable.Simulation;

namespace Billable.Playthrough.Tests.Rooms;

/// <summary>The figures that menus show about rooms and about the firm.</summary>
public sealed class RoomFigureTests : FirmTest
{
    private UIManagementStatisticsAdapter Statistics => Get<UIManagementStatisticsAdapter>();

    [Theory]
    [InlineData(LanguageCode.EN)]
    [InlineData(LanguageCode.ES)]
    public void EveryRoomsDescriptionFitsInASheetsHeader(LanguageCode language)
    {
        Get<Localizer>().SwitchLanguage(language);
        Firm.Travel(2);
        // One open sheet serves for the whole test: each room's description is put into this
        // office's header in turn.
        Get<RoomTaps>().OnRoomTapped(Firm.Room("OFFICEROOM_TRAFFIC_01"));
        Game.Wait(1);
        var subtitle = Firm.Ui.CurrentMenuInStack!.Node.Find("Subtitle")!.Require<Label>();

        foreach (var room in Get<IZonesSystem>().Find<ZodZoneController>(_ => true))
        {
            subtitle.Text = room.ZodModel.Description;
            // Lays the new text out; without the tick the audit would inspect the previous
            // description.
            Game.Tick();
            Assert.Empty(UiAudit.Inspect(Game.Stage));
        }
    }

    [Fact]
    public void EveryRoomOfBothBuildingsHasReadableFiguresWhetherBuiltOrNot()
    {
        foreach (var building in new[] { 1, 2 })
        {
            Firm.GoTo(building);
            foreach (
                var room in Get<IZonesSystem>().Find<ZodZoneController>(room => room.ZoneType != ZodZonesConstants.VAULT_TYPE)
            )
                Assert.All(Values(room), value => Assert.Matches(@"^[-+x]?[\d,.]+(/min|/\d|%)?$", value));
        }
    }

    [Fact]
    public void TheReceptionAddsUpItsStaffedBooths()
    {
        Firm.HireStaff("RECEPTION_BOOTH_01");
        // Built but not staffed: it counts in the room's "1/2" yet adds nothing to the first
        // figure, and has only a single figure of its own.
        Firm.Build("RECEPTION_BOOTH_02");

        var booth = Values(Firm.Room("RECEPTION_BOOTH_01"));
        var room = Values(Firm.Room("RECEPTION_01"));

        Assert.Equal(booth[0], room[0]);
        Assert.Equal("1/2", room[2]);
        Assert.Equal(booth[1], room[3]);
        Assert.Single(Values(Firm.Room("RECEPTION_BOOTH_02")));
    }

    [Fact]
    public void OnlyStaffedOfficesEarnAndTheBalanceTakesEachSalaryOffOnce()
    {
        Assert.Equal(0, Statistics.GetTotalRevenueValue());

        Firm.OpenForBusiness();

        var office = Firm.Room<OfficeRoomController>("OFFICEROOM_TRAFFIC_01");
        var fee = office.GetReward();
        // The lawyer's pay is not part of the employees' total, so it is added once here; a
        // balance that took any salary off twice would not match.
        var salaries =
            Statistics.GetTotalEmployeesSalariesValue() + Get<LawyersSystem>().HiredLawyers.Values.Single().GetSalary();
        // The sign is always written, so 35 appears as ">+35<" and -12 as ">-12<", between the
        // markup around the number.
        Assert.Contains(FormattableString.Invariant($">{fee - salaries:+0;-0}<"), Statistics.GetBalancePerHour());
        Assert.Equal("TRAFFIC", Statistics.GetBestProcedureRentability());
        Assert.Equal(0, Statistics.GetTotalFreeLawyersCostValue());
        // Nothing has been researched yet, so no type has figures to list.
        Assert.Empty(Statistics.GetProcedureTypes());
        Assert.Empty(Statistics.GetProductionTypes());
        Assert.Empty(Statistics.GetCustomerServiceTypes());
    }

    [Fact]
    public void TheIncomeShownIsThatOfTheLastMinuteOnly()
    {
        var money = Get<ICurrencyService>().MoneyController;
        Firm.OpenForBusiness();
        Firm.Play(50);
        // Less than a minute has been played, so there is no figure at all, which is different
        // from zero.
        Assert.Null(Statistics.GetFeesOfLastMinuteValue());
        Firm.Play(40);
        // Taken after 90 seconds, so earlier fees exist that the figure must leave out; only the
        // next 60 seconds may count.
        var before = money.GetLifeTimeAmount();

        Firm.Play(60);

        var earned = money.GetLifeTimeAmount() - before;
        Assert.True(earned > 0);
        Assert.Equal(earned, Statistics.GetFeesOfLastMinuteValue()!.Value, tolerance: 0.01);
        Game.Tap("Hud_Statistics");
        Game.Wait(1);
        Assert.True(Game.Shows("Fees in the last minute"));
    }

    [Fact]
    public void AnOfficeShowsOnlyTheMoneyThatFitsIntoTheVault()
    {
        // Fills the first minute, so that the figure checked below is 0 and not null.
        Firm.Play(60);
        var office = Firm.OpenForBusiness().Office!;
        // With the vault full, the fee of the next case has nowhere to go, and the floating text
        // must show the amount received instead of the fee.
        Firm.SetMoney(Get<MoneyCapacityService>().CurrencyCapacity);

        Firm.PlayUntil(() => office.LastCompletedProcedure is not null);
        Firm.Play(0.5);

        Assert.True(Game.Shows("+0"));
        Assert.Equal(0, Statistics.GetFeesOfLastMinuteValue());
        Assert.False(Game.Shows($"+{office.GetReward():N0}"));
    }

    [Fact]
    public void ResearchAddsTheFiguresOfACaseTypeAndOfTheReceptionToTheStatistics()
    {
        var lawyer = Firm.OpenForBusiness();
        // A second case type that is not researched, so it must turn up among the figures still to
        // research and not among the shown ones.
        Firm.Build("OFFICEROOM_HACKING_01");
        foreach (var id in new[] { "STATS_1", "STATS_4" })
            Firm.Investigation(id).FinishInvestigation();

        Game.Tap("Hud_Statistics");
        Game.Wait(1);

        var fee = lawyer.Office!.GetReward().ToDotSeparatedDefaultOptionalDecimals();
        var cases = Statistics.GetProcedureTypeStats(Assert.Single(Statistics.GetProcedureTypes()));
        var reception = Statistics.GetCustomerServiceTypeStats(ZodZonesConstants.RECEPTION_TYPE);
        Assert.Contains($">+{fee}<", cases[0].Value);
        Assert.Contains(">1<", cases[2].Value);
        Assert.Contains(">1<", reception[1].Value);
        Assert.Equal(["Hacking"], Statistics.GetLabelsOfFiguresToResearch());
        Assert.True(Game.Shows(cases[0].Title));
        // Scrolls to the end of the list, where the reception's last figure comes into view.
        Firm.Ui.CurrentMenuInStack!.Node.Find<ScrollView>()!.VerticalNormalizedPosition = 0;
        Game.Tick();
        Assert.True(Game.Shows(reception[2].Title));
    }

    [Fact]
    public void AStoreTurnsRedAboveNineTenths()
    {
        (int Stored, int Capacity, string Text)[] cases =
        [
            (91, 100, "#CC3B36>(91%)"),
            (90, 100, "#238A47>(90%)"),
            (1, 300, "(1%)"),
            (5, 0, "(0%)"),
        ];

        Assert.All(cases, row => Assert.Contains(row.Text, Statistics.GetCapacityPercentage(row.Stored, row.Capacity)));
    }

    /// <summary>
    /// Callers pick figures by position, so a change in the service's order changes what they
    /// compare.
    /// </summary>
    private List<string> Values(ZodZoneController room) =>
        Get<IZonesStatsService>().GetStatsForZone(room).ConvertAll(stat => stat.Value);
}
