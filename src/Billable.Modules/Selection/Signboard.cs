using Billable.Engine.Collision;
using Billable.Engine.Tree;
using Billable.Engine.Ui;

namespace Billable.Modules.Selection;

/// <summary>A picture that floats over the world and belongs to something in it: a tap on the one selects the other.</summary>
public sealed class Signboard : UiComponent
{
    public Node? Subject { get; private set; }

    /// <summary>It now belongs to whatever this place is a part of.</summary>
    public void StandAt(Transform place) => Subject = place.Node.FindAbove<BoxCollider>()?.Node;
}
