/*
 * Exercises services that are called directly here, from statistics, currencies and research to
 * room markers, slots, sound and stored messages. FirmTest supplies a running firm, and each test
 * fetches a service with Get, calls it, and checks the effect on the statistics, the rooms or the
 * screen. Effects that take time need Firm.Play or Game.Tick before the check. Settings changed
 * here act on services already running, but an added installer takes effect only after a restart.
 */
using System.Numerics;
using Billable.Engine.Audio;
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Tree;
using Billable.Firm.Boot.Tasks;
using Billable.Firm.Data.Design;
using Billable.Firm.Data.Statistics;
using Billable.Firm.Dialogs;
using Billable.Firm.Economy.Currencies;
using Billable.Firm.LiveOps.Seasons;
using Billable.Firm.People;
using Billable.Firm.Progression.Bonuses;
using Billable.Firm.Progression.Improvements;
using Billable.Firm.Progression.Investigations;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.Markers;
using Billable.Firm.Rooms.Meetings;
using Billable.Firm.Rooms.Queues;
using Billable.Firm.Rooms.Statistics;
using Billable.Firm.Ui.Hud.FlyingResources;
using Billable.Firm.Ui.Menus.Investigations;
using Billable.Firm.World.Scenery;
using Billable.Firm.World.Sound;
using Billable.Firm.World.Visuals;
using Billable.Framework.GameData.Json;
using Billable.Framework.GameData.Statistics;
using Billable.Modules.Away;
using Billable.Modules.Currencies;
using Billable.Modules.Schedules;
using Billable.Simulation;

namespace Billable.Playthrough.Tests.Boot;

/// <summary>Services that the firm binds and does not call, against its real statistics, settings and screens.</summary>
public sealed class LibraryTests : FirmTest
{
    private IStatisticsSystem Statistics => Get<IStatisticsSystem>();

    [Fact]
    public void WonCasesAndCampaignsAreCountedByKind()
    {
        var counters = Get<ZodStatisticsService>();
        var special = Get<ZodCasesSystem>().CreateSpecialCase("CASE_01")!;

        counters.OnCaseCompleted(special);
        // A plain case made from the same case and client raises the total but not the special
        // count, hence 1 against 2.
        counters.OnCaseCompleted(new ZodCaseController(special.Case, special.Client));
        // The procedure type becomes the end of the statistic's name.
        counters.OnMarketingCampaignCreated(new() { ProcedureType = "TRAFFIC" });

        Assert.Equal(1, counters.GetSpecialCasesWon());
        Assert.Equal(1, Statistics.GetInt("WIN_SPECIAL"));
        Assert.Equal(2, Statistics.GetInt("TOTAL_CASES_WON"));
        Assert.Equal(1, Statistics.GetInt("LAUNCH_MARKETING_TRAFFIC"));
    }

    [Fact]
    public void APremiumCurrencysLargestSpendOutlastsASmallerOne()
    {
        var premium = Get<PremiumCurrencyStatistic>();
        // The larger amount comes first: the current value is overwritten with 4, while the
        // maximum must stay at 9. The currency's id appears in upper case in both names.
        foreach (var amount in new[] { 9, 4 })
        {
            premium.SetCurrentPremiumCurrency(amount, "gems");
            premium.SetMaxSpentPremiumCurrency(amount, "gems");
        }

        Assert.Equal(4, Statistics.GetDouble("CURRENT_PREMIUM_CURRENCY_GEMS"));
        Assert.Equal(9, Statistics.GetDouble("MAX_REACH_PREMIUM_CURRENCY_GEMS"));
    }

    [Fact]
    public void APlainCurrencyHasNoLimitAndReportsWhatReallyMoved()
    {
        var reports = new AnalyticsLog();
        // Overrides are read when the game is set up, so the log is added to those already there
        // and the firm restarted.
        Game.Setup = Game.Setup with { Overrides = [.. Game.Setup.Overrides, reports] };
        Firm.Restart();
        // The controller is created by hand, so the injector has to fill in its services.
        var stamps = Get<Injector>().Inject(new CurrencyController<CurrencySaveModel>("stamps"));

        stamps.SetAmount(1e9);
        // More than is held, so nothing is taken and no flow is reported.
        stamps.SpendAmount(2e9, "Post", "Parcel");
        // The report holds whole units, so 2.5 is logged as 2 although the full 2.5 is taken.
        stamps.SpendAmount(2.5, "Post", "Letter");
        // With analytics off the refund restores the balance to 1e9 but leaves no third entry.
        stamps.SetSendAnalytics(false);
        stamps.AddAmount(2.5, "Post", "Refund");

        Assert.Equal(1e9, stamps.Save().Amount);
        Assert.Equal(
            ["Addition SET 1000000000", "Substraction Letter 2"],
            reports.Flows.Select(flow => $"{flow.OperationType} {flow.ItemId} {flow.ResourceAmount}")
        );
    }

    [Fact]
    public void TheServersSkillsReplaceThoseHeldUnlessItSendsNone()
    {
        var state = Get<RezIrerEdevaraZovaz>();

        // The second object replaces the first instead of merging with it, and the null that comes
        // last leaves NEW in place.
        foreach (var skills in new[] { "{'OLD':{}}", "{'NEW':{'level':2}}", "null" })
            Get<IJsonSystem>().PopulateObject($"{{'premiumResearches':{skills}}}", state);

        Assert.Equal(["NEW"], state.Skills.Keys);
        Assert.Equal(2, (int)state.Skills["NEW"].Members["level"]);
    }

    [Fact]
    public void TheTrialSettingsForceATimeAwayASeasonAndTheWholeResearchTree()
    {
        // Sums what the menu lists over the investigation types, so that it can be compared with
        // the full count before and after the setting.
        int Listed() =>
            Enum.GetValues<eInvestigationType>()
                .Sum(type => Get<UIInvestigationAdapter>().GetAvailableInvestigationsOfType(type).Count);

        var all = Get<IInvestigationSystem>().FindAll(_ => true).Count;
        Assert.True(Listed() < all);
        Assert.False(Get<ISeasonsSystem>().IsSeasonActive);

        Get<InvestigationsSettings>().ShowAllInvestigations = true;
        Get<SeasonSettings>().ForceSeasonStart = true;
        Get<AwayService.Settings>().ForceAwayTime = true;
        Get<AwayService.Settings>().ForcedTime = 7200;

        Assert.Equal(all, Listed());
        Assert.Equal(7200, Get<IAwayService>().CalculateRealTimeAway());

        // Without forceStart the season begins here because of the setting made above.
        Get<ISeasonsSystem>().CurrentSeason!.TryStartSeason(forceStart: false);
        Firm.PlayUntil(() => Get<ISeasonsSystem>().IsSeasonActive, limitSeconds: 5);
    }

    [Fact]
    public void TheSpareMarkersStandOverTheirRoom()
    {
        var room = Firm.Room("OFFICEROOM_TRAFFIC_01");
        var pool = Get<ZodZoneInvestigationJobViewsPool>();
        // A remaining time of 61.2 is rounded up to whole seconds, so the marker reads "1m 2s".
        var job = room.TimedJobs.CreateJob(room.TimedJobs, 61.2f, []);
        var progress = pool.Spawn();
        var upgrade = room.View!.Node.AddChild(OfficeUpgradeBubbleView.Build()).Require<OfficeUpgradeBubbleView>();

        progress.BindTo(room);
        progress.ShowProgressAndRemainingTime(job);
        upgrade.SetData(room.View.UpgradeIndicatorPivot, 2);
        // The markers need frames to move to the pivots they were given.
        Game.Tick(2);

        Assert.True(Game.Shows("1m 2s"));
        Assert.Equal(room.View.InvestigationIndicatorPivot.Position, progress.Transform.Position);
        Assert.Equal(room.View.UpgradeIndicatorPivot.Position, upgrade.Transform.Position);

        // A marker returned to the pool must let go of its room, or its next user would find the
        // old one.
        pool.Despawn(progress);
        Assert.Null(progress.Zone);
    }

    [Fact]
    public void AMarkerOfTwiceTheScaleIsTwiceAsWide()
    {
        var view = Firm.Room("RECEPTION_01").View!;
        var marker = view.Node.AddChild(UpgradableZoneView.Build()).Require<UpgradableZoneView>();

        Assert.Equal(2 * WidthAt(1), WidthAt(2), tolerance: 0.5f);

        // Binds the same marker again at another scale and gives it two frames to lay itself out.
        // Single also checks that a second binding does not add another overhead.
        float WidthAt(float scale)
        {
            marker.BindView(view.UpgradeIndicatorPivot, scale);
            Game.Tick(2);
            return marker.Node.FindAll<Overhead>().Single().Rect.ScreenBox.Size.X;
        }
    }

    [Fact]
    public void ALooksScheduledPartsRunFromItsShowingUntilItIsReplaced()
    {
        // The template hands out this very node instead of a new one, so the lamp inside can be
        // watched.
        var look = new Node("Look");
        var lamp = look.Add(new NightLamp());
        var view = Firm.Room("PARALEGALROOM_01").View!;
        // Must equal the name the view asks for while building: folder, look prefix, the visual
        // level in two digits and "_Building". It has to be in the resources before ShowBuilding.
        var name = $"{ZoneRig.PieceFolder}/{view.Rig.LookPrefix}_{view.GetVisualLevel(0):00}_Building";
        Get<Resources>().Add(name, new Template(() => look));

        view.ShowBuilding();
        Assert.True(lamp.IsInitialized);

        // Taking the placeholder away must dispose its scheduled parts, which clears the lamp's
        // flag.
        view.HidePlaceholder();
        Assert.False(lamp.IsInitialized);
    }

    [Fact]
    public void TheRecordOfAllResearchIsThatOfBothBuildings()
    {
        var research = Get<IInvestigationSystem>();
        string[] buildings = ["OFFICE_01", "OFFICE_02"];

        // Called without a building, the record must hold as many investigations as the two single
        // records together.
        Assert.Equal(
            buildings.Sum(id => research.GeneratePersistentData(id).Investigations.Count),
            research.GeneratePersistentData().Investigations.Count
        );
    }

    /// <summary>
    /// The firm starts with 40 gems: spending 15 leaves 25, while 41 is more than there is and
    /// takes nothing.
    /// </summary>
    [Theory]
    [InlineData(15, 25)]
    [InlineData(41, 40)]
    public void GemsSpentOnNothingInParticularAreTakenOnlyIfTheyAreThere(int amount, int left)
    {
        var gems = Get<ICurrencyService>().GemsController;
        // The popup is opened first, so that the last check shows it being released whether or not
        // the gems were taken.
        Firm.Ui.LoadingPopupController.ShowMenu();

        gems.SpendPremiumCurrency(amount);
        Firm.Play(1);

        Assert.Equal(left, gems.GetPremiumAmount());
        Assert.False(Firm.Ui.LoadingPopupController.IsBusy);
    }

    [Fact]
    public void AnImprovementCanBuildARoom()
    {
        // The room to build is named by ExtraData, not by the zone passed to ApplyImprovement,
        // which is the reception.
        var annex = new ImprovementStaticModel { StatToImprove = ZodBonusesConstants.BUILD_ZONE, ExtraData = "PARALEGALROOM_01" };

        Get<ZodImprovementApplicatorService>().ApplyImprovement(new ImprovementModel(annex, Get<Localizer>()), "RECEPTION_01");

        Assert.True(Firm.Room("PARALEGALROOM_01").IsBuilt);
    }

    [Fact]
    public void AnOfficeCanSendAwayItsClientAndItsQueueAndThenWorksOn()
    {
        var office = Firm.OpenForBusiness().Office!;
        // Both a client in a procedure and someone in the queue are needed, or one of the two
        // calls would have nothing to do.
        Firm.PlayUntil(() => office.HasProcedure && office.Queue.Length > 0);

        // The queue is emptied first, so nobody is waiting to take the place of the client sent
        // away next.
        office.CheckForceExitQueueClients();
        office.CheckForceExitCurrentClient();

        Assert.Null(office.Client);
        Assert.Equal(0, office.Queue.Length);
        Firm.PlayUntil(() => office.HasProcedure);
    }

    [Fact]
    public void AQueueThatWaitsForAFreeSlotCountsThoseOfTheRoomsStations()
    {
        var door = new AreThereFreeSlotsQueueConditionsController(Firm.Room("RECEPTION_01"), eSlotType.Worker);
        // The condition is made for the reception, yet a slot owned by its booth must be among
        // those it returns.
        Assert.Contains(door.GetFreeSlots(), slot => slot.OwnerZone == Firm.Room("RECEPTION_BOOTH_01"));
        Assert.True(door.ShouldDequeue);

        // Once the listed slots are all taken, the queue has to hold its people back.
        door.GetFreeSlots().ForEach(slot => slot.Associate(personId: 7));

        Assert.False(door.ShouldDequeue);
    }

    [Fact]
    public void TheSeasonsFirstClientTakesItsLookUnlessGivenAnother()
    {
        Firm.StartSeason(2);
        // The entry must be in the data before CreateController is asked for its id. In season 2
        // the look's suffix is "02", and an id assigned by hand overrides it, with 7 written as
        // "07".
        Get<RuvAdevOzorudOvezo>().People["FIRST"] = new()
        {
            Id = "FIRST",
            Type = "CLIENT",
            ControllerType = "PatientZeroController",
        };
        var client = Get<IZodPeopleSystem>().CreateController("FIRST")!;
        Assert.Equal("02", client.GetVisualSuffix());

        client.AssignSpecificVisualId(7);

        Assert.Equal("07", client.GetVisualSuffix());
    }

    [Fact]
    public void ATaskKeepsTheTopBarAwayUntilAnotherBringsItBack()
    {
        Block(show: false);
        Assert.False(Firm.Ui.Header.IsVisible);

        Block(show: true);
        Assert.True(Firm.Ui.Header.IsVisible);

        // Runs a header task on a node of its own and plays a second for it to act. The first node
        // stays in the tree, so the later task has to win over the earlier one.
        void Block(bool show)
        {
            Firm.Ui.Node.AddChild("Step").Add(new TaskBlockShowHeader { Show = show }).WaitDependencies();
            Firm.Play(1);
        }
    }

    [Fact]
    public void AStarsTrailFliesToTheTopBarAndIsGone()
    {
        var effects = Get<IResourcesEffectsService>();

        var flight = effects.AddReputationFromUIPoint(Vector2.Zero);
        // Half a second catches the trail in flight, and one more second must both end the effect
        // and remove its node.
        Firm.Play(0.5);
        Assert.NotNull(Game.Stage.Root.Find("Trail"));

        Firm.Play(1);
        Assert.False(flight.IsActive);
        Assert.Null(Game.Stage.Root.Find("Trail"));
    }

    /// <summary>
    /// The second attempt returns false and leaves the first text in place, so a caller that wants
    /// another value needs another key.
    /// </summary>
    [Fact]
    public void AStoredMessageIsNeverReplaced()
    {
        var messages = Get<IDialogStoredMessagesService>();

        Assert.True(messages.TryAddMessage("client", "Ada"));
        Assert.False(messages.TryAddMessage("client", "Bob"));

        Assert.True(messages.TryGetMessage("client", out var name));
        Assert.Equal("Ada", name);
    }

    [Fact]
    public void AClipsSoundPlaysOnceOnTheSourceBelowItsAnimator()
    {
        var prop = Game.Stage.Root.AddChild("Prop");
        // The source starts as a looping one, so the last check shows that PlaySound turns looping
        // off. It sits on a child node, where the component has to find it.
        var source = prop.AddChild("Speaker").Add(new AudioSource { Loop = true });

        prop.Add<AnimationSounds>().PlaySound(ZodSounds.VIP_ALERT);

        Assert.True(source.IsPlaying);
        Assert.False(source.Loop);
    }

    /// <summary>
    /// Just the start of the formatted text is compared, so the check does not depend on what
    /// follows the zero.
    /// </summary>
    [Fact]
    public void OfficesHaveNoSteadyIncome() =>
        Assert.StartsWith("+0", Get<OfficeRoomsProfitsService>().GetAllOfficeRoomProfitsFormated(false));

    /// <summary>
    /// Has an empty schedule, so its flag reflects nothing but the calls to Initialize and Dispose
    /// made by the view that shows it.
    /// </summary>
    private sealed class NightLamp : Component, ITimeScheduled
    {
        public TimeSchedule[] Schedule => [];

        public bool IsOnSchedule => false;

        public bool IsInitialized { get; private set; }

        public void Initialize() => IsInitialized = true;

        public void Dispose() => IsInitialized = false;

        public void OnTimeScheduleStart(int unifiedTime) { }

        public void OnTimeScheduleFinish(int unifiedTime) { }
    }
}
