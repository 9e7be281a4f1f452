using Billable.Framework.Core.Messaging;

namespace Billable.Framework.Services.Video;

public readonly record struct StartedVideo(string Type) : IMessageBusEvent;

public readonly record struct ClosedVideo(string Type) : IMessageBusEvent;

public readonly record struct RewardedVideo : IMessageBusEvent;

public readonly record struct EndedVideo : IMessageBusEvent;

public readonly record struct FailedVideo : IMessageBusEvent;

/// <summary>For a provider that tells opening from starting. The mediation provider announces both as started.</summary>
public readonly record struct OpenedVideo : IMessageBusEvent;
