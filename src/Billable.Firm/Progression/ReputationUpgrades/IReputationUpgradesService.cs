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
