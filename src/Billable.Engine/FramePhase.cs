namespace Billable.Engine;

/// <summary>Where in the frame an <see cref="IFrameSystem"/> runs, in order.</summary>
public enum FramePhase
{
    /// <summary>Before the components' updates.</summary>
    Input,

    /// <summary>After the components' updates and the routines.</summary>
    Simulation,
    Tweens,
    Animation,

    /// <summary>After the components' late updates; the last work before drawing.</summary>
    Layout,
}
