using System.Numerics;
using Billable.Engine.Tree;

namespace Billable.Framework.Ui.Effects;

/// <summary>
/// Spins its node at a constant rate, in degrees a second for each unit of the axis. The game does not use it.
/// </summary>
public sealed class Rotate(Vector3 axis, float rotationSpeed) : Component
{
    protected override void OnUpdate(float deltaTime)
    {
        var turn = axis * rotationSpeed * deltaTime;
        Transform.LocalRotation = Quaternion.Normalize(Transform.LocalRotation * Transform.Euler(turn.X, turn.Y, turn.Z));
    }
}
