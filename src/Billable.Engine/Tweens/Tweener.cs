using Billable.Engine.Timing;
using Billable.Engine.Tree;

namespace Billable.Engine.Tweens;

/// <summary>Plays every tween, oldest first. Code that has a node makes its tweens through <see cref="NodeTweens"/>.</summary>
public sealed class Tweener(Clock clock) : IFrameSystem
{
    private readonly List<Tween> _tweens = [];

    FramePhase IFrameSystem.Phase => FramePhase.Tweens;

    public Sequence Sequence(Node? owner = null) => Play(new Sequence(owner));

    public ValueTween Value(float from, float to, float duration, Action<float> set, Node? owner = null) =>
        Value(() => from, to, duration, set, float.Lerp, owner);

    /// <summary>Tweens a value of any type, from what <paramref name="get"/> answers when the tween starts.</summary>
    public ValueTween Value<T>(
        Func<T> get,
        T to,
        float duration,
        Action<T> set,
        Func<T, T, float, T> blend,
        Node? owner = null
    ) =>
        Play(
            new ValueTween(
                owner,
                duration,
                () =>
                {
                    var from = get();
                    return progress => set(blend(from, to, progress));
                }
            )
        );

    /// <summary>Kills a node's tweens, or completes them. Those inside a sequence are left to that sequence.</summary>
    public void Kill(Node owner, bool complete = false)
    {
        for (int i = 0, count = _tweens.Count; i < count; i++)
        {
            if (_tweens[i] is not { Parent: null } tween || tween.Owner != owner)
                continue;
            if (complete)
                tween.Complete();
            else
                tween.Kill();
        }
    }

    public bool IsTweening(Node owner)
    {
        foreach (var tween in _tweens)
        {
            if (tween.Owner == owner && tween.IsActive)
                return true;
        }

        return false;
    }

    void IFrameSystem.Step()
    {
        for (int i = 0, count = _tweens.Count; i < count; i++)
        {
            if (_tweens[i] is { Parent: null } tween)
                tween.Advance(tween.UsesRealTime ? clock.RealDeltaTime : clock.DeltaTime);
        }

        _tweens.RemoveAll(static tween => !tween.IsActive || tween.Parent is not null);
    }

    private T Play<T>(T tween)
        where T : Tween
    {
        _tweens.Add(tween);
        return tween;
    }
}
