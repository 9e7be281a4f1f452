/*
 * Wraps a particle emitter as a poolable effect that can be hung on a person. Throwing describes
 * how an instance is built, BindView attaches it, and Show and Hide switch it on and off.
 */
using System.Numerics;
using Billable.Engine.Graphics;
using Billable.Engine.Tree;
using Billable.Firm.Rooms.Markers;

namespace Billable.Firm.People.Looks;

/// <summary>A handful of things thrown into the air over a person.</summary>
public sealed class PeopleFx(ParticleEmitter emitter) : Component
{
    public static Template Throwing(ParticleStyle style) =>
        new(() =>
        {
            var node = new Node(nameof(PeopleFx));
            return node.Add(new PeopleFx(node.Add(new ParticleEmitter(style)))).Node;
        });

    public void BindView(Node pivot)
    {
        // The parent is set first, so that the resets below count from the new pivot.
        Node.SetParent(pivot);
        Transform.LocalPosition = Vector3.Zero;
        Transform.LocalRotation = Quaternion.Identity;
        Transform.LocalScale = Vector3.One;
    }

    public void Show()
    {
        // Hide leaves the node inactive, so it is woken before the emitter plays.
        Node.Active = true;
        emitter.Play();
    }

    public void Hide() => Node.Active = false;
}

/// <summary>Keeps the effects of one style.</summary>
public sealed class PeopleFxPool(string name, ParticleStyle style)
    : MarkerPool<PeopleFx>($"People{name}Fx", PeopleFx.Throwing(style));
