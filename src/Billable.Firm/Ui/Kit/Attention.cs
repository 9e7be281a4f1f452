using System.Numerics;
using Billable.Engine;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;

namespace Billable.Firm.Ui.Kit;

/// <summary>Small motions that draw the eye.</summary>
public static class Attention
{
    private const float PulseDuration = 0.8f;

    extension(Graphic graphic)
    {
        /// <summary>Swells once, in place of any other tween of its node.</summary>
        public void Bump()
        {
            graphic.Node.KillTweens();
            graphic.Node.Tween(1.3f, 1f, 0.25f, scale => graphic.Transform.LocalScale = new Vector3(scale));
        }

        /// <summary>Swings between two colours until it is killed.</summary>
        public Tween Pulse(Rgba from, Rgba to) =>
            graphic.Node.Tween(() => from, to, PulseDuration, color => graphic.Color = color).SetYoyo();
    }
}
