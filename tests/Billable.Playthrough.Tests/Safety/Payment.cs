/*
 * Lists the ways in which a call to the server can cost or pay something, each with the setting it
 * needs. Prepare brings a new firm to the point just before the call and returns an action; only
 * running that action makes the player's move. This lets a caller look at the firm, or arrange a
 * disturbance, between the two. Preparations may send calls of their own, so they have to be
 * finished before the one under test is watched.
 */
using Billable.Firm.Economy.Currencies;
using Billable.Firm.LiveOps.Quests;
using Billable.Firm.LiveOps.Seasons;
using Billable.Firm.People.Lawyers;
using Billable.Firm.People.Lawyers.Attributes;
using Billable.Firm.People.Lawyers.Gacha;
using Billable.Firm.Progression.Investigations;
using Billable.Firm.Progression.Skills;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Firm.Ui.Menus.Construction;
using Billable.Firm.Ui.Menus.Improvements;
using Billable.Firm.Ui.Menus.Investigations;
using Billable.Firm.Ui.Menus.Lawyers;
using Billable.Firm.Ui.Menus.Lawyers.Gacha;
using Billable.Firm.Ui.Menus.Quests;
using Billable.Simulation;

namespace Billable.Playthrough.Tests.Safety;

/// <summary>A call that costs or pays something.</summary>
/// <param name="Prepare">Sets a new firm up, and gives the player's act that sends the call.</param>
/// <param name="IsFollowed">Another call follows it, which a kill may still cost after this one's reply.</param>
internal sealed record Payment(string Command, Func<FirmDriver, Action> Prepare, bool IsFollowed = false)
{
    public const string BuildersHour = "EXTRA_BUILDER_1";
    private const string Spend = "User/UsePremiumName";
    private const string Office = "OFFICEROOM_TRAFFIC_01";
    private const string Spin = "SPIN_COMMON";

    /// <summary>
    /// One act can send two calls, and then it has an entry for each. Hiring builders sends
    /// Buy/InGame and then Item/Consume; collecting an emergency sends Spin/Launch and then
    /// User/DroneClaim. The earlier call of each pair is marked IsFollowed.
    /// </summary>
    public static OrderedDictionary<string, Payment> All { get; } =
        new()
        {
            ["finishing a build"] = new(Spend, FinishBuild),
            ["finishing research"] = new(Spend, FinishResearch),
            ["recharging a skill"] = new(Spend, RechargeSkill),
            ["a course"] = new(Spend, Train),
            ["a pack"] = new("Buy/InApp", BuyPack),
            ["hiring builders"] = new("Buy/InGame", HireBuilders, IsFollowed: true),
            ["using an item"] = new("Item/Consume", HireBuilders),
            ["a spin"] = new("Spin/Launch", firm => () => Spins(firm).PurchaseSpin(CommonSpin(firm), CommonSpin(firm).Amount)),
            ["a free spin"] = new("Spin/LaunchForFree", firm => () => Spins(firm).FreeVideoSpin(CommonSpin(firm))),
            ["giving a lawyer back"] = new("Teacher/Exchange", Exchange),
            ["a tier's money"] = new("OfficeRoom/ClaimPrize", firm => ClaimTierPrize(firm, 0)),
            ["a tier's gems"] = new("OfficeRoom/ClaimPrize", firm => ClaimTierPrize(firm, 2)),
            ["a quest's money"] = new("Quests/Claim", ClaimQuest),
            ["a quest's gems"] = new("Quests/Claim", ClaimFirmQuest),
            ["starting a season"] = new("Season/InitSeason", firm => () => firm.Season.TryStartSeason(forceStart: true)),
            ["a season's gems"] = new(
                "Season/ClaimPremiumPrize",
                firm => ClaimSeasonPrize(firm, ZodSeasonConstants.PRIZE_TYPE_GEMS)
            ),
            ["a season's money"] = new(
                "Season/ClaimFreePrize",
                firm => ClaimSeasonPrize(firm, ZodSeasonConstants.PRIZE_TYPE_MONEY)
            ),
            ["a season's skill"] = new(
                "Season/ClaimFreePrize",
                firm => ClaimSeasonPrize(firm, ZodSeasonConstants.PRIZE_TYPE_SKILL)
            ),
            ["an emergency's tokens"] = new("Spin/Launch", CollectEmergency, IsFollowed: true),
            ["an emergency's gems"] = new("User/DroneClaim", CollectEmergency),
        };

    private static UIGachaSpinAdapter Spins(FirmDriver firm) => firm.Get<UIGachaSpinAdapter>();

    private static ZodGachaSpinStaticModel CommonSpin(FirmDriver firm) => Spins(firm).GetSpinStaticModel(Spin)!;

    // The jobs are long enough to outlast a minute's absence.
    private static Action FinishBuild(FirmDriver firm)
    {
        // Raises the vault until its next level takes at least 150 seconds: a level of 149 is
        // still built outright, one of 150 ends the loop. LevelUp then starts that job, and the
        // action pays to finish it.
        var room = firm.Room("MONEY_VAULT_01");
        while (room.Model.GetBuildDuration(room.Model.Level + 1) < 150)
            firm.Build(room.Model.Id, room.Model.Level + 1);
        room.Build.LevelUp();
        return () => firm.Get<UIZonesAdapter>().PurchaseInstantBuild(room);
    }

    private static Action FinishResearch(FirmDriver firm)
    {
        var research = firm.Investigation("PATIENCE");
        // Loading a record puts the research in progress with 600 seconds left, without meeting
        // its conditions or paying its price.
        research.LoadPersistentData(
            new InvestigationPersistentModel
            {
                Id = research.Model.Id,
                InProgress = true,
                UnlockTimeLeft = 600,
            }
        );
        return () => firm.Get<UIInvestigationAdapter>().PurchaseInstantFinish(research);
    }

    private static Action RechargeSkill(FirmDriver firm)
    {
        var skill = firm.Get<ISkillsSystem>().Skills[0];
        // The order matters: a charge can be spent only once the skill is unlocked, and the
        // cooldown is lengthened after the spending has begun it.
        skill.TryUnlock();
        skill.Spend();
        skill.Model.Cooldown = 600;
        return () => firm.Ui.SkillUseInfoPopupController.OnRechargeButtonPressed(gemsAmount: 5, skill.Id);
    }

    private static Action Train(FirmDriver firm)
    {
        // Runs a whole exchange first and lets it settle. It has to come before the hiring below,
        // since Exchange expects exactly one lawyer in the firm.
        Exchange(firm)();
        firm.Play(3);
        var lawyer = firm.HireLawyer();
        var course = firm.Get<IAttributeDailyDraft>().GetDailyAttributeUpgrades($"{lawyer.Model.Id}")[0];
        // The purchase names only the course and its price, so the popup must have been shown for
        // this lawyer beforehand.
        firm.Ui.AttributeDraftPopupController.ShowMenu(lawyer);
        return () => firm.Ui.AttributeDraftPopupController.OnBuyPressed(course, price: 1);
    }

    private static Action BuyPack(FirmDriver firm)
    {
        firm.OpenShop(eFocusTarget.SALES);
        firm.Game.Tap("ShopMenu_Buy_starter_pack");
        return () =>
        {
            // The tap on the pack only opened the question; confirming it sends the call. The wait
            // makes the action return while the purchase is under way, not before it has begun.
            firm.Game.Tap("BinaryChoicePopup_Confirm");
            firm.Game.WaitUntil(() => firm.Ui.LoadingPopupController.IsBusy);
        };
    }

    private static Action HireBuilders(FirmDriver firm)
    {
        firm.OpenShop(eFocusTarget.BUILDERS);
        return () => firm.Game.Tap("ShopMenu_HIRE_BUILDER_1_Buy");
    }

    private static Action Exchange(FirmDriver firm)
    {
        firm.Spin(Spin);
        firm.Ui.LawyerGachaMenuController.OnHireButtonClicked();
        firm.Play(1);
        // Single throws unless the firm has exactly one lawyer, so this needs a firm that hasn't
        // hired yet.
        var lawyer = firm.Get<LawyersSystem>().HiredLawyers.Values.Single();
        return () => firm.Get<UILawyerAdapter>().FireLawyer(lawyer);
    }

    private static Action ClaimTierPrize(FirmDriver firm, int prize)
    {
        var tier = firm.Room<OfficeRoomController>(Office).Improvements;
        firm.ImproveUntil(tier, tier.GetProgressPrizes()[prize]);
        // Marks the earlier prizes as given, so that the wanted one is next: 1 for prize 2, and
        // -1, meaning none, for prize 0.
        tier.SetLastPrizeGiven(prize - 1);
        return () => firm.Get<UIImprovementsAdapter>().ClaimPendingPrize(firm.Room<OfficeRoomController>(Office).Improvements);
    }

    private static Action ClaimQuest(FirmDriver firm)
    {
        firm.HireStaff("RECEPTION_BOOTH_01");
        // Hiring for the reception is what completes a quest here; the rest relies on one being
        // found.
        var quest = firm.Get<ZodQuestSystem>().IsAnyQuestCompleted()!;
        firm.Ui.QuestsMenuController.ShowMenu();
        return () => firm.Ui.QuestsMenuController.OnClaimQuestButtonClick(quest);
    }

    private static Action ClaimFirmQuest(FirmDriver firm)
    {
        var quest = firm.Get<ZodQuestSystem>().ActiveMainQuestGroup!.Quests.Values.First();
        // Adds the goal to the statistic the quest counts, not to the firm's money, so the balance
        // holds no trace of the preparation.
        firm.Get<CurrencyStatistic>().AddToAccumulatedAmount(quest.StaticModel.GoalValue[0], CurrencyService.MONEY_CURRENCY);
        return () => firm.Get<UIQuestsAdapter>().ClaimQuest(quest, firm.Ui.QuestsMenuController);
    }

    private static Action ClaimSeasonPrize(FirmDriver firm, string type)
    {
        firm.StartSeason();
        // Step 3 must be far enough for the first prize of each type asked for, since the action
        // claims that prize at once.
        firm.ReachSeasonStep(3);
        firm.ClearTheScreen();
        var prize = firm.Season.Model.Prizes.First(prize => prize.Type == type);
        return () => firm.Season.TryClaimPrize(prize);
    }

    private static Action CollectEmergency(FirmDriver firm)
    {
        var emergencies = new EmergencyDriver(firm);
        emergencies.Open();
        emergencies.Win("SMALL_WEDDING");
        // Opening the menu belongs to the preparation; only the Collect button sends the calls.
        firm.Game.Tap("Hud_Emergency");
        return () => firm.Game.Tap("EmergenciesMenu_Collect");
    }
}
