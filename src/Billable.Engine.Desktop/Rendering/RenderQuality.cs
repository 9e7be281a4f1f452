namespace Billable.Engine.Desktop.Rendering;

/// <summary>How much drawing a frame may cost.</summary>
public enum RenderQuality
{
    /// <summary>Everything multisampled, every frame.</summary>
    Full,

    /// <summary>
    /// For machines that draw in software: the scenery is drawn well once and reused while the view stands still.
    /// </summary>
    Economy,
}
