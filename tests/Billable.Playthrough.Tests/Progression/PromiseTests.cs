/*
 * Obtains each research and each perk in a firm where its effect can be measured, and demands that
 * the matching figures rise. Promises pairs an id or stat with a function that reads a live
 * figure, and AssertKept calls those functions before and after obtaining the thing. The small
 * helpers below supply the figures, and they need a hired courier, lawyers in the offices and a
 * client in the waiting room. A second test checks that research texts name the share they bring,
 * in two languages.
 */
using Billable.Engine.Localisation;
using Billable.Firm.People.Clients;
using Billable.Firm.People.Lawyers.Attributes;
using Billable.Firm.People.Lawyers.Hiring;
using Billable.Firm.People.Staff;
using Billable.Firm.People.Staff.Deliveries;
using Billable.Firm.Progression.Bonuses;
using Billable.Firm.Progression.Investigations;
using Billable.Firm.Progression.Marketing;
using Billable.Firm.Progression.ReputationUpgrades;
using Billable.Firm.Rooms.Deliveries;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.Rooms.Receptions;
using Billable.Firm.Ui.Menus.Investigations;
using Billable.Simulation;

namespace Billable.Playthrough.Tests.Progression;

/// <summary>Perks and research do what their texts promise, measured where a player notices it.</summary>
public sealed class PromiseTests : FirmTest
{
    private static readonly string[] Practices = ["TRAFFIC", "DIVORCE", "HACKING", "DENTIST"];
    private static readonly string[] Documents = ["PARALEGAL", "ARCHIVE", "DETECTIVE", "ANESTHESIA"];

    /// <summary>
    /// Looked up anew on each access, and throws if nobody is waiting.
    /// </summary>
    private ClientController WaitingClient => Get<ClientsSystem>().Clients.First(static client => client.Queue.IsInWaitingRoom);

    /// <summary>
    /// Throws until somebody works at the booth, so the courier must be hired before a figure reads
    /// it.
    /// </summary>
    private DeliveryWorkerController Courier =>
        (DeliveryWorkerController)Firm.Room<DeliveryBoothController>("DELIVERY_BOOTH_01").Employee.AssociatedEmployee!;

    /// <summary>
    /// What must grow with each perk, by its id, and with each research, by the stat that it raises. Times and prices are
    /// negative, since they must fall.
    /// </summary>
    private (string Gain, Func<double> Figure)[] Promises =>
        [
            ("REP_FRONT_DESK", () => -CheckInTime()),
            ("REP_BUS_ADS", () => Clients("TRAFFIC")),
            ("REP_SHORT_CUTS", () => Courier.View!.Speed),
            ("REP_SIGNPOSTS", () => WaitingClient.View!.Speed),
            ("REP_FREE_BISCUITS", Patience),
            ("REP_TRAFFIC_COURT", () => -CaseTime("TRAFFIC")),
            ("REP_WEDDING_FAIRS", () => Clients("DIVORCE")),
            ("REP_PRESTIGE_PAY", () => -Office("TRAFFIC").Lawyer!.GetSalary()),
            ("REP_PRESTIGE_PAY", () => -Get<EmployeesSystem>().CalculateSalary(Courier.ZodModel.ZodStaticModel)),
            ("REP_FAMILY_COURT", () => -CaseTime("DIVORCE")),
            ("REP_POP_UP_ADS", () => Clients("HACKING")),
            ("REP_EXPERT_WITNESS", () => -CaseTime("HACKING")),
            ("REP_ROLLER_SKATES", () => Courier.View!.Speed),
            ("INVESTIGATION_CLIENTS_CREATION_SPEED", () => -Get<MarketingSystem>().GetSecondsBetweenClients()),
            ("WORK_SPEED_RECEPTION", () => -CheckInTime()),
            ("WORK_SPEED_DELIVERY", SpeedOfNextDelivery),
            ("CUSTOMER_TIMEWAIT", Patience),
            ("DISCOUNT_INVESTIGATIONS", () => -Firm.Investigation("H02_PATIENCE").GetUnlockCost()),
            ("QUANTITY_EMPLOYEES_DRAFT", () => NewDraft().DraftCandidates.Count),
            ("DRAFT_UPDATE_TIME", () => -NewDraft().TimeLeft()),
            ("EMPLOYEES_TRAINING_LIMIT", () => Office("TRAFFIC").Lawyer!.CanUpgradeAttribute() ? 1 : 0),
            ("EMPLOYEES_TRAINING_DISCOUNT", () => -Get<TrainingCourses>().Price),
            .. Documents.Select<string, (string, Func<double>)>(document => ($"CAPACITY_{document}", () => Shelves(document))),
            .. Practices.SelectMany<string, (string, Func<double>)>(practice =>
                [
                    ($"PROFITS_{practice}", () => Office(practice).GetReward()),
                    ($"DEPOSIT_{practice}", () => Deposit(practice)),
                    ($"DISCOUNT_IMPROVEMENTS_{practice}OFFICE", () => -ImprovementPrice(practice)),
                    ($"WORK_SPEED_LAWYER_{practice}", () => -CaseTime(practice)),
                ]
            ),
        ];

    [Fact]
    public void EveryPerkAndEveryResearchMakesTheFirmBetterAsItSays()
    {
        // The second building has every practice.
        Firm.Travel(2);
        // The figures read the courier, the lawyers and a waiting client directly, so all of them
        // must be there before the first measurement.
        Firm.HireStaff("DELIVERY_BOOTH_01");
        foreach (var practice in Practices)
            Firm.HireLawyer(Office(practice).Model.Id);
        Firm.PlayUntil(() => Get<ClientsSystem>().Clients.Any(static client => client.Queue.IsInWaitingRoom));

        // What has been obtained stays in force, so each item is measured on top of those before
        // it. An effect already at its limit through earlier items would fail here.
        foreach (var research in Get<IInvestigationSystem>().FindAll(static _ => true))
            AssertKept(research.Model.Id, research.Model.StaticModel.StatisticId, research.FinishInvestigation);
        foreach (var perk in Get<IReputationUpgradesService>().ReputationUpgrades)
            AssertKept(perk.Model.StaticModel.Id, perk.Model.StaticModel.Id, () => perk.SetActive(true));
    }

    [Theory]
    [InlineData(LanguageCode.EN)]
    [InlineData(LanguageCode.ES)]
    public void ResearchNamesTheShareThatItBrings(LanguageCode language)
    {
        // Switched before the descriptions are asked for, so that they come in this language.
        Get<Localizer>().SwitchLanguage(language);
        Firm.Travel(2);

        foreach (var research in Get<IInvestigationSystem>().FindAll(static _ => true))
        {
            // Only values strictly between 0 and 1 are shares: 0.25 must appear as "25%". Whole
            // amounts and zero are passed over.
            if (research.Model.StaticModel.StatisticValue is > 0 and < 1 and var share)
                Assert.Contains($"{share:0%}", Get<UIInvestigationAdapter>().GetInvestigationDescription(research));
        }
    }

    /// <summary>
    /// Obtains one thing and checks that every figure listed under its gain has grown. No time is
    /// played between the two readings, so the difference comes from the thing itself.
    /// </summary>
    private void AssertKept(string id, string gain, Action obtain)
    {
        // One gain may have several figures. REP_PRESTIGE_PAY, for instance, must lower the pay of
        // both lawyers and staff.
        var figures = Promises.Where(promise => promise.Gain == gain).Select(promise => promise.Figure).ToList();
        // A gain without a figure fails, so new perks and research have to be added to Promises.
        // An empty gain is allowed: the thing is still obtained, but nothing is compared.
        Assert.True(figures.Count > 0 || gain == "", $"Nothing here measures {gain}, which {id} promises.");

        var before = figures.ConvertAll(figure => figure());
        obtain();
        var after = figures.ConvertAll(figure => figure());
        // The rise must be strict. A time that falls from 10 to 8 is read as -10 and -8 and
        // passes; an unchanged one fails.
        Assert.True(before.Zip(after).All(pair => pair.First < pair.Second), $"{id} does not do what it says.");
    }

    private OfficeRoomController Office(string practice) => Firm.Room<OfficeRoomController>($"OFFICEROOM_{practice}_01");

    private double CheckInTime() => Firm.Room<ReceptionBoothController>("RECEPTION_BOOTH_01").UsualJobDuration;

    /// <summary>
    /// Leaves out the chance of an instant job, so that only the speed of work moves this figure.
    /// </summary>
    private double CaseTime(string practice) => Office(practice).GetProcedureDuration(includeInstantJobChance: false);

    private double Clients(string practice) => Get<ClientFlow>().GetArrivalsByType()[practice];

    /// <summary>
    /// Measured for whichever client is waiting at the moment of the call.
    /// </summary>
    private double Patience() => Get<IPeopleQueueTimeOutService>().GetCustomTimeOut(WaitingClient);

    private double Deposit(string practice) =>
        Get<ZodBonusesService>().GetAdditionalPercentageProfitOnAssignClient(practice, Office(practice).Model.Id);

    /// <summary>
    /// Takes the office's first improvement as the sample for the discount; throws if the office
    /// has none.
    /// </summary>
    private double ImprovementPrice(string practice)
    {
        var tier = Office(practice).Improvements;
        return tier.GetLevelUpPrice(tier.GetAllImprovements()[0].StaticModel.Id);
    }

    /// <summary>
    /// Anesthesia is kept in RADIOLOGY_01, while the other documents have a room named after them,
    /// such as ARCHIVEROOM_01.
    /// </summary>
    private int Shelves(string document) =>
        Firm.Room(document == "ANESTHESIA" ? "RADIOLOGY_01" : $"{document}ROOM_01").Storage.Capacity;

    /// <summary>
    /// Has the courier work out the speed again before reading it. The perks for couriers are read
    /// without this step, so they must take effect at once.
    /// </summary>
    private double SpeedOfNextDelivery()
    {
        Courier.UpdateSpeed();
        return Courier.View!.Speed;
    }

    /// <summary>
    /// Draws new candidates on every call, so that the number of candidates and the time left
    /// follow the bonuses in force now and not those of an earlier draft.
    /// </summary>
    private LawyerDraftSystem NewDraft()
    {
        var draft = Get<LawyerDraftSystem>();
        draft.GenerateCandidates();
        return draft;
    }
}
