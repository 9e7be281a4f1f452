namespace Billable.Engine;

/// <summary>An engine service that works once a frame. Bind it in the root container and the stage steps it.</summary>
public interface IFrameSystem
{
    FramePhase Phase { get; }

    void Step();
}
