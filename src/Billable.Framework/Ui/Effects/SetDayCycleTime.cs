using Billable.Engine.Graphics;
using Billable.Engine.Tree;

namespace Billable.Framework.Ui.Effects;

/// <summary>Publishes the time of day to the shaders, from 0 to 1. The game does not use it.</summary>
public sealed class SetDayCycleTime : Component
{
    private float _timeElapsed;

    public bool IsAnimated { get; set; } = true;

    public float SecondsPerDay { get; set; } = 10f;

    public void SetDayCycle(float progress) => Stage.Get<ShaderGlobals>().CyclePosition = progress;

    protected override void OnUpdate(float deltaTime)
    {
        if (!IsAnimated)
            return;
        _timeElapsed = (_timeElapsed + deltaTime) % SecondsPerDay;
        SetDayCycle(_timeElapsed / SecondsPerDay);
    }
}
