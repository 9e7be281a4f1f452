using Billable.Engine.Tree;

namespace Billable.Engine.Animation;

/// <summary>The nodes that an animator has moved so far, found by name below it when a clip first keys them.</summary>
internal sealed class Rig(Node root)
{
    private readonly Dictionary<(string Node, TrackProperty Property), Joint?> _found = [];
    private readonly List<Joint> _joints = [];

    public void Begin(AnimationClip clip)
    {
        foreach (var joint in _joints)
            joint.Track = null;
        foreach (var track in clip.Tracks)
            Find(track)?.Track = track;
        foreach (var joint in _joints)
            joint.BeginFade();
    }

    public void Pose(float progress, bool loops, float weight)
    {
        // By index: showing a node runs its hooks, which may play another clip.
        for (var i = 0; i < _joints.Count; i++)
            _joints[i].Pose(progress, loops, weight);
    }

    /// <summary>Puts every node back to rest and forgets it.</summary>
    public void Release()
    {
        for (var i = 0; i < _joints.Count; i++)
            _joints[i].Release();
        _joints.Clear();
        _found.Clear();
    }

    // Figures share clips but not props, so a node that is missing is no error.
    private Joint? Find(Track track)
    {
        if (_found.TryGetValue((track.NodeName, track.Property), out var joint))
            return joint;
        if ((root.Find(track.NodeName) ?? root.Find(track.NodeName, includeInactive: true)) is { } node)
        {
            joint = new Joint(node, track.Property);
            _joints.Add(joint);
        }

        _found[(track.NodeName, track.Property)] = joint;
        return joint;
    }
}
