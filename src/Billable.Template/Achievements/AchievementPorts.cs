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

/// <summary>Translates the game's names into the platform's ids; an unknown name gives an empty one.</summary>
public interface IAchievementsContainer
{
    string GetAchivementNativeId(string name);
}

/// <summary>The service that keeps achievements, by its own ids.</summary>
public interface IAchievementPlatform
{
    bool IsAuthenticated { get; }

    void Load(Action<IReadOnlyList<Achievement>?> onLoaded);

    void ReportProgress(string nativeId, double percentage, Action<bool> onAnswer);

    void Increment(string nativeId, int steps, Action<bool> onAnswer);
}

public sealed record Achievement(string Id, double PercentCompleted, bool Completed);

public abstract record AchievementEvent(string Id, string NativeId) : IMessageBusEvent;

public sealed record AchievementUnlockedEvent(string Id, string NativeId) : AchievementEvent(Id, NativeId);

public sealed record AchievementProgressUpdatedEvent(string Id, string NativeId, int ProgressDelta) : AchievementEvent(Id, NativeId);
