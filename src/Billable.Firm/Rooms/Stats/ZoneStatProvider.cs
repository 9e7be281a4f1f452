/*
 * Gives the providers of this namespace a shared set of row builders and sums over a room's posts.
 * A subclass names the zone type it reads, and its GetZoneStats puts rows together from Rate,
 * Workers, Costs and the like. Those builders rest on Built and Staffed, which search the zone's
 * hierarchy afresh at each call, so the rows follow the state at that moment. The injected
 * services must be in place before rows that use texts, salaries or globals are asked for.
 */
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Firm.Core.Globals;
using Billable.Firm.Hud.Formatting;
using Billable.Firm.Progression.Bonuses;
using Billable.Firm.Rooms.Staffing;
using Billable.Framework.Ui.Colours;
using Billable.Framework.Ui.Formatting;
using static Billable.Firm.Rooms.Stats.ZoneStatsConstants;

namespace Billable.Firm.Rooms.Stats;

/// <summary>The sums and rows that the providers have in common.</summary>
public abstract class ZoneStatProvider<T>(ZodZoneController zone) : IZoneStatProvider where T : ZodZoneController
{
    [Inject] private readonly Localizer _texts = null!;
    [Inject] private readonly IColorLibrary _colors = null!;
    [Inject] private readonly IGlobalsSystem _globals = null!;
    [Inject] private readonly EmployeesSystem _employees = null!;
    [Inject] private readonly ZodBonusesService _bonuses = null!;

    /// <summary>
    /// The cast happens during construction, so a zone of the wrong type throws there and not
    /// later, when the figures are read.
    /// </summary>
    protected T Zone { get; } = (T)zone;

    protected ZodBonusesService Bonuses => _bonuses;

    public abstract List<StatModel> GetZoneStats();

    /// <summary>
    /// Count, Speed and Chance are static because they need no injected service, only number
    /// formatting.
    /// </summary>
    protected static StatModel Count(string icon, int count) => new(icon, count.ToDotSeparated());

    protected static StatModel Speed(float factor) => new(SpeedIcon, factor.ToDotSeparatedOptionalDecimalsWithPrefix("x", 2));

    protected static StatModel Chance(float chance) => new(ExtraIcon, chance.ToPercentageOptionalDecimals(2));

    protected List<TChild> Built<TChild>() where TChild : ZodZoneController => Zone.Hierarchy.Find<TChild>(static child => child.IsBuilt);

    /// <summary>
    /// Narrows Built to posts with an employee. Workers sets this count against
    /// Built&lt;ZodZoneController&gt;, which is not limited to posts that can have one.
    /// </summary>
    protected List<TChild> Staffed<TChild>() where TChild : ZodEmployeeZoneController =>
        Built<TChild>().FindAll(static child => child.Employee.AssociatedEmployee is not null);

    /// <summary>
    /// The cast drops the fraction of each salary before the sum, so two salaries of 10.6 would
    /// give 20, not 21. A vacant post adds 0.
    /// </summary>
    protected int Salaries(params IEnumerable<ZodEmployeeZoneController> posts) => posts.Sum(post =>
        post.Employee.AssociatedEmployee is { } worker ? (int)_employees.CalculateSalary(worker.ZodModel.ZodStaticModel) : 0);

    /// <summary>How many jobs of that length fit into a game hour. An unbuilt room's jobs have no length.</summary>
    protected float PerHour(float jobSeconds) => jobSeconds > 0 ? _globals.GetInt("SECONDS_PER_GAME_HOUR") / jobSeconds : 0;

    /// <summary>
    /// Expects a rate as PerHour gives it: if the global were 60, a job of 8 seconds would come in
    /// as 7.5.
    /// </summary>
    protected StatModel Rate(string icon, float rate) => new(icon, RateText(rate.ToDotSeparatedOptionalDecimals(2)));

    /// <summary>Staffed posts over built ones.</summary>
    protected StatModel Workers() => new(
        WorkersIcon, $"{Staffed<ZodEmployeeZoneController>().Count.ToDotSeparated()}/{Built<ZodZoneController>().Count.ToDotSeparated()}");

    /// <summary>The salaries of all the room's posts.</summary>
    protected StatModel Costs() => Cost(Salaries(Staffed<ZodEmployeeZoneController>()));

    /// <summary>The salary of one post, or no row while it is vacant.</summary>
    protected StatModel[] CostOf(ZodEmployeeZoneController post) => post.Employee.AssociatedEmployee is null ? [] : [Cost(Salaries(post))];

    /// <summary>
    /// Colours the value alone and, unlike the other rows here, carries a title, looked up in the
    /// UI sheet.
    /// </summary>
    protected StatModel Titled(string icon, string titleKey, string value, string colorKey = NeutralColor) =>
        new(icon, GetManagementColorFormat(_colors, colorKey, value), _texts.Get(titleKey, "UI"));

    /// <summary>The two rows that open the management figures of every staffed room.</summary>
    protected StatModel[] Payroll()
    {
        // Fetched once so that the salaries and the head count describe the same posts.
        var posts = Staffed<ZodEmployeeZoneController>();
        return
        [
            Titled(MoneyIcon, "UI_COSTS", $"-{Salaries(posts).ToDotSeparated()}", NegativeColor),
            Titled(WorkersIcon, "UI_EMPLOYEES", posts.Count.ToDotSeparated()),
        ];
    }

    /// <summary>
    /// The minus goes in front of the whole localised text, so Salaries has to hand over a positive
    /// sum.
    /// </summary>
    private StatModel Cost(int salaries) => new(MoneyIcon, $"-{RateText(salaries.ToDotSeparated())}");

    private string RateText(string value) => _texts.Format("CM_PER_MIN_FORMAT", "COMMON", value);
}
