/*
 * Builds the saved currencies of the loaded building from the design data, and puts them and the
 * three account balances within reach of the rest of the game. Initialize comes first, since it
 * fills the dictionary that the other methods read. LoadPersistentData then hands each saved
 * record to its controller, and GeneratePersistentData collects the records again for a save. The
 * account controllers stand outside that dictionary, so they are neither saved nor cleared here.
 */
using Billable.Engine.Injection;
using Billable.Firm.Data.Design;
using Billable.Firm.People.Lawyers.Gacha;
using Billable.Firm.Progression.Investigations;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Modules.Currencies;

namespace Billable.Firm.Economy.Currencies;

/// <summary>Holds the currencies of the loaded building.</summary>
public interface ICurrencyService
{
    IPremiumCurrencyController GemsController { get; }
    ZodCurrencyController MoneyController { get; }
    LawyerTokenController LawyerTokenController { get; }
    InvestigatorsCurrencyController InvestigatorsCurrencyController { get; }

    void Initialize();

    void Dispose();

    ICurrencyController? GetCurrencyController(string id);

    OrderedDictionary<string, CurrencySaveModel> GeneratePersistentData();

    void LoadPersistentData(OrderedDictionary<string, CurrencySaveModel> records);
}

/// <summary>Makes one controller for every primary resource that is not premium, afresh for each building.</summary>
public sealed class CurrencyService : ICurrencyService, IPurse
{
    public const string MONEY_CURRENCY = "money";
    public const string GEMS_CURRENCY = "gems";
    public const string TOKENS_CURRENCY = "teachertoken";

    [Inject]
    private readonly Injector _injector = null!;

    [Inject]
    private readonly RuvAdevOzorudOvezo _design = null!;

    [Inject]
    private readonly MoneyCapacityService _moneyCapacity = null!;

    private readonly OrderedDictionary<string, ZodCurrencyController> _currencies = [];

    // These three only read the account, so they outlive a building.
    public IPremiumCurrencyController GemsController => field ??= _injector.Create<GemsController>();
    public LawyerTokenController LawyerTokenController => field ??= _injector.Create<LawyerTokenController>();
    public InvestigatorsCurrencyController InvestigatorsCurrencyController =>
        field ??= _injector.Create<InvestigatorsCurrencyController>();

    /// <summary>
    /// Throws while the dictionary has no money entry, as before Initialize or after Dispose.
    /// GetCurrencyController gives null in that case.
    /// </summary>
    public ZodCurrencyController MoneyController => _currencies[MONEY_CURRENCY];

    public void Initialize()
    {
        _currencies.Clear();
        foreach (var (id, resource) in _design.Resources)
        {
            // A resource skipped here gets no entry, so GetCurrencyController returns null for its
            // id and a saved record under that id is passed over.
            if (resource.Premium || !resource.IsPrimary)
                continue;

            // Money alone is bounded by the vault. The other currencies get a capacity of -1,
            // which counts as no limit.
            ICurrencyCapacityService capacity = id == MONEY_CURRENCY ? _moneyCapacity : new DefaultCurrencyCapacityService();
            _currencies[id] = _injector.Inject(new ZodCurrencyController(id, capacity));
            _currencies[id].SetAmount(resource.Initial);
        }
    }

    public void Dispose() => _currencies.Clear();

    public ICurrencyController? GetCurrencyController(string id) => _currencies.GetValueOrDefault(id);

    /// <summary>
    /// Gems and tokens are whole numbers set against a fractional price, so 5 gems cover a price of
    /// 5 but not 5.5. Every other value of the enum is judged as money, and nothing is affordable
    /// while no money controller exists.
    /// </summary>
    public bool CanAfford(eCurrencyType currency, double price) =>
        currency switch
        {
            eCurrencyType.GEMS => price <= GemsController.GetPremiumAmount(),
            eCurrencyType.TOKENS => price <= LawyerTokenController.GetPremiumAmount(),
            _ => GetCurrencyController(MONEY_CURRENCY)?.CanAffordCurrencyPrice(price) ?? false,
        };

    public OrderedDictionary<string, CurrencySaveModel> GeneratePersistentData() =>
        new(_currencies.Select(pair => KeyValuePair.Create<string, CurrencySaveModel>(pair.Key, pair.Value.Save())));

    public void LoadPersistentData(OrderedDictionary<string, CurrencySaveModel> records)
    {
        // Goes by the records, not the controllers: a currency without a record keeps the amount
        // that Initialize gave it.
        foreach (var (id, record) in records)
            _currencies.GetValueOrDefault(id)?.Load(record);
    }
}
