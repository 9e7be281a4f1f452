using Billable.Engine.Tree;

namespace Billable.Framework.Core.Scenes;

/// <summary>
/// Puts the kernel's settings on a node, for tools that look through a scene and have no container. The game does not use it.
/// </summary>
public sealed class KernelHack(KernelSettings settings) : Component
{
    public KernelSettings Settings => settings;
}
