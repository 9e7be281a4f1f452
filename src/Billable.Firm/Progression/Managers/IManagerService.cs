/*
 * Declares how managers are hired, fired, saved and asked for their bonuses. Load belongs before
 * InitializeScene, which shows characters by the list held at that moment.
 */
namespace Billable.Firm.Progression.Managers;

/// <summary>The managers that the firm owns.</summary>
public interface IManagerService
{
    void Initialize();

    void InitializeScene(ManagersView managersView);

    void Dispose();

    void Load(ManagerServicePersistentModel? model);

    ManagerServicePersistentModel Save();

    void HireManager(string managerId);

    void FireManager(string managerId);

    float GetUnlockedManagerBonusByType(string type);

    int GetUnlockedManagerCountByType(string type);

    float GetManagerMaxBonusByType(string type);

    bool HasManager(string managerId);
}
