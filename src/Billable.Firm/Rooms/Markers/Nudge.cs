using System.Numerics;
using Billable.Engine.Ui;

namespace Billable.Firm.Rooms.Markers;

/// <summary>Hops a marker now and then, to draw the eye. Between hops it rests, and costs no painting.</summary>
internal sealed class Nudge : UiComponent
{
    private const float Period = 2.2f;
    private const float HopSeconds = 0.45f;
    private const float Height = 16;

    private float _time;

    protected override void OnUpdate(float deltaTime)
    {
        _time = (_time + deltaTime) % Period;
        Rect.AnchoredPosition = new Vector2(0, _time < HopSeconds ? Height * MathF.Sin(MathF.PI * _time / HopSeconds) : 0);
    }
}
