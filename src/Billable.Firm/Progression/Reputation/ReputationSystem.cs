/*
 * Derives the reputation level from the star count and the reputation table, and stores no level
 * of its own beyond the last one seen. Refresh compares that one with a new result and tells the
 * listener about a new level or a visible step in progress. Salaries and points are looked up by
 * level in the same table.
 */
using Billable.Engine.Injection;
using Billable.Firm.Progression.Prestige;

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

/// <inheritdoc/>
public sealed class ReputationSystem : IReputationSystem
{
    /// <summary>
    /// A share of one level: with 20 stars to the next level, one star moves progress by 0.05 and
    /// is reported.
    /// </summary>
    private const float NoticeableProgress = 0.01f;

    [Inject]
    private readonly ReputationEventsListener _listener = null!;

    [Inject]
    private readonly IReputationRepository _repository = null!;

    [Inject]
    private readonly IPrestigeService _prestige = null!;

    private ReputationLevel? _reported;

    public int MaxLevel => Table.MaxLevel;

    private ReputationStaticModel Table => _repository.GetReputationStaticModel();

    /// <summary>
    /// Forgets the last level, so that the first Refresh after loading does not take the loaded
    /// state for a change.
    /// </summary>
    public void Initialize() => _reported = null;

    public void Dispose() => _listener.Dispose();

    /// <summary>Reports a change since the last call. The first call after start-up only takes note.</summary>
    public void Refresh()
    {
        var before = _reported;
        var now = GetReputationLevel();
        _reported = now;
        if (before is not { } previous)
            return;
        if (previous.Level != now.Level)
            _listener.OnReputationLevelChanged(now);
        else if (Math.Abs(previous.NormalizedProgress - now.NormalizedProgress) > NoticeableProgress)
            _listener.OnReputationProgressChanged(now);
    }

    /// <summary>
    /// Recounts the stars first, so the result never rests on an old count. With StarsRequired 10,
    /// 15, 25 the levels start at 0, 5 and 15; 8 stars give level 1, 3 gained of 10, progress 0.3.
    /// </summary>
    public ReputationLevel GetReputationLevel()
    {
        _prestige.RefreshPrestige();
        var stars = _prestige.CurrentPrestige;
        var level = 0;
        // Stops at the first level not yet reached, so StarsRequired must be in ascending order.
        while (level < MaxLevel && Start(level + 1) <= stars)
            level++;
        var gained = stars - Start(level);
        var span = GetRequiredAmountFromLevelToLevel(level, level + 1);
        // At the top level the span is 0, because At clamps the next level to the last entry; the
        // fixed 1 avoids dividing by it.
        return new ReputationLevel(level, level >= MaxLevel ? 1 : (float)gained / span, gained, span);
    }

    public float GetBaseSalary(ReputationLevel level) => At(Table.BaseSalary, level.Level);

    public int GetRequiredAmountFromLevelToLevel(int fromLevel, int toLevel) => Start(toLevel) - Start(fromLevel);

    public int GetReputationPoints(ReputationLevel level) => At(Table.Points, level.Level);

    /// <summary>
    /// A level outside the list uses the nearest entry, and an empty list gives 0, so short tables
    /// do not throw.
    /// </summary>
    private static T At<T>(List<T> perLevel, int level)
        where T : struct => perLevel.Count == 0 ? default : perLevel[Math.Clamp(level, 0, perLevel.Count - 1)];

    /// <summary>
    /// Subtracting the first entry makes level 0 start at 0 stars, whatever the table begins with.
    /// </summary>
    private int Start(int level) => Math.Max(At(Table.StarsRequired, level) - At(Table.StarsRequired, 0), 0);
}
