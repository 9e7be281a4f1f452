using Billable.Engine.Tree;

namespace Billable.Firm.Ui.Kit;

/// <summary>Keeps its node turning clockwise, in real time.</summary>
public sealed class Spin(float degreesPerSecond) : Component
{
    protected override void OnUpdate(float deltaTime) =>
        Transform.LocalRotation = Transform.Euler(0, 0, (float)(-Stage.Clock.RealTime * degreesPerSecond % 360));
}
