using Billable.Engine.Animation;
using Billable.Engine.Tree;

namespace Billable.Firm.World.Visuals;

/// <summary>A door that the animator on its node opens and closes.</summary>
public sealed class DoorView : Component
{
    public void Open() => Node.Require<Animator>().Play("open");

    public void Close() => Node.Require<Animator>().Play("close");
}
