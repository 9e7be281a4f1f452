using System.Diagnostics.CodeAnalysis;

namespace Billable.Firm.Progression.Investigations;

/// <summary>
/// The research tree. Look-ups by id see every building's investigations; searches see only the loaded building's.
/// </summary>
public interface IInvestigationSystem
{
    void Initialize(int cityLevel);

    void Dispose();

    void Tick(float deltaTime);

    InvestigationSystemPersistentModel GeneratePersistentData(string cityId);

    void LoadPersistentData(InvestigationSystemPersistentModel? record);

    bool IsAnyInvestigationInProgress([NotNullWhen(true)] out InvestigationController? investigation);

    bool IsInvestigationUnlocked(string id);

    InvestigationController? Find(string id);

    InvestigationController? FindFirst(Func<InvestigationController, bool> filter);

    List<InvestigationController> FindAll(Func<InvestigationController, bool> filter);
}
