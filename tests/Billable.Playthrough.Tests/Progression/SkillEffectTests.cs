/*
 * Casts each kind of skill on a room, or on the firm as a whole, and checks its effect, how long
 * that lasts and how charges return. Cast builds the room, unlocks the skill, activates it and
 * hands back its controller, whose Model gives the expected numbers, so the tests follow the
 * design's values. CastOnceOnTheFirm does the same for firm-wide skills after rewriting a design
 * row. Effects are compared with a reading taken before the cast, and a restart in between checks
 * that a running effect is saved.
 */
using Billable.Firm.Economy.Currencies;
using Billable.Firm.Economy.Salaries;
using Billable.Firm.Economy.TimeAway;
using Billable.Firm.People.Lawyers.Attributes;
using Billable.Firm.People.Staff;
using Billable.Firm.People.Staff.Deliveries;
using Billable.Firm.Progression.Skills;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.Rooms.StorageRooms;
using Billable.Framework.GameData.Statistics;
using Newtonsoft.Json;

namespace Billable.Playthrough.Tests.Progression;

/// <summary>What each skill does to the room it is cast on, and how its charges come back.</summary>
public sealed class SkillEffectTests : FirmTest
{
    private const string OfficeId = "OFFICEROOM_TRAFFIC_01";
    private const string Store = "PARALEGALROOM_01";
    private const string Deliveries = "DELIVERYROOM_01";

    /// <summary>
    /// Looks the room up at each use, so it can be used on both sides of a restart.
    /// </summary>
    private OfficeRoomController Office => Firm.Room<OfficeRoomController>(OfficeId);

    [Fact]
    public void FasterWorkersSpeedsUpJobsUntilItsTimeIsUpRestartOrNot()
    {
        Firm.OpenForBusiness();
        var model = Cast(eSkillType.FASTER_WORKERS, OfficeId).Model;
        Firm.Restart();

        // The limit is the skill's own duration: a job must begin before the effect runs out, or
        // the speed factor would no longer show it.
        Firm.PlayUntil(() => Office.IsWorkingOnProcedure, limitSeconds: model.GetDuration(1));
        // The bonus is a fraction on top of normal speed, so a bonus of 0.5 gives a factor of 1.5.
        Assert.Equal(1 + model.Bonus, Office.Lawyer!.ZoneTimedJob.CurrentJob!.SpeedFactorService.GetSpeedFactor());

        // Closing the game for the full duration uses up whatever time was left, so absence counts
        // against the effect.
        Firm.Restart(secondsClosed: model.GetDuration(1));
        Assert.False(Skill(eSkillType.FASTER_WORKERS).IsBeingAffected(OfficeId));
    }

    [Fact]
    public void FasterWorkersSpeedsUpACourierForOneRoundAtATime()
    {
        var courier = StaffDeliveries();
        var usual = courier.View!.Speed;

        var bonus = Cast(eSkillType.FASTER_WORKERS, Deliveries).Model.Bonus;

        // The new speed applies from the courier's next round, not at the moment of the cast, and
        // falls back to the usual one when that round is over.
        Firm.PlayUntil(() => courier.View.Speed != usual);
        Assert.Equal(usual * (1 + bonus), courier.View.Speed);
        Firm.PlayUntil(() => courier.View.Speed == usual);
    }

    [Fact]
    public void PremiumRaisesTheFeeForItsNumberOfCases()
    {
        Firm.OpenForBusiness();
        var fee = Office.GetReward();
        var model = Cast(eSkillType.PREMIUM_MEDICINE, OfficeId).Model;
        Firm.Restart();
        Assert.Equal(fee * (1 + model.Bonus), Office.GetReward());

        // The fee returns to normal as soon as the last premium case is done, so the number of
        // finished cases at that moment must equal the skill's Value.
        Firm.PlayUntil(() => Office.GetReward() == fee);

        Assert.Equal((int)model.Value, Get<IStatisticsSystem>().GetInt("TOTAL_PROCEDURES_FINISHED"));
    }

    [Fact]
    public void PremiumIsForCasesAndRaisesNoAbsence()
    {
        Firm.OpenForBusiness();
        var away = Get<ZodAwaySimulatorService>();
        // The estimate for an hour away must be the same with and without the skill, because its
        // charges belong to cases that are played.
        var usual = away.EarningsOver(3600);

        Cast(eSkillType.PREMIUM_MEDICINE, OfficeId);

        Assert.Equal(usual, away.EarningsOver(3600));
    }

    [Theory]
    [InlineData(OfficeId, OfficeId)]
    [InlineData("RECEPTION_01", "RECEPTION_BOOTH_01")]
    public void QuickAnalysisMakesItsNumberOfJobsInstant(string target, string desk)
    {
        Firm.Build(desk);
        var uses = (int)Cast(eSkillType.QUICK_ANALYSIS, target).Model.Value;

        // Nothing runs until Count walks the sequence. Each step asks for a job's duration and
        // uses up one instant job, so the sequence must be walked only once. With a Value of 3,
        // six calls give three zeros and three normal durations.
        var durations = Enumerable.Range(0, uses + 3).Select(_ => ((IZodJobDurationZone)Firm.Room(desk)).GetJobDuration());

        Assert.Equal(uses, durations.Count(seconds => seconds == 0));
    }

    [Fact]
    public void SkilfulTreatmentLetsCasesThroughWithoutDocuments()
    {
        Firm.OpenForBusiness();
        // Cases that need documents appear at this level, and without them the skill would have
        // nothing to waive.
        Firm.Build(OfficeId, level: 2);
        var uses = (int)Cast(eSkillType.SKILLFUL_TREATMENT, OfficeId).Model.Value;

        // Nobody makes documents, so the first case that needs some is the last.
        Firm.PlayUntil(() => Office.CurrentProcedure?.GetRequisites().Values.Sum() > 0);

        Assert.InRange(Get<IStatisticsSystem>().GetInt("TOTAL_PROCEDURES_FINISHED"), uses, uses + 1);
    }

    [Fact]
    public void ARestockFillsTheShelvesAtMostButCopiesOverflowThem()
    {
        var store = (StorageRoomController)Firm.Build(Store);
        // Leaves room for a single document, so a restock that ignored the capacity would overfill
        // the shelves.
        store.TryAddElement(store.DocumentId, store.Storage.Capacity - 1);

        Cast(eSkillType.INSTANT_DELIVERY, Store);
        Assert.Equal(0, store.Storage.StillAvailable);

        // For this skill the duration for one activation is read as the number of copies.
        var copies = (int)Cast(eSkillType.GENERATE_DOCUMENTS, Store).Model.GetDuration(1);
        Firm.Restart();
        // The shelves were exactly full, so the whole batch lies above capacity: 10 copies would
        // make the free space -10. The surplus must survive the restart.
        Assert.Equal(-copies, Firm.Room(Store).Storage.StillAvailable);
        // A room that is already over capacity can still be given more copies.
        Assert.True(Skill(eSkillType.GENERATE_DOCUMENTS).CanActivate(Store, store.ZoneType));
    }

    [Fact]
    public void ACourierSetsOffWithALargerTrolley()
    {
        var trolley = StaffDeliveries().Booth!.Storage;
        var usual = trolley.Capacity;

        var skill = Cast(eSkillType.ORGANIZED_TRANSPORT, Deliveries);

        Firm.PlayUntil(() => trolley.Capacity == usual + (int)skill.Model.Bonus);
        // Setting off spends one charge, so with a Value of 3, two are left while the larger
        // trolley is on its way.
        Assert.Equal(skill.Model.Value - 1, skill.Activations.Find(Deliveries)!.RemainingCharges);
        Firm.PlayUntil(() => trolley.Capacity == usual);
    }

    [Fact]
    public void TemporaryCouriersComeToWhicheverBuildingIsLoaded()
    {
        // The number is where to travel after the checks. The first pass casts in building 1 and
        // leaves for 2, and the second casts in 2 and returns.
        foreach (var building in new[] { 2, 1 })
        {
            var model = Cast(eSkillType.LIGHTING_SQUAD, Deliveries).Model;
            Firm.Play(2);

            // Nobody has been hired here, so every courier found is a temporary one and their
            // number must equal the skill's Value.
            var couriers = Get<EmployeesSystem>().Find<DeliveryWorkerController>(_ => true, includeTemporaryWorkers: true);
            Assert.Equal((int)model.Value, couriers.Count);
            Assert.All(couriers, courier => Assert.Same(Firm.Room(Deliveries), courier.Booth!.Hierarchy.ParentZone));
            Assert.All(couriers, courier => Assert.Equal((int)model.Bonus, courier.Booth!.Storage.Capacity));
            Firm.Travel(building);
        }
    }

    [Fact]
    public void AFirmWideSkillCanWaiveAnHoursSalaries()
    {
        Firm.OpenForBusiness();
        var money = Get<ICurrencyService>().MoneyController;
        var before = money.GetAmount();
        CastOnceOnTheFirm(eSkillType.NO_EMPLOYEES_EXPENSES);

        // An enormous tick completes the salary period however much of it was left. The first
        // payment is waived, and the second, with the only charge spent, is taken.
        Get<ZodBalanceService>().Tick(float.MaxValue);
        Assert.Equal(before, money.GetAmount());

        Get<ZodBalanceService>().Tick(float.MaxValue);
        Assert.True(money.GetAmount() < before);
    }

    [Fact]
    public void AFirmWideSkillCanChooseTheNextOrdinaryCandidatesDraft()
    {
        var generator = Get<LawyerAttributeGenerator>();
        var skill = CastOnceOnTheFirm(eSkillType.RARE_DRAFT);
        JsonConvert.PopulateObject("{ procedureAffected: 'GACHA_TOKENS_1' }", skill.Model.StaticModel);

        // The calls run in order and share one charge. The premium draft leaves it alone and gives
        // 2 attributes, the first ordinary draft spends it and gives 3, and the next ordinary one
        // is back to 2.
        var counts = Array.ConvertAll(
            [true, false, false],
            isPremium => generator.GenerateAttributesFromDraftPrefix("GACHA_COMMON", isPremium).Count
        );

        Assert.Equal([2, 3, 2], counts);
    }

    [Fact]
    public void EverySkillRechargesOneChargeAtATimeAlsoWhileAway()
    {
        foreach (var skill in Get<ISkillsSystem>().Skills)
        {
            // More than one is to be left for the long absence.
            skill.TryAddExtraCharges(2);
            // Set after the extra charges are added, so each skill starts empty with five seconds
            // to go and room for several charges.
            skill.Model.Charges = 0;
            skill.Model.Cooldown = 5;
        }

        Firm.Play(6);
        Firm.Restart();
        // Six seconds cover the five-second cooldown once, so each skill has gained one charge and
        // no more.
        Assert.All(Get<ISkillsSystem>().Skills, skill => Assert.Equal(1, skill.Charges));

        Firm.Restart(secondsClosed: 86_400);
        Assert.All(Get<ISkillsSystem>().Skills, skill => Assert.Equal(skill.Model.MaxCharges, skill.Charges));
        // A full skill has nothing to recharge, so its cooldown must rest at 0.
        Assert.All(Get<ISkillsSystem>().Skills, skill => Assert.Equal(0, skill.Cooldown));
    }

    [Fact]
    public void ACastLeavesTheRechargeUnderWayAsItIs()
    {
        var skill = Cast(eSkillType.QUICK_ANALYSIS, OfficeId);
        Firm.Play(10);
        var left = skill.Cooldown;

        // The second cast spends another charge while the first is still coming back, and must not
        // start that wait again.
        Cast(eSkillType.QUICK_ANALYSIS, "RECEPTION_01");

        Assert.Equal(left, skill.Cooldown);
    }

    /// <summary>
    /// Brings the firm to where a courier has work: documents are insisted on, the office is at a
    /// level that needs them, and both a paralegal and a courier are hired. Single fails if there
    /// is more than one permanent courier.
    /// </summary>
    private DeliveryWorkerController StaffDeliveries()
    {
        Firm.InsistOnDocuments();
        Firm.OpenForBusiness();
        Firm.Build(OfficeId, level: 4);
        Firm.HireStaff("PARALEGAL_STATION_01");
        Firm.HireStaff("DELIVERY_BOOTH_01");
        return Get<EmployeesSystem>().Find<DeliveryWorkerController>(_ => true, includeTemporaryWorkers: false).Single();
    }

    private SkillController Skill(eSkillType type) => Get<ISkillsSystem>().FindFirst(skill => skill.Type == type)!;

    // The design has no firm-wide skill, so another one's row is given the type.
    private SkillController CastOnceOnTheFirm(eSkillType type)
    {
        JsonConvert.PopulateObject($"{{ type: '{type}' }}", Skill(eSkillType.QUICK_ANALYSIS).Model.StaticModel);
        // The skills must be set up again from the changed row before one of the new type can be
        // found.
        Get<ISkillsSystem>().Initialize();
        var skill = Skill(type);
        skill.TryUnlock();
        // A single charge, so a test can see both the waived case and the ordinary one after it.
        skill.Model.StaticModel.Values[0] = 1;
        Assert.True(skill.TryActivate(ZodZonesConstants.GENERIC_ZONE, "Reception"));
        return skill;
    }

    /// <summary>
    /// Fails if the skill cannot be activated or starts no cooldown. The result of the unlocking is
    /// ignored, so a second cast of the same skill works too.
    /// </summary>
    private SkillController Cast(eSkillType type, string roomId)
    {
        var skill = Skill(type);
        var room = Firm.Build(roomId);
        skill.TryUnlock();
        Assert.True(skill.TryActivate(room.Model.Id, room.ZoneType));
        Assert.True(skill.Cooldown > 0);
        return skill;
    }
}
