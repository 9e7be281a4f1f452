namespace Billable.Firm.Progression.Reputation;

/// <summary>The firm's reputation level, which follows from its stars.</summary>
public interface IReputationSystem
{
    int MaxLevel { get; }

    void Initialize();

    void Dispose();

    void Refresh();

    ReputationLevel GetReputationLevel();

    float GetBaseSalary(ReputationLevel level);

    int GetRequiredAmountFromLevelToLevel(int fromLevel, int toLevel);

    int GetReputationPoints(ReputationLevel level);
}
