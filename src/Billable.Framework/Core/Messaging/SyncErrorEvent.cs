namespace Billable.Framework.Core.Messaging;

/// <summary>Client and server disagree. On the global bus it restarts the game.</summary>
public readonly record struct SyncErrorEvent(int ErrorCode) : IMessageBusEvent;
