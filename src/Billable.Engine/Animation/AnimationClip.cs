namespace Billable.Engine.Animation;

/// <summary>A stretch of motion: keys for named nodes, or a callback that draws it, and the events along the way.</summary>
public sealed record AnimationClip(string Name, float Length, bool Loops = false)
{
    /// <summary>Each at a fraction of the length, in order.</summary>
    public IReadOnlyList<(float At, string Name)> Events { get; init; } = [];

    /// <summary>Called on every frame of the clip with its progress from 0 to 1.</summary>
    public Action<float>? Draw { get; init; }

    internal Track[] Tracks { get; init; } = [];

    /// <summary>The names of the nodes that the clip moves.</summary>
    public IEnumerable<string> NodeNames => Tracks.Select(track => track.NodeName);
}
