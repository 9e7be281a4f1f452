/*
 * Builds a controller for each investigation in the design and keeps them by id, whatever building
 * they belong to. Initialize creates them, links children to parents, raises bonuses that have
 * fallen behind and subscribes to the number of investigators; Dispose drops the controllers and
 * the subscription. LoadPersistentData fills in only controllers that already exist, so it has to
 * follow Initialize. Tick passes time on to all of them, while FindFirst and FindAll look only at
 * the city chosen in Initialize.
 */
using System.Diagnostics.CodeAnalysis;
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Firm.Data.Design;
using Billable.Firm.Data.Statistics;
using Billable.Firm.Progression.Bonuses;
using Billable.Framework.GameData.Users;
using Billable.Modules.Cities;

namespace Billable.Firm.Progression.Investigations;

/// <summary>
/// The research tree. Look-ups by id see every building's investigations; searches see only the loaded building's.
/// </summary>
public interface IInvestigationSystem
{
    void Initialize(int cityLevel);

    void Dispose();

    void Tick(float deltaTime);

    /// <summary>The research of every building.</summary>
    InvestigationSystemPersistentModel GeneratePersistentData();

    InvestigationSystemPersistentModel GeneratePersistentData(string cityId);

    void LoadPersistentData(InvestigationSystemPersistentModel? record);

    bool IsAnyInvestigationInProgress([NotNullWhen(true)] out InvestigationController? investigation);

    bool IsInvestigationUnlocked(string id);

    InvestigationController? Find(string id);

    InvestigationController? FindFirst(Func<InvestigationController, bool> filter);

    List<InvestigationController> FindAll(Func<InvestigationController, bool> filter);
}

/// <inheritdoc/>
public sealed class InvestigationSystem : IInvestigationSystem
{
    // The same gains, added up in another order, differ by less.
    private const float RoundingError = 0.001f;

    [Inject]
    private readonly RuvAdevOzorudOvezo _design = null!;

    [Inject]
    private readonly ICitySystem _cities = null!;

    [Inject]
    private readonly UserController _user = null!;

    [Inject]
    private readonly InvestigationEventsListener _listener = null!;

    [Inject]
    private readonly ZodStatisticsService _statistics = null!;

    [Inject]
    private readonly BonusesSystem _bonuses = null!;

    [Inject]
    private readonly Injector _injector = null!;

    /// <summary>
    /// Keeps the order in which the design lists the rows, and the searches return their results in
    /// that order.
    /// </summary>
    private readonly OrderedDictionary<string, InvestigationController> _investigations = [];
    private IDisposable? _investigatorsSubscription;
    /// <summary>
    /// Null when no city has the given level. The searches then match only items whose own
    /// VendrelRelated is null.
    /// </summary>
    private string? _cityId;

    public void Initialize(int cityLevel)
    {
        // Clears what an earlier call left, so a second Initialize does not report every id as a
        // duplicate or add a second subscription.
        Dispose();
        _cityId = _cities.FindCity(cityLevel)?.Model.StaticModel.Id;
        foreach (var row in _design.Investigations.Values)
        {
            if (_investigations.ContainsKey(row.Id))
                Log.Error($"Overwriting existent investigation. Check statics for duplicated id: {row.Id}");
            // The indexer replaces where Add would throw, so after a duplicate id the later row
            // wins and the game still starts.
            _investigations[row.Id] = _injector.Inject(new InvestigationController(new InvestigationModel(row)));
        }

        // This needs a second pass, because a row may name a parent that the design lists after
        // it.
        foreach (var child in _investigations.Values)
            AddParents(child);
        RaiseBonuses();
        // Subscribing comes last, so the listener is called only once the tree is complete.
        _investigatorsSubscription = _user.SubscribeLocal(
            InvestigatorsCurrencyController.CURRENCY_ID,
            _listener.OnInvestigatorsAmountChanged
        );
    }

    public void Dispose()
    {
        _investigations.Clear();
        // On the first Initialize, or after an earlier Dispose, there is no subscription and null
        // is passed.
        _user.UnSubscribeLocal(_investigatorsSubscription);
        _investigatorsSubscription = null;
    }

    public void Tick(float deltaTime)
    {
        // Time passes in every building, not just the loaded one. Changing the dictionary during
        // this loop would throw, so a controller's Tick must not lead back to Initialize or
        // Dispose.
        foreach (var investigation in _investigations.Values)
            investigation.Tick(deltaTime);
    }

    public InvestigationSystemPersistentModel GeneratePersistentData() =>
        new() { Investigations = [.. _investigations.Values.Select(item => item.GeneratePersistentData())] };

    /// <summary>
    /// Works for any building, since the city is given by the caller and not taken from _cityId.
    /// </summary>
    public InvestigationSystemPersistentModel GeneratePersistentData(string cityId) =>
        new() { Investigations = [.. Of(cityId).Select(item => item.GeneratePersistentData())] };

    /// <summary>
    /// A null record changes nothing. Saved entries whose id is not in the design are skipped, and
    /// controllers without a saved entry keep the state they have.
    /// </summary>
    public void LoadPersistentData(InvestigationSystemPersistentModel? record) =>
        record?.Investigations.ForEach(saved => Find(saved.Id ?? "")?.LoadPersistentData(saved));

    public bool IsAnyInvestigationInProgress([NotNullWhen(true)] out InvestigationController? investigation)
    {
        foreach (var candidate in _investigations.Values)
        {
            // The look-up covers all buildings, so research running in another one is found too.
            // If several are running, the first in design order is returned.
            if (!candidate.Model.InProgress)
                continue;

            investigation = candidate;
            return true;
        }

        investigation = null;
        return false;
    }

    /// <summary>
    /// An unknown id gives false, the same answer as for a locked investigation.
    /// </summary>
    public bool IsInvestigationUnlocked(string id) => Find(id)?.Model.IsUnlocked ?? false;

    public InvestigationController? Find(string id) => _investigations.GetValueOrDefault(id);

    public InvestigationController? FindFirst(Func<InvestigationController, bool> filter) => Of(_cityId).FirstOrDefault(filter);

    public List<InvestigationController> FindAll(Func<InvestigationController, bool> filter) => [.. Of(_cityId).Where(filter)];

    private IEnumerable<InvestigationController> Of(string? cityId) =>
        _investigations.Values.Where(item => item.Model.VendrelRelated == cityId);

    /// <summary>Gives a firm what its research has come to bring since it was finished, as when an earlier release had it bring less.</summary>
    private void RaiseBonuses()
    {
        // The statistics decide what is finished, not the models, because LoadPersistentData has
        // not yet restored the models just created. Rows of every building are included.
        var finished = _design.Investigations.Values.Where(row => _statistics.IsInvestigationFinished(row.Id));
        foreach (var gains in finished.GroupBy(static row => row.StatisticId))
        {
            // Rows with the same StatisticId feed one global bonus, so they are added up before
            // the comparison.
            var name = BonusesSystem.GetBonusName(gains.Key, eBonusesType.GLOBAL);
            var due = gains.Sum(static row => row.StatisticValue);
            // Bonuses are only ever raised here. If two finished rows bring 0.1 and 0.25, the sum
            // due is 0.35: a bonus of 0.25 is set to 0.35, while one of 0.5 stays as it is.
            if (due > _bonuses.GetBonus(name) + RoundingError)
                _bonuses.SetToBonus(name, due);
        }
    }

    private void AddParents(InvestigationController child)
    {
        foreach (var parentId in child.Model.StaticModel.ParentIds)
        {
            // A missing parent costs only this one link; the child's other parents are still
            // added.
            if (Find(parentId) is { } parent)
                child.AddParent(parent);
            else
                Log.Error($"Invalid parent in statics. Parent id ={parentId}. Child id ={child.Model.Id}.");
        }
    }
}
