using Billable.Engine;
using Billable.Engine.Tree;

namespace Billable.Framework.Core.Scenes;

/// <summary>Lets a scene ask for a frame rate of its own. The game does not use it.</summary>
public sealed class SetupTargetFrameRate : Component
{
    public int FrameRate { get; init; } = Kernel.FRAME_RATE;

    protected override void OnCreated() => Stage.Get<Application>().TargetFrameRate = FrameRate;
}
