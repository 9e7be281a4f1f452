using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Firm.Data.Globals;
using Billable.Firm.People.Staff;
using Billable.Firm.Progression.Bonuses;
using Billable.Firm.Rooms.Emergencies;
using Billable.Firm.Rooms.StaffedRooms;
using Billable.Firm.Ui.Kit.Formats;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Colours;
using Billable.Framework.Ui.Formatting;
using static Billable.Firm.Rooms.Statistics.ZoneStatsConstants;

namespace Billable.Firm.Rooms.Statistics;

/// <summary>The sums and rows that the providers have in common.</summary>
public abstract class ZoneStatProvider<T>(ZodZoneController zone) : IZoneStatProvider
    where T : ZodZoneController
{
    [Inject]
    private readonly Localizer _texts = null!;

    [Inject]
    private readonly IColorLibrary _colors = null!;

    [Inject]
    private readonly IGlobalsSystem _globals = null!;

    [Inject]
    private readonly EmployeesSystem _employees = null!;

    protected T Zone { get; } = (T)zone;

    [Inject]
    protected ZodBonusesService Bonuses { get; } = null!;

    protected IGlobalsSystem Globals => _globals;

    public abstract List<StatModel> GetZoneStats();

    protected StatModel Stat(string icon, string titleKey, string value) => new(icon, value, _texts.Get(titleKey, TextSheets.Ui));

    /// <summary>With a second figure in its title, to compare the value with.</summary>
    protected StatModel Compared(string icon, string titleKey, string other, string value) =>
        new(icon, value, _texts.Format(titleKey, TextSheets.Ui, other));

    protected StatModel Seats() => Stat(QueueIcon, "UI_STAT_SEATS", Zone.GetActiveChairsCount().ToDotSeparated());

    protected StatModel Load(string icon, string titleKey, int capacity) => Stat(icon, titleKey, capacity.ToDotSeparated());

    protected StatModel Speed(float factor) => Stat(SpeedIcon, "UI_STAT_SPEED", SpeedText(factor));

    /// <summary>A walking speed, beside the one that everybody starts with once it has changed.</summary>
    protected StatModel Pace(float speed, float startingSpeed) =>
        speed == startingSpeed ? Speed(speed) : Compared(SpeedIcon, "UI_STAT_PACE", SpeedText(startingSpeed), SpeedText(speed));

    protected StatModel Chance(string titleKey, float chance) =>
        Stat(ExtraIcon, titleKey, chance.ToPercentageOptionalDecimals(2));

    protected List<TChild> Built<TChild>()
        where TChild : ZodZoneController => Zone.Hierarchy.Find<TChild>(static child => child.IsBuilt);

    protected List<TChild> Staffed<TChild>()
        where TChild : ZodEmployeeZoneController =>
        Built<TChild>().FindAll(static child => child.Employee.AssociatedEmployee is not null);

    protected int Salaries(params IEnumerable<ZodEmployeeZoneController> posts) =>
        posts.Sum(post =>
            post.Employee.AssociatedEmployee is { } worker ? (int)_employees.CalculateSalary(worker.ZodModel.ZodStaticModel) : 0
        );

    /// <summary>How many jobs of that length fit into a game hour. An unbuilt room's jobs have no length.</summary>
    protected float PerHour(float jobSeconds) =>
        jobSeconds > 0 ? _globals.GetInt(VendrelGlobalsConstants.SECONDS_PER_GAME_HOUR) / jobSeconds : 0;

    protected StatModel Rate(string icon, string titleKey, float rate) =>
        Stat(icon, titleKey, RateText(rate.ToDotSeparatedOptionalDecimals(2)));

    /// <summary>Staffed posts over built ones. A bay comes with its crew.</summary>
    protected StatModel Workers()
    {
        var staffed = Staffed<ZodEmployeeZoneController>().Count + Built<EmergenciesParkingSpotController>().Count;
        return Stat(
            WorkersIcon,
            "UI_EMPLOYEES",
            $"{staffed.ToDotSeparated()}/{Built<ZodZoneController>().Count.ToDotSeparated()}"
        );
    }

    /// <summary>The salaries of all the room's posts.</summary>
    protected StatModel Costs() => Cost("UI_STAT_WAGES", Salaries(Staffed<ZodEmployeeZoneController>()));

    /// <summary>The salary of one post, or no row while it is vacant.</summary>
    protected StatModel[] CostOf(ZodEmployeeZoneController post) =>
        post.Employee.AssociatedEmployee is null ? [] : [Cost("UI_STAT_WAGE", Salaries(post))];

    protected StatModel Colored(string icon, string titleKey, string value, string colorKey = NeutralColor) =>
        Stat(icon, titleKey, GetManagementColorFormat(_colors, colorKey, value));

    /// <summary>The two rows that open the management figures of every staffed room.</summary>
    protected StatModel[] Payroll()
    {
        var posts = Staffed<ZodEmployeeZoneController>();
        return
        [
            Colored(MoneyIcon, "UI_COSTS", (-Salaries(posts)).ToDotSeparated(), NegativeColor),
            Colored(WorkersIcon, "UI_EMPLOYEES", posts.Count.ToDotSeparated()),
        ];
    }

    private static string SpeedText(float speed) => speed.ToDotSeparatedOptionalDecimalsWithPrefix("x", 2);

    private StatModel Cost(string titleKey, int salaries) => Stat(MoneyIcon, titleKey, RateText((-salaries).ToDotSeparated()));

    private string RateText(string value) => _texts.Format("CM_PER_MIN_FORMAT", TextSheets.Common, value);
}
