using System.Numerics;
using Billable.Engine.Tree;

namespace Billable.Engine.Animation;

/// <summary>One animated property of one node. Keys are relative to the value it had when it was bound.</summary>
internal sealed class Joint(Node node, TrackProperty property)
{
    private readonly Vector3 _restPosition = node.Transform.LocalPosition;
    private readonly Quaternion _restRotation = node.Transform.LocalRotation;
    private readonly Vector3 _restScale = node.Transform.LocalScale;
    private readonly bool _restVisible = node.Active;
    private Vector3? _shown;
    private Vector3 _fadeFrom;

    /// <summary>What the current clip keys here; with nothing, the joint returns to rest.</summary>
    public Track? Track { get; set; }

    private Vector3 Rest =>
        property == TrackProperty.Scale || (property == TrackProperty.Visible && _restVisible) ? Vector3.One : default;

    public void BeginFade()
    {
        _fadeFrom = _shown ?? Rest;
        // A clip may have spun the node several times; the fade takes the short way back.
        if (property == TrackProperty.Rotation)
            _fadeFrom -= Vector3.Round(_fadeFrom / 360) * 360;
    }

    public void Pose(float progress, bool loops, float weight)
    {
        var value = Track?.Sample(progress, loops) ?? Rest;
        Show(weight < 1 && property != TrackProperty.Visible ? Vector3.Lerp(_fadeFrom, value, weight) : value);
    }

    public void Release() => Show(Rest);

    private void Show(Vector3 value)
    {
        if (value == (_shown ?? Rest))
            return;
        _shown = value;
        switch (property)
        {
            case TrackProperty.Position:
                node.Transform.LocalPosition = _restPosition + value;
                break;
            case TrackProperty.Rotation:
                node.Transform.LocalRotation = _restRotation * Transform.Euler(value.X, value.Y, value.Z);
                break;
            case TrackProperty.Scale:
                node.Transform.LocalScale = _restScale * value;
                break;
            default:
                node.Active = value.X != 0;
                break;
        }
    }
}
