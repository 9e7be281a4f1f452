/*
 * Carries achievement state and changes: an Achievement's Id is the platform's, while events pair
 * the game's id with the platform's as NativeId.
 */
using Billable.Framework.Core.Messaging;

namespace Billable.Templates.Achievements;

public sealed record Achievement(string Id, double PercentCompleted, bool Completed);

public abstract record AchievementEvent(string Id, string NativeId) : IMessageBusEvent;

public sealed record AchievementUnlockedEvent(string Id, string NativeId) : AchievementEvent(Id, NativeId);

public sealed record AchievementProgressUpdatedEvent(string Id, string NativeId, int ProgressDelta)
    : AchievementEvent(Id, NativeId);
