/*
 * Builds the particle effects for people on first use and keeps them for later. Money and Heart
 * hand out pools from which callers take their own instances, while Puff plays a single shared
 * instance itself.
 */
using System.Numerics;
using Billable.Engine.Content;
using Billable.Engine.Graphics;
using Billable.Engine.Injection;
using Billable.Engine.Models;

namespace Billable.Firm.People.Looks;

/// <summary>The effects that people share.</summary>
public sealed class PeopleEffects(ContentFolder content, Injector injector)
{
    private PeopleFx? _puff;

    public PeopleFxPool Money =>
        field ??= Pool(
            nameof(Money),
            new ParticleStyle
            {
                Mesh = Model("banknotes"),
                Burst = 7,
                Size = 0.9f,
                Velocity = new Vector3(0, 2.6f, 0),
                Scatter = new Vector3(1, 0.6f, 1),
            }
        );

    public PeopleFxPool Heart =>
        field ??= Pool(
            nameof(Heart),
            new ParticleStyle
            {
                Mesh = Model("heart"),
                Burst = 4,
                Size = 0.8f,
                Lifetime = 1.3f,
                Velocity = new Vector3(0, 0.8f, 0),
                Scatter = new Vector3(0.4f, 0.3f, 0.4f),
                Gravity = 0,
                Spin = 20,
            }
        );

    /// <summary>A small cloud around somebody who appears or vanishes on the spot.</summary>
    public void Puff(Vector3 position)
    {
        // The assignment covers the whole chain, so the field keeps the spawned effect and not its
        // pool. Later puffs move and replay that one effect.
        _puff ??= Pool(
                nameof(Puff),
                new ParticleStyle
                {
                    Burst = 22,
                    Size = 0.3f,
                    Lifetime = 0.55f,
                    Area = new Vector3(0.2f, 0.7f, 0.2f),
                    Velocity = new Vector3(0, 0.6f, 0),
                    Scatter = new Vector3(1.3f, 0.5f, 1.3f),
                    Gravity = 0,
                }
            )
            .Spawn();
        // The kept effect can outlive its node; the puff is then skipped.
        if (!_puff.IsAlive)
            return;

        // Raised from the floor to the middle of the body: somebody at height 0 gets a cloud
        // centred on 0.8.
        _puff.Transform.Position = position + new Vector3(0, 0.8f, 0);
        _puff.Show();
    }

    private Mesh Model(string name) => ModelLibrary.Of(content).GetMesh(name);

    /// <summary>
    /// The pool is made with new, so the injector has to fill its injected members before it can be
    /// used.
    /// </summary>
    private PeopleFxPool Pool(string name, ParticleStyle style) => injector.Inject(new PeopleFxPool(name, style));
}
