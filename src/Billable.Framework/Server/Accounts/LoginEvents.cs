using Billable.Framework.Core.Messaging;

namespace Billable.Framework.Server.Accounts;

/// <summary>The account and the design data are in place.</summary>
public readonly record struct LoginOkEvent : IMessageBusEvent;

/// <summary>Follows <see cref="LoginOkEvent"/>.</summary>
public readonly record struct EventUserLoaded : IMessageBusEvent;

/// <summary>Start-up cannot go on without the server.</summary>
public readonly record struct LoginErrorEvent(int Result, int ErrorCode) : IMessageBusEvent;
