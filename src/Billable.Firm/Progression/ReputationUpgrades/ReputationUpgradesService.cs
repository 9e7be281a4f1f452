/*
 * Holds the upgrades built from the design data, adds up the bonuses of the active ones and tracks
 * which have been seen. Active upgrades tie up reputation points rather than spending them, so the
 * free points are worked out from the flags each time. Initialize must run before
 * LoadPersistentModel, which looks up saved ids in the list it builds. Seen marks live in
 * Preferences, apart from the saved model.
 */
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Engine.Storage;
using Billable.Firm.Data.Design;
using Billable.Firm.Progression.Reputation;

namespace Billable.Firm.Progression.ReputationUpgrades;

/// <summary>The loaded building's reputation upgrades.</summary>
public interface IReputationUpgradesService
{
    IReadOnlyList<ReputationUpgradeController> ReputationUpgrades { get; }

    int GetAvailableReputationPoints();

    float GetBonus(eReputationUpgradeType type, eReputationUpgradeTarget target);

    void Initialize();

    void Dispose();

    void LoadPersistentModel(ReputationUpgradesPersistentModel? model);

    bool IsNewUpgrade(string id);

    /// <summary>Notes every upgrade that is available now as seen.</summary>
    void SaveUpgradesData();

    bool AreThereNewUpgrades();

    ReputationUpgradesPersistentModel GeneratePersistentModel();
}

/// <inheritdoc/>
public sealed class ReputationUpgradesService : IReputationUpgradesService
{
    [Inject]
    private readonly RuvAdevOzorudOvezo _design = null!;

    [Inject]
    private readonly IReputationSystem _reputation = null!;

    [Inject]
    private readonly ReputationUpgradeEventListener _listener = null!;

    [Inject]
    private readonly Preferences _preferences = null!;

    private List<ReputationUpgradeController> _upgrades = [];

    public IReadOnlyList<ReputationUpgradeController> ReputationUpgrades => _upgrades;

    /// <summary>
    /// Evaluated on each use, so it reflects the flags at that moment.
    /// </summary>
    private IEnumerable<ReputationUpgradeModel> Active =>
        _upgrades.Select(upgrade => upgrade.Model).Where(model => model.IsActive);

    /// <summary>
    /// Every upgrade starts switched off; LoadPersistentModel then turns on the saved ones.
    /// </summary>
    public void Initialize() =>
        _upgrades = [
            .. _design.ReputationUpgrades.Values.Select(row => new ReputationUpgradeController(new(row, _reputation), _listener)),
        ];

    public void Dispose() => _upgrades = [];

    /// <summary>
    /// With 5 points at this level and active upgrades costing 2 and 1, 2 points are free. The
    /// result falls below 0 if the level drops while costly upgrades stay on.
    /// </summary>
    public int GetAvailableReputationPoints() =>
        _reputation.GetReputationPoints(_reputation.GetReputationLevel()) - Active.Sum(model => model.Cost);

    /// <summary>
    /// Only an exact match of type and target counts, and matches add up: 10% and 25% give 0.35.
    /// Without a match the result is 0.
    /// </summary>
    public float GetBonus(eReputationUpgradeType type, eReputationUpgradeTarget target)
    {
        var sum = 0f;
        foreach (var upgrade in _upgrades)
        {
            if (upgrade.Model is { IsActive: true, StaticModel: var row } && row.Type == type && row.Target == target)
                sum += row.Extra;
        }

        return sum;
    }

    /// <summary>
    /// Saved ids are checked again, because the design or the level may differ from when they were
    /// saved. Each accepted upgrade lowers the free points for the next, so order matters: with 3
    /// points and two upgrades costing 2, only the first is turned on. A refused id is logged and
    /// skipped.
    /// </summary>
    public void LoadPersistentModel(ReputationUpgradesPersistentModel? model)
    {
        foreach (var id in model?.ActiveUpgrades ?? [])
        {
            if (Find(id) is not { } upgrade)
                Log.Warning($"Reputation upgrade with id {id} not found.");
            else if (GetAvailableReputationPoints() < upgrade.Model.Cost)
                Log.Warning($"Not enough reputation points to enable {id}.");
            else if (upgrade.Model.IsBlocked)
                Log.Warning($"Reputation upgrade with id {id} was active but the current level is not enough. Disabling.");
            else
                upgrade.SetActive(true);
        }
    }

    public ReputationUpgradesPersistentModel GeneratePersistentModel() =>
        new() { ActiveUpgrades = [.. Active.Select(model => model.StaticModel.Id)] };

    /// <summary>
    /// An unknown id is not new.
    /// </summary>
    public bool IsNewUpgrade(string id) => Find(id) is { } upgrade && IsNew(upgrade);

    public bool AreThereNewUpgrades() => _upgrades.Exists(IsNew);

    public void SaveUpgradesData()
    {
        // A blocked upgrade is written as 0, so it counts as new once its rank is reached, even if
        // it had been seen before.
        foreach (var upgrade in _upgrades)
            _preferences.SetInt(upgrade.Model.StaticModel.Id, upgrade.Model.IsBlocked ? 0 : 1);
    }

    /// <summary>
    /// New means available but not yet marked with 1 under its id by SaveUpgradesData.
    /// </summary>
    private bool IsNew(ReputationUpgradeController upgrade) =>
        !upgrade.Model.IsBlocked && _preferences.GetInt(upgrade.Model.StaticModel.Id) != 1;

    private ReputationUpgradeController? Find(string id) => _upgrades.Find(upgrade => upgrade.Model.StaticModel.Id == id);
}
