/*
 * Runs the development cheats against a real firm and checks what they change. Cheat has the
 * injector create a shortcut class, so it works on the same services that the tests read through
 * Get. A typical test builds the rooms a cheat needs, notes the values before, calls the cheat,
 * lets the firm play on if the effect takes time, and compares. Several tests also call a cheat
 * when its condition is not met and expect no effect.
 */
using Billable.DevTools.Shortcuts;
using Billable.Engine.Injection;
using Billable.Engine.Storage;
using Billable.Engine.Timing;
using Billable.Engine.Web;
using Billable.Firm.Data.Design;
using Billable.Firm.LiveOps.Reviews;
using Billable.Firm.People.Lawyers;
using Billable.Firm.People.Lawyers.Gacha;
using Billable.Firm.Progression.Bonuses;
using Billable.Firm.Progression.Builders;
using Billable.Firm.Progression.Improvements;
using Billable.Firm.Progression.Investigations;
using Billable.Firm.Progression.Managers;
using Billable.Firm.Progression.Skills;
using Billable.Firm.Progression.Vips;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.Deliveries;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.Rooms.StaffedRooms;
using Billable.Firm.Rooms.StorageRooms;
using Billable.Framework.GameData.Users;
using Billable.Framework.Ui;
using Billable.Modules.Zones;
using Billable.Simulation;

namespace Billable.Playthrough.Tests.DevTools;

/// <summary>The development build's cheats, each on the real firm.</summary>
public sealed class ShortcutTests : FirmTest
{
    /// <summary>
    /// Serves both as the room id for Build and as the name of the object to tap.
    /// </summary>
    private const string Office = "OFFICEROOM_TRAFFIC_01";

    [Fact]
    public void TheyBuildAndStaffAFirm()
    {
        Cheat<InvestigationShortcuts>().FinishAllInvestigations();
        Cheat<BuildShortcuts>().LevelUpAllZonesFollowingRestrictions();
        Cheat<BuildShortcuts>().LevelUpMaxAllZones();
        // A high offer, so that the lawyers accept; the next test covers the default offer.
        Cheat<HireShortcuts>().HireAllPossibleLawyers(offer: 1_000_000);
        Firm.Play(5);

        var office = Firm.Room<OfficeRoomController>("OFFICEROOM_HACKING_02");
        Assert.Equal(office.Model.Template.MaxLevel, office.Model.Level);
        Assert.True(office.IsLawyerAvailable);
    }

    [Fact]
    public void ATokenOfferIsRepeatedUntilSomeoneTakesIt()
    {
        var office = (OfficeRoomController)Firm.Build(Office);

        Cheat<HireShortcuts>().HireAllPossibleLawyers();

        // The accepted offer shows up as the lawyer's base salary. With an empty office the left
        // side is null, so the test also fails if nobody was hired.
        Assert.Equal(10, office.Lawyer?.LawyerModel.BaseSalary);
    }

    [Fact]
    public void MoneyStopsAtTheVaultAndTheRestComesAndGoes()
    {
        var cheat = Cheat<CurrencyShortcuts>();
        // Gems, builders and investigators are noted before any cheat runs, because the checks at
        // the end are differences: 10 gems fewer, one builder and one investigator more.
        var gems = Firm.Gems;
        var builders = Get<IBuildersService>().Builders.Count;
        var investigators = Get<UserController>().GetResourceAmount("investigators");

        cheat.FillVaultCurrent();
        var full = Firm.Money;
        // The vault is full, so even a single coin has to be turned away.
        cheat.AddMoney(1);
        Assert.Equal(full, Firm.Money);
        cheat.IncreaseVaultLevel();
        cheat.IncreaseVaultLevel();
        // Raising the level adds room but is not relied on to add money, so the vault is filled
        // again before the comparison.
        cheat.FillVaultCurrent();
        Assert.True(Firm.Money > full);

        cheat.SpendGems();
        Firm.Play(3);
        cheat.AddBuilder();
        cheat.AddInvestigator();
        Assert.Equal(gems - 10, Firm.Gems);
        Assert.Equal(builders + 1, Get<IBuildersService>().Builders.Count);
        Assert.Equal(investigators + 1, Get<UserController>().GetResourceAmount("investigators"));
    }

    [Fact]
    public void TokensComeOnlyFromAServerThatHasTheSpin()
    {
        // The design has no such spin yet, so no request may be sent and no menu may open.
        Cheat<CurrencyShortcuts>().GetMoreTokens();
        Firm.Play(3);
        Assert.Equal(0, Game.Wire.Count("Spin/Launch"));
        Assert.Null(Firm.Ui.CurrentMenuInStack);

        // Adds the spin to the design in use. It is active and its end date is the latest there
        // is, so it cannot count as expired.
        Get<RuvAdevOzorudOvezo>().Spins["TEACHERTOKENS_10"] = new ZodGachaSpinStaticModel
        {
            Active = true,
            EndDate = DateTime.MaxValue,
        };
        const string Granted =
            """{ "result": 1, "prizes": [{ "value": 10 }], "player": { "resources": { "teachertoken": 10 } } }""";
        // Only the spin request gets this reply; null leaves other addresses without a special
        // answer. The prize and the player's total both say 10, so adding one on top of the other
        // would show as 20 below.
        Game.Wire.Answer = url => url.Contains("Spin/Launch") ? new WebReply(200, Granted) : null;
        Cheat<CurrencyShortcuts>().GetTokens();
        Firm.Play(5);

        Assert.Equal(10, Firm.Tokens);
        Assert.Null(Firm.Ui.CurrentMenuInStack);
    }

    [Fact]
    public void StaffAndLawyersAreSeatedAndUnseated()
    {
        var cheat = Cheat<HireShortcuts>();
        var booth = (ZodEmployeeZoneController)Firm.Build("RECEPTION_BOOTH_01");
        var office = (OfficeRoomController)Firm.Build(Office);

        cheat.HireReceptionist();
        Assert.NotNull(booth.Employee.AssociatedEmployee);
        cheat.FireReceptionist();
        Assert.Null(booth.Employee.AssociatedEmployee);

        // Leaves exactly one hired lawyer, not yet in an office. The same object is then followed
        // through being seated, unseated and seated again, so a newly made lawyer would not pass.
        cheat.HackLawyerGacha();
        var epic = Assert.Single(Get<LawyersSystem>().HiredLawyers.Values);
        cheat.HireLawyerAndAssignToFirstOfficeAvailable();
        Assert.Same(epic, office.Lawyer);
        cheat.DeassignFirstLawyerFound();
        Assert.Null(office.Lawyer);
        cheat.AssignFirstLawyerToFirstOffice();
        Assert.Same(epic, office.Lawyer);
    }

    [Fact]
    public void AnImprovementIsAppliedOnlyIfTheDesignHasIt()
    {
        const string Stat = "RECEPTION_WORK_SPEED";
        var bonus = BonusesSystem.GetBonusName(Stat, eBonusesType.GLOBAL);
        // The design does not have this improvement yet, so the call has to come back without an
        // exception.
        Cheat<ImprovementsShortcuts>().AdditionalReceptionist();

        // The key has to be the id the cheat looks up. The factor of 0.5 is global and becomes the
        // whole bonus, as the check below shows.
        Get<RuvAdevOzorudOvezo>().Improvements["RECEPTION_BOOTH_TIER-03-03"] = new ImprovementStaticModel
        {
            StatToImprove = Stat,
            Type = eImprovementType.GLOBAL,
            ImproveFactor = 0.5f,
        };
        Cheat<ImprovementsShortcuts>().AdditionalReceptionist();

        Assert.Equal(0.5f, Get<BonusesSystem>().GetBonus(bonus));
    }

    [Fact]
    public void OnlyResearchThatCouldBeStartedIsFinishedAndForNothing()
    {
        Firm.BuildEverything();
        // A full vault means the cheat could pay for research, so unchanged money shows that it
        // did not.
        Cheat<CurrencyShortcuts>().FillVault();
        var money = Firm.Money;

        Cheat<InvestigationShortcuts>().FinishAvailableInvestigations();

        var research = Get<IInvestigationSystem>();
        var finished = research.FindAll(investigation => research.IsInvestigationUnlocked(investigation.Model.Id));
        // At least one finished and at least one not: with 10 investigations in all, 1 to 9 would
        // pass. Finishing everything would fail just as finishing nothing does.
        Assert.InRange(finished.Count, 1, research.FindAll(_ => true).Count - 1);
        Assert.Equal(money, Firm.Money);
    }

    [Fact]
    public void TheSelectedSkillIsRaisedCastAndRecharged()
    {
        var cheat = Cheat<SkillsShortcuts>();
        var skills = Get<ISkillsSystem>();
        Firm.OpenForBusiness();
        // Called before the others are unlocked, since afterwards it could no longer be seen that
        // it raises just one.
        cheat.UnlockOneSkill();
        Assert.Single(skills.Skills, skill => skill.Level > 0);
        cheat.UnlockAllSkills();
        Firm.Play(1);
        // The cheats below act on the selected skill, so one is first chosen as a player would:
        // open the skills, pick the skill, tap the office it is for.
        foreach (var button in new[] { "Hud_Skills", "PREMIUM_MEDICINE_SkillButton", Office })
        {
            Game.Tap(button);
            Firm.Play(1);
        }

        var selected = skills.Find("PREMIUM_MEDICINE")!;
        // Brings the skill back to its starting state, so that one level up gives exactly level 2
        // whatever unlocking and casting did before.
        selected.ResetSkill();
        cheat.LevelUpSelectedSkill();
        cheat.AddChargesToSelectedSkill();
        // Noted after charges were added, so there is one to spend. Using the skill takes one and
        // recharging returns to this number.
        var charges = selected.Charges;
        cheat.UseSelectedSkill();
        Assert.Equal(2, selected.Level);
        Assert.Equal(charges - 1, selected.Charges);
        cheat.RechargeSelectedSkill();
        Assert.Equal(charges, selected.Charges);
    }

    [Fact]
    public void OnlyStaffedCouriersAreHandedDocumentsAndOrders()
    {
        var cheat = Cheat<DeliveryWorkerShortcuts>();
        // No booth is staffed yet, so this call has nobody to hand anything to and has to pass
        // quietly.
        cheat.GiveArchiveToDeliveryWorker();
        Firm.HireStaff("DELIVERY_BOOTH_01");
        var staffed = Firm.Room<DeliveryBoothController>("DELIVERY_BOOTH_01");
        var empty = (DeliveryBoothController)Firm.Build("DELIVERY_BOOTH_02");

        cheat.GiveParalegalToDeliveryWorker();
        // Taking away a detective's document must leave the paralegal's one in place, which is why
        // the count stays at 1.
        cheat.RemoveDetectiveToDeliveryWorker();
        Assert.Equal(1, staffed.Storage.GetTotalStoredElements());
        cheat.RemoveParalegalToDeliveryWorker();
        Assert.True(staffed.Storage.IsEmpty);

        cheat.AllDeliveryToArchive();
        // The setting reaches the staffed booth only; the booth without a courier keeps ALL.
        Assert.Equal(eDocumentsToRetrieve.ARCHIVE, staffed.DeliveryBoothModel.DocumentsToRetrieve);
        Assert.Equal(eDocumentsToRetrieve.ALL, empty.DeliveryBoothModel.DocumentsToRetrieve);
    }

    [Fact]
    public void AnOfficeGetsWhatItLacksAndTheShelvesAreCleared()
    {
        Firm.InsistOnDocuments();
        var office = (OfficeRoomController)Firm.Build(Office, level: 3);
        Firm.OpenForBusiness();
        // Waits until the office really lacks documents. Without this the later check for an empty
        // list could pass with the cheat doing nothing.
        Firm.PlayUntil(() => office.HasProcedure && office.GetNeededDocuments().Count > 0);
        Firm.Build("PARALEGAL_STATION_01");
        var shelves = Get<IZonesSystem>().FindFirst<StorageRoomController>(room => room.DocumentId == "PARALEGAL")!;
        // Stocks the shelves for the same reason: they have to hold something before being cleared
        // means anything.
        shelves.AddElementWithoutRestrictions("PARALEGAL", 3);

        Cheat<OfficeRoomShortcuts>().GiveDocumentsToFirstTrafficOffice();
        Cheat<GeneratorShortcuts>().ClearParalegalStorage();

        Assert.Empty(office.GetNeededDocuments());
        Assert.True(shelves.IsEmpty);
    }

    [Fact]
    public void TheMeetingRoomIsGivenACase()
    {
        var cheat = Cheat<MeetingRoomShortcuts>();
        Firm.Build(ZodZonesConstants.MEETINGROOM_ID);

        cheat.AssignSpecialCase("CASE_02");
        // The case is not expected at once, so the firm plays on for a few seconds before the room
        // is asked.
        Firm.Play(5);

        Assert.NotNull(cheat.GetMeetingRoomController()!.Case.AssignedCase);
    }

    /// <summary>
    /// With null the filter names no object and the tap goes through. With "Elsewhere" only an
    /// object of that name may be tapped, so the simulated tap on the office is dropped and no menu
    /// opens.
    /// </summary>
    [Theory]
    [InlineData(null, true)]
    [InlineData("Elsewhere", false)]
    public void ASimulatedTapObeysTheInputFilter(string? onlyClickable, bool opensAMenu)
    {
        Firm.OpenForBusiness();
        Get<FilteredInputModule>().ClickableObject = onlyClickable;

        Cheat<SelectShortcuts>().SelectOfficeAndReception();
        Firm.Play(2);

        Assert.Equal(opensAMenu, Firm.Ui.CurrentMenuInStack is not null);
    }

    [Fact]
    public void TheSmallOnesReachTheirServices()
    {
        var vips = Get<ZodVipService>().VipControllers.Count;
        // Set to 1 first, so that the 0 read at the end can only come from the reset.
        Get<Preferences>().SetInt(ZodReviewFallback.REVIEW_PLAYER_PREF, 1);

        Cheat<VipShortcuts>().CreateVip(ZodVipService.VIP_ID);
        Cheat<ManagersShortcuts>().HireManager("MANAGER_PROFITS");
        Cheat<ReviewShortcuts>().ResetPlayerPref();
        Cheat<QuestShortcuts>().CheckMainQuestGroupHasActiveQuest();
        Cheat<ReputationShortcuts>().ShowLevelUpPopup();
        Firm.Play(1);
        // Comes last, after the firm has played on, because a scale of 0 stops game time. The tick
        // that follows lets the clock work out a new DeltaTime.
        Cheat<TimeShortcuts>().SetTimeScale(0);
        Game.Tick();

        Assert.Equal(vips + 1, Get<ZodVipService>().VipControllers.Count);
        Assert.True(Get<IManagerService>().HasManager("MANAGER_PROFITS"));
        Assert.Equal(0, Get<Preferences>().GetInt(ZodReviewFallback.REVIEW_PLAYER_PREF));
        Assert.Contains(Game.Log.Lines, line => line.Contains("#Quests# Current main quest has active quest"));
        Assert.True(Firm.Ui.ReputationLevelUpPopupController.IsOpen);
        Assert.Equal(0, Get<Clock>().DeltaTime);
    }

    /// <summary>
    /// The class need not be registered: the injector fills its constructor from the running game's
    /// services.
    /// </summary>
    private T Cheat<T>()
        where T : class, IShortcuts => Get<Injector>().Create<T>();
}
