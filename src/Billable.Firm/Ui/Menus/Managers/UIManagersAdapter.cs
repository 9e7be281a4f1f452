/*
 * Turns manager data into names, icons and descriptions, and answers which managers a shop pack
 * holds or would add. Packs list managers by id; GetManagers resolves those ids through the design
 * data, and the other pack queries that return managers build on it. Ownership comes from the
 * manager service, which also does the hiring. Descriptions for one manager and for a group share
 * one formatter, so both word and round a value alike.
 */
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Ui;
using Billable.Firm.Data.Design;
using Billable.Firm.LiveOps.Shop;
using Billable.Firm.Progression.Managers;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Formatting;

namespace Billable.Firm.Ui.Menus.Managers;

/// <summary>Names, pictures and describes managers, and hires those that come in a pack.</summary>
public sealed class UIManagersAdapter
{
    public const string LOCALIZATION_EXCEL_SHEET = "MANAGERS";

    [Inject]
    private readonly IManagerService _managers = null!;

    [Inject]
    private readonly RuvAdevOzorudOvezo _design = null!;

    [Inject]
    private readonly Localizer _texts = null!;

    /// <summary>
    /// Passes on each id in the pack's order, including those of managers already hired. A pack
    /// without managers does nothing.
    /// </summary>
    public void TryHireInAppManagers(ZodInAppStaticModel pack) => Array.ForEach(pack.Managers ?? [], _managers.HireManager);

    /// <summary>
    /// One hired manager is enough. A pack with no managers, or a null list, gives false.
    /// </summary>
    public bool HasAnyInAppManager(ZodInAppStaticModel pack) => pack.Managers?.Any(_managers.HasManager) ?? false;

    /// <summary>
    /// The first one that the design data knows, which need not be the first id in the pack. Null
    /// if there is none.
    /// </summary>
    public ZodManagerStaticModel? GetFirstInAppManager(ZodInAppStaticModel pack) => GetAllInAppManagers(pack).FirstOrDefault();

    public string GetManagerName(ZodManagerStaticModel manager) => Text($"MN_{manager.Id}_NAME");

    public string GetManagerPrefix(ZodManagerStaticModel manager) => Text($"MN_{manager.Id}_PREFIX");

    public string GetManagerQuote(ZodManagerStaticModel manager) => Text($"MN_{manager.Id}_QUOTE");

    /// <summary>
    /// Taken from the general UI sheet by gender, unlike the name, prefix and quote, which come
    /// from the managers' sheet by id.
    /// </summary>
    public string GetManagerHiredLabel(ZodManagerStaticModel manager) => _texts.Get($"UI_HIRED_{manager.Gender}", TextSheets.Ui);

    public Sprite GetManagerIcon(ZodManagerStaticModel manager) => new($"family_{manager.Id.ToLowerInvariant()}");

    /// <summary>
    /// Ids that the design data doesn't know are dropped without an error, so the list can be
    /// shorter than the input. The order is kept, a repeated id gives a repeated manager, and null
    /// gives an empty list.
    /// </summary>
    public List<ZodManagerStaticModel> GetManagers(IEnumerable<string?>? managerIds) =>
        [.. (managerIds ?? []).Select(id => _design.GetManager(id ?? "")).OfType<ZodManagerStaticModel>()];

    public List<ZodManagerStaticModel> GetAllInAppManagers(ZodInAppStaticModel pack) => GetManagers(pack.Managers);

    /// <summary>Those whom buying the pack would add, and so the only ones that its card may promise.</summary>
    public List<ZodManagerStaticModel> GetManagersToHire(ZodInAppStaticModel pack) =>
        GetAllInAppManagers(pack).FindAll(manager => !_managers.HasManager(manager.Id));

    /// <summary>
    /// Counts only managers still to be hired, so it is 0 once the player has all those of this
    /// type in the pack.
    /// </summary>
    public float SumManagersOfType(string type, ZodInAppStaticModel pack) => Sum(GetManagersToHire(pack), type);

    public string GetManagerDescription(ZodManagerStaticModel manager) =>
        GetManagerDescriptionInternal(manager.Type, manager.Value);

    /// <summary>
    /// Adds up whichever managers it is given, hired or not, so the caller has to filter them
    /// first.
    /// </summary>
    public string GetManagersTotalDescription(IEnumerable<ZodManagerStaticModel> managers, string type) =>
        GetManagerDescriptionInternal(type, Sum(managers, type));

    /// <summary>
    /// Null for an unknown or missing type. A new type needs a case here and in
    /// GetManagerDescriptionInternal.
    /// </summary>
    public Sprite? GetManagerTypeIcon(string? type) =>
        type switch
        {
            ManagersService.NO_ADS_TYPE => new Sprite("icon_no_videos"),
            ManagersService.OFFLINE_TYPE => new Sprite("icon_clock"),
            ManagersService.PROFITS_TYPE => new Sprite("icon_money"),
            ManagersService.CAPACITY_TYPE => new Sprite("icon_vault"),
            ManagersService.SEASON_POINTS_TYPE => new Sprite("icon_reward_points"),
            _ => null,
        };

    /// <summary>
    /// Looks at all managers in the design data and not at one pack. If none has this type, the
    /// answer is true.
    /// </summary>
    public bool HasAllManagersOfType(string managerType) =>
        _design.Managers.Values.All(manager => manager.Type != managerType || _managers.HasManager(manager.Id));

    private static float Sum(IEnumerable<ZodManagerStaticModel> managers, string type) =>
        managers.Where(manager => manager.Type == type).Sum(manager => manager.Value);

    /// <summary>
    /// Rounds before the cast, so a product that floats leave just under 15 reads 15, where the
    /// cast alone would give 14. Exact halves go to the even number: 12.5 gives 12.
    /// </summary>
    private static string Whole(float value) => ((int)MathF.Round(value)).ToDotSeparated();

    /// <summary>
    /// The type decides the unit of the value. Profits and capacity are fractions, so 0.25 reads
    /// 25; offline values are used as they are, rounded to a whole; season points keep up to two
    /// decimals. The text for no ads ignores the value, and an unknown type gives empty text.
    /// </summary>
    private string GetManagerDescriptionInternal(string? type, float value) =>
        type switch
        {
            ManagersService.NO_ADS_TYPE => Text("NOADS_MANAGER_DESC_SHORT"),
            ManagersService.OFFLINE_TYPE => Text("OFFLINE_MANAGER_DESC", Whole(value)),
            ManagersService.PROFITS_TYPE => Text("PROFITS_MANAGER_DESC", Whole(value * 100)),
            ManagersService.CAPACITY_TYPE => Text("CAPACITY_MANAGER_DESC", Whole(value * 100)),
            ManagersService.SEASON_POINTS_TYPE => Text("SEASON_POINTS_MANAGER_DESC", value.ToDotSeparated("#,0.##")),
            _ => "",
        };

    private string Text(string key, params ReadOnlySpan<object?> values) => _texts.Format(key, LOCALIZATION_EXCEL_SHEET, values);
}
