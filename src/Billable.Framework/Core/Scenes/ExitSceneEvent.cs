using Billable.Framework.Core.Messaging;

namespace Billable.Framework.Core.Scenes;

/// <summary>The assets that were borrowed for the length of a scene may be let go. The game does not use it.</summary>
public readonly record struct ExitSceneEvent : IMessageBusEvent;
