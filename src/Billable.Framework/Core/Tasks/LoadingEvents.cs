using Billable.Framework.Core.Messaging;

namespace Billable.Framework.Core.Tasks;

/// <summary>A task list has started. Times are real seconds since start-up.</summary>
public readonly record struct LoadingStartEvent(float StartTime) : IMessageBusEvent;

/// <summary>Every boot task of a list has completed.</summary>
public readonly record struct LoadingEndEvent(float EndTime, float Delta, string Scene) : IMessageBusEvent;
