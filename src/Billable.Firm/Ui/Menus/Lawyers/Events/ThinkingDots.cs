/*
 * Swells a row of dots along one sine wave, advancing a shared phase on every update.
 */
using System.Numerics;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Lawyers.Events;

/// <summary>Three dots that swell in turn while a lawyer looks for words.</summary>
public sealed class ThinkingDots : Component
{
    private const float RadiansPerSecond = 7;
    private const float Swell = 0.25f;

    private float _phase;

    public static ThinkingDots Build()
    {
        return Row(Dot(), Dot(), Dot()).Justified(Align.Center).Named("Thinking").As(new ThinkingDots());

        static Panel Dot() => Plate(Theme.Muted, Shapes.Round).Sized(Space.Normal);
    }

    protected override void OnUpdate(float deltaTime)
    {
        _phase += deltaTime * RadiansPerSecond;
        // Each dot trails the one before it by one radian, about 0.14 seconds. Its scale runs
        // between 0.75 and 1.25, and a full cycle takes about 0.9 seconds.
        for (var i = 0; i < Node.Children.Count; i++)
            Node.Children[i].Transform.LocalScale = new Vector3(1 + (Swell * MathF.Sin(_phase - i)));
    }
}
