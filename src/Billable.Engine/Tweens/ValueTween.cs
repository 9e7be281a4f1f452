using Billable.Engine.Diagnostics;
using Billable.Engine.Tree;

namespace Billable.Engine.Tweens;

/// <summary>
/// Moves one value. The start value is read when the tween starts, so steps of a sequence follow on from each other.
/// </summary>
public sealed class ValueTween : Tween
{
    private readonly Func<Action<float>> _begin;
    private Action<float>? _apply;
    private Ease _ease = Ease.OutQuad;
    private float _overshoot = Easing.DefaultOvershoot;
    private bool _yoyo;

    internal ValueTween(Node? owner, float duration, Func<Action<float>> begin)
        : base(owner)
    {
        Duration = Math.Max(duration, 0);
        _begin = begin;
    }

    /// <summary>Replaces the default, <see cref="Ease.OutQuad"/>. The overshoot matters to the back eases only.</summary>
    public ValueTween SetEase(Ease ease, float overshoot = Easing.DefaultOvershoot)
    {
        _ease = ease;
        _overshoot = overshoot;
        return this;
    }

    /// <summary>Plays that many legs, every second one backwards; without a count, for ever.</summary>
    public ValueTween SetYoyo(int legs = -1)
    {
        _yoyo = true;
        return this.SetLoops(legs);
    }

    private protected override void Draw(float time, int loop)
    {
        var progress = time >= Duration ? 1 : time / Duration;
        try
        {
            _apply ??= _begin();
            _apply(_ease.At(_yoyo && loop % 2 == 1 ? 1 - progress : progress, _overshoot));
        }
        catch (Exception error)
        {
            // It would fail again on every frame.
            Log.Error(error);
            Kill();
        }
    }
}
