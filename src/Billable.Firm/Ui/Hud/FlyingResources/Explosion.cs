/*
 * Plays a short burst that is built once and can be replayed at any point. Play moves it there and
 * runs one tween from 0 to 1, and Draw works out the whole picture from that single number, so no
 * state is carried between frames.
 */
using System.Numerics;
using Billable.Engine;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Hud.FlyingResources;

/// <summary>A flash of rays and a ring of small icons, thrown outwards from a point.</summary>
public sealed class Explosion : UiComponent
{
    private const int Sparks = 10;
    private const float Duration = 0.6f;
    private const float Reach = 340f;

    private Image _rays = null!;
    private Image[] _sparks = [];

    public static Explosion Build(Sprite? icon, Rgba glow)
    {
        var explosion = new Explosion
        {
            _rays = Icon("glyph_rays", Reach * 2).Tinted(glow).Pinned(Anchor.Center),
            _sparks = [.. Enumerable.Range(0, Sparks).Select(_ => Icon(icon, IconSize.Small).Pinned(Anchor.Center))],
        };
        return Make(nameof(Explosion), explosion, [explosion._rays, .. explosion._sparks]).Pinned(Anchor.Center).Hidden();
    }

    public void Play(Vector2 point)
    {
        Node.KillTweens();
        Rect.AnchoredPosition = point;
        Node.Active = true;
        // Sets the opening picture before the tween's first step, so the end of the previous burst
        // is not seen.
        Draw(0);
        Node.Tween(0f, 1f, Duration, Draw).OnComplete(() => Node.Active = false);
    }

    private void Draw(float progress)
    {
        // The cube keeps the burst bright until late: halfway through, alpha is still 0.875.
        Node.Group().Alpha = 1 - (progress * progress * progress);
        _rays.Transform.LocalScale = new Vector3(progress);
        for (var i = 0; i < Sparks; i++)
        {
            // Ten sparks stand 36 degrees apart. Those with an even index end 340 from the centre
            // and the odd ones 238, which makes two rings.
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / Sparks);
            _sparks[i].Rect.AnchoredPosition = new Vector2(cos, sin) * progress * Reach * (i % 2 == 0 ? 1f : 0.7f);
        }
    }
}
