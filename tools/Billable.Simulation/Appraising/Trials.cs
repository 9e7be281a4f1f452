/*
 * Lists the trials that show whether supporting purchases, perks and skills still pay. Each pairs
 * two conditions for copies of the same firm, one with the thing and one without. For what was
 * bought, the first copy is left alone and the second loses it; for a skill, both copies lack some
 * help and only the first casts. Building the list touches no firm: the changes are delegates that
 * run when a condition is applied to a copy.
 */
using Billable.Firm.Data.Design;
using Billable.Firm.People.Staff;
using Billable.Firm.People.Staff.Deliveries;
using Billable.Firm.Progression.Bonuses;
using Billable.Firm.Progression.Investigations;
using Billable.Firm.Progression.ReputationUpgrades;
using Billable.Firm.Progression.Skills;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.StaffedRooms;
using Billable.Firm.World.Buildings;
using Billable.Modules.Zones;
using static Billable.Firm.Progression.Bonuses.ZodBonusesConstants;
using static Billable.Firm.Progression.Skills.eSkillType;

namespace Billable.Simulation.Appraising;

/// <summary>What serves the offices rather than earning money itself, and so could come to be worth nothing.</summary>
public static class Trials
{
    /// <summary>
    /// These conditions must stay above All. Static initializers run in the order they are written,
    /// so the list would otherwise be built from nulls.
    /// </summary>
    private static readonly Condition AsItIs = new(static _ => { });
    /// <summary>
    /// Leaves only the desk numbered 1 staffed, so that a skill which helps out there has a
    /// shortage to make up for. The two conditions below do the same for couriers and document
    /// desks.
    /// </summary>
    private static readonly Condition OneFrontDesk = new(static firm => Vacate(firm, "RECEPTION_BOOTH", from: 2));
    private static readonly Condition OneCourier = new(static firm => Vacate(firm, "DELIVERY_BOOTH", from: 2));
    private static readonly Condition OneDocumentDesk = new(static firm => Vacate(firm, "STATION", from: 2));

    public static IReadOnlyList<Trial> All { get; } =
    [
        Bought("front desks 3 and 4", static firm => Vacate(firm, "RECEPTION_BOOTH", from: 3)),
        Bought("couriers 3 and 4", static firm => Vacate(firm, "DELIVERY_BOOTH", from: 3)),
        Bought("document desks 2 and 3", static firm => Vacate(firm, "STATION", from: 2)),
        Bought("faster check-ins", static firm => Forget(firm, RECEPTION_WORK_SPEED, INVESTIGATION_WORK_SPEED_RECEPTION)),
        Bought("faster document desks", static firm => Forget(firm, PRODUCTION_WORK_SPEED, INSTANTANEOUS_PRODUCTION)),
        Bought("faster couriers", static firm => Forget(firm, DELIVERY_MOVEMENT_SPEED, INVESTIGATION_WORK_SPEED_DELIVERY)),
        Bought("shelves and satchels", static firm => Forget(firm, STORAGE_CAPACITY)),
        Bought("chairs", static firm => Forget(firm, UPGRADE_QUEUE_LAWYER_OFFICE, UPGRADE_QUEUE_RECEPTION)),
        Bought(
            "patience",
            static firm =>
                Forget(firm, INVESTIGATION_CUSTOMER_TIMEWAIT, WAITING_TIME_CLIENTS_OFFICE, WAITING_TIME_CLIENTS_RECEPTION)
        ),
        Bought("advertising", static firm => ForgetAdvertising(firm)),
        Perk("FRONT_DESK"),
        Perk("FREE_BISCUITS"),
        Perk("BUS_ADS"),
        Perk("WEDDING_FAIRS"),
        Perk("POP_UP_ADS"),
        Won(FASTER_WORKERS, OneFrontDesk),
        Won(PREMIUM_MEDICINE, AsItIs),
        Won(QUICK_ANALYSIS, OneFrontDesk),
        Won(SKILLFUL_TREATMENT, OneCourier),
        Won(INSTANT_DELIVERY, OneDocumentDesk),
        Won(GENERATE_DOCUMENTS, OneDocumentDesk),
        Won(ORGANIZED_TRANSPORT, OneCourier),
        Won(LIGHTING_SQUAD, OneCourier),
    ];

    /// <summary>
    /// The stored firm is taken to own the thing already, so its worth shows in what is lost when
    /// it is taken away.
    /// </summary>
    private static Trial Bought(string name, Action<FirmDriver> takeAway) => new(name, AsItIs, new Condition(takeAway));

    /// <summary>
    /// First throws if no upgrade has the id, so a misspelt key fails the run rather than comparing
    /// two equal firms.
    /// </summary>
    private static Trial Perk(string key) =>
        Bought(
            $"perk {key}",
            firm => firm.Get<IReputationUpgradesService>().ReputationUpgrades.First(perk => IsNamed(perk, key)).SetActive(false)
        );

    /// <param name="lacking">A firm that lacks what the skill helps out with.</param>
    private static Trial Won(eSkillType skill, Condition lacking) =>
        new($"skill {skill}", lacking with { Skill = skill }, lacking);

    private static bool IsNamed(ReputationUpgradeController perk, string key) => perk.Model.StaticModel.Id == $"REP_{key}";

    private static void Vacate(FirmDriver firm, string kind, int from)
    {
        foreach (var station in firm.Get<IZonesSystem>().Find<ZodEmployeeZoneController>(room => room.Model.Id.Contains(kind)))
        {
            // Reads the number from the last character of the id: one that ends in 3 gives '3' -
            // '0' = 3, which a from of 2 or 3 vacates and a from of 4 would keep. This works for
            // single digits only.
            if (station.Model.Id[^1] - '0' >= from)
                station.Employee.FireEmployee();
        }
    }

    /// <summary>Undoes the improvements and the research that raised a stat.</summary>
    private static void Forget(FirmDriver firm, params string[] stats)
    {
        var bonuses = firm.Get<BonusesSystem>();
        var ids = firm.Get<IVendrelDependantDataProvider>();
        var rooms = firm.Get<IZonesSystem>().Find<ZodZoneController>(static _ => true);
        foreach (var stat in stats)
        {
            // A stat can be raised under three kinds of name: globally by its own, globally by the
            // id for the current vendrel, and locally in each room. All of them are set to 0,
            // since one left over would keep part of the improvement in the copy that should lack
            // it.
            bonuses.SetToBonus(BonusesSystem.GetBonusName(stat, eBonusesType.GLOBAL), 0);
            bonuses.SetToBonus(BonusesSystem.GetBonusName(ids.GetIdByCurrentVendrel(stat), eBonusesType.GLOBAL), 0);
            foreach (var room in rooms)
                bonuses.SetToBonus(BonusesSystem.GetBonusName(stat, eBonusesType.LOCAL, room.Model.Id), 0);
        }

        // Chairs and courier speeds are refreshed once all the stats are cleared, so that they
        // follow the zeroed bonuses. Without this the copy could go on with the chairs and speeds
        // it had before.
        rooms.ForEach(static room => room.UpdateChairs());
        firm.Get<EmployeesSystem>()
            .Find<DeliveryWorkerController>(static _ => true, includeTemporaryWorkers: false)
            .ForEach(static courier => courier.UpdateSpeed());
    }

    // New practices raise the same stat.
    private static void ForgetAdvertising(FirmDriver firm)
    {
        // Adds up only the advertising research that is unlocked. A row whose investigation isn't
        // found fails the pattern and is left out, and with none unlocked the sum is 0 and the
        // bonus stays as it is.
        var gained = firm.Get<RuvAdevOzorudOvezo>()
            .Investigations.Values.Where(row => row.Id.Contains("ADVERTISING"))
            .Where(row => firm.Get<IInvestigationSystem>().Find(row.Id) is { Model.IsUnlocked: true })
            .Sum(static row => row.StatisticValue);
        var name = BonusesSystem.GetBonusName(INVESTIGATION_CLIENT_CREATION_SPEED, eBonusesType.GLOBAL);
        // Subtracts the share instead of setting the bonus to 0 as Forget does: if advertising
        // gave 25 of 40, the other 15 must remain, or the trial would blame advertising for losing
        // them too.
        firm.Get<BonusesSystem>().AddToBonus(name, -gained);
    }
}
