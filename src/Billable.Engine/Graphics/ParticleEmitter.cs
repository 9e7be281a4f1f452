/*
 * Runs a particle effect on a node, from the bursts and steady stream that a ParticleStyle
 * describes. Each particle stores only its starting values and its age; updates advance the age,
 * and Pose computes placement from it on demand. While enabled, the emitter is listed in the
 * RenderWorld, and disabling it drops its particles.
 */
using System.Numerics;
using Billable.Engine.Timing;
using Billable.Engine.Tree;

namespace Billable.Engine.Graphics;

/// <summary>Throws small meshes into the world, which grow, fly and shrink away.</summary>
public sealed class ParticleEmitter(ParticleStyle style) : Component
{
    private readonly List<Particle> _particles = [];

    // Dice of its own, so that decoration never changes what the game's rules draw.
    private readonly Dice _dice = new(seed: 7);
    /// <summary>
    /// The fraction of a particle left over between frames, so that low rates still emit at the
    /// right pace.
    /// </summary>
    private float _owed;
    private int _emitted;
    private bool _emitting;

    public ParticleStyle Style => style;

    public bool PlayOnEnable { get; set; }

    /// <summary>Still emitting, or with particles in the air.</summary>
    public bool IsPlaying => _emitting || Count > 0;

    public int Count => _particles.Count;

    public void Play()
    {
        _emitting = style.Rate > 0;
        Emit(style.Burst);
    }

    /// <summary>Emits no more. Those in the air finish their flight, unless cleared.</summary>
    public void Stop(bool clear = false)
    {
        _emitting = false;
        if (clear)
            _particles.Clear();
    }

    public (Matrix4x4 Placement, Rgba Tint) Pose(int index)
    {
        var (start, velocity, axis, tint, age) = _particles[index];
        var life = age / style.Lifetime;
        // Size rises over the first eighth of the life, holds until two thirds, then falls to
        // nothing: at life 0.9 the factor is (1 - 0.9) * 3 = 0.3.
        var placement =
            Matrix4x4.CreateScale(style.Size * Math.Min(1, Math.Min(life * 8, (1 - life) * 3)))
            * Matrix4x4.CreateFromAxisAngle(axis, float.DegreesToRadians(style.Spin * age));
        placement.Translation = start + (velocity * age) - (Vector3.UnitY * style.Gravity * age * age / 2);
        return (placement, tint);
    }

    protected override void OnEnabled()
    {
        Stage.Get<RenderWorld>().EmitterSet.Add(this);
        if (PlayOnEnable)
            Play();
    }

    protected override void OnUpdate(float deltaTime)
    {
        // Walks backwards, so that RemoveAt shifts only particles that have already aged this
        // frame.
        for (var i = _particles.Count - 1; i >= 0; i--)
        {
            _particles[i] = _particles[i] with { Age = _particles[i].Age + deltaTime };
            if (_particles[i].Age >= style.Lifetime)
                _particles.RemoveAt(i);
        }

        if (!_emitting)
            return;
        // At a rate of 10 and a step of 0.25 s, 2.5 are owed: two leave now and 0.5 is carried
        // over.
        _owed += style.Rate * deltaTime;
        Emit((int)_owed);
        _owed %= 1;
    }

    protected override void OnDisabled()
    {
        Stop(clear: true);
        Stage.Get<RenderWorld>().EmitterSet.Remove(this);
    }

    private void Emit(int count)
    {
        for (var i = 0; i < count; i++)
        {
            // Fixing the axis's Y at 0.5 keeps its length above zero, so Normalize always has a
            // direction to work with.
            _particles.Add(
                new Particle(
                    Transform.Position + (style.Area * Jitter()),
                    style.Velocity + (style.Scatter * Jitter()),
                    Vector3.Normalize(Jitter() with { Y = 0.5f }),
                    style.Colours[_emitted++ % style.Colours.Count],
                    Age: 0
                )
            );
        }
    }

    private Vector3 Jitter() => new(_dice.Range(-1f, 1f), _dice.Range(-1f, 1f), _dice.Range(-1f, 1f));

    private readonly record struct Particle(Vector3 Start, Vector3 Velocity, Vector3 Axis, Rgba Tint, float Age);
}
