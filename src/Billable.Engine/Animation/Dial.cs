namespace Billable.Engine.Animation;

/// <summary>An amount from 0 to 1 that one parameter drives, beside the states.</summary>
internal sealed record Dial(int Parameter, float Seconds, Action<float> Draw, bool IsPulse)
{
    /// <summary>The new amount, drawn if it has changed.</summary>
    public float Turn(float amount, float[] values, float deltaTime)
    {
        var from = amount;
        var step = Seconds > 0 ? deltaTime / Seconds : 1;
        if (IsPulse && values[Parameter] != 0)
        {
            from = 0;
            values[Parameter] = 0;
        }
        var turned = Math.Clamp(IsPulse || values[Parameter] != 0 ? from + step : from - step, 0, 1);
        if (turned != amount)
            Draw(turned);
        return turned;
    }

    /// <summary>Draws and answers the amount at rest.</summary>
    public float Reset(float initial)
    {
        var amount = IsPulse ? 1 : initial;
        Draw(amount);
        return amount;
    }
}
