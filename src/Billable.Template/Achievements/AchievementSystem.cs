/*
 * Translates the game's achievement ids into the platform's, sends changes and answers queries
 * from a local copy. A change goes out through Platform; once it is confirmed, the bus is notified
 * and the copy is loaded again. Subclasses decide only how progress is reported. Every public
 * query and change passes through NativeIdOf, which stops it when the player is signed out or the
 * id is unknown.
 */
using Billable.Engine.Injection;
using Billable.Framework.Core.Messaging;

namespace Billable.Templates.Achievements;

/// <summary>The player's achievements, by the game's names for them. Signed out, nothing is reported or kept for later.</summary>
public interface IAchievementSystem : IInitializable
{
    bool IsUnlocked(string? id);

    /// <summary>Whether it was sent; the platform answers later.</summary>
    bool Unlock(string? id);

    /// <inheritdoc cref="Unlock"/>
    bool AddProgress(string? id, int progressDelta);

    /// <summary>From 0 to 100.</summary>
    double GetProgress(string? id);

    Achievement? FindAchievement(string? id);
}

/// <summary>Answers from a copy of the player's achievements, which it loads again after each confirmed change.</summary>
public abstract class AchievementSystem : IAchievementSystem
{
    private const double Complete = 100;

    [Inject]
    private readonly IAchievementsContainer _container = null!;

    [Inject]
    private readonly IMessageBus _bus = null!;

    /// <summary>
    /// Keyed by the platform's ids. It is replaced whole by each successful load and kept when a
    /// load fails.
    /// </summary>
    private IReadOnlyList<Achievement> _achievements = [];

    [Inject]
    protected IAchievementPlatform Platform { get; } = null!;

    public void Initialize() => RefreshAchievements(null);

    public Achievement? FindAchievement(string? id) =>
        NativeIdOf(id) is { } nativeId ? _achievements.FirstOrDefault(achievement => achievement.Id == nativeId) : null;

    public bool IsUnlocked(string? id) => FindAchievement(id)?.Completed ?? false;

    /// <summary>
    /// Signed out, this gives 0 even if a copy was loaded earlier, because the id is no longer
    /// translated.
    /// </summary>
    public double GetProgress(string? id) => FindAchievement(id)?.PercentCompleted ?? 0;

    public bool Unlock(string? id)
    {
        if (NativeIdOf(id) is not { } nativeId)
            return false;
        // The event is sent only if the platform confirms. There is no follow-up after the reload,
        // so an unlock ends the chain.
        Platform.ReportProgress(nativeId, Complete, Announcing(new AchievementUnlockedEvent(id!, nativeId), null));
        return true;
    }

    public bool AddProgress(string? id, int progressDelta)
    {
        if (NativeIdOf(id) is not { } nativeId)
            return false;
        Report(
            nativeId,
            progressDelta,
            Announcing(new AchievementProgressUpdatedEvent(id!, nativeId, progressDelta), UnlockIfComplete)
        );
        return true;

        // Runs after the reload, so GetProgress reads the new copy: if that shows 100, Unlock is
        // sent as a second report with its own event.
        void UnlockIfComplete()
        {
            if (GetProgress(id) >= Complete)
                Unlock(id);
        }
    }

    protected abstract void Report(string nativeId, int progress, Action<bool> onAnswer);

    private string? NativeIdOf(string? id) =>
        Platform.IsAuthenticated && !string.IsNullOrEmpty(id) && _container.GetAchivementNativeId(id) is { Length: > 0 } nativeId
            ? nativeId
            : null;

    /// <summary>
    /// Builds the answer handler for a report. A refusal ends it with no event and no reload. The
    /// event goes out before the reload starts, so a listener that is called at once still reads
    /// the former copy.
    /// </summary>
    private Action<bool> Announcing<T>(T change, Action? onRefreshed)
        where T : AchievementEvent =>
        isConfirmed =>
        {
            if (!isConfirmed)
                return;
            _bus.Notify(change);
            RefreshAchievements(onRefreshed);
        };

    private void RefreshAchievements(Action? onSuccess)
    {
        if (!Platform.IsAuthenticated)
            return;

        Platform.Load(loaded =>
        {
            // A null list means that the load failed: the former copy stays and the follow-up is
            // skipped.
            if (loaded is null)
                return;
            _achievements = loaded;
            onSuccess?.Invoke();
        });
    }
}
