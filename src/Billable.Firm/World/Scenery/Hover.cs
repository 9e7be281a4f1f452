/*
 * Overwrites its node's local position on every update with a sine offset along Y, so any
 * placement has to sit on a parent node.
 */
using System.Numerics;
using Billable.Engine.Tree;

namespace Billable.Firm.World.Scenery;

/// <summary>Bobs a sign gently, to draw the eye.</summary>
internal sealed class Hover : Component
{
    private const float Reach = 0.09f;
    private const float Period = 1.8f;

    private float _time;

    protected override void OnUpdate(float deltaTime)
    {
        _time = (_time + deltaTime) % Period;
        Transform.LocalPosition = Vector3.UnitY * Reach * MathF.Sin(MathF.Tau * _time / Period);
    }
}
