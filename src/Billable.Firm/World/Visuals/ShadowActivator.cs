using Billable.Engine.Collision;
using Billable.Engine.Graphics;
using Billable.Engine.Tree;
using Billable.Modules.People;

namespace Billable.Firm.World.Visuals;

/// <summary>
/// Takes the shadow from people while they are inside the trigger volume on its node. The game does not use it.
/// </summary>
public sealed class ShadowActivator : Component
{
    protected override void OnCreated()
    {
        var area = Node.Require<BoxCollider>();
        area.ProbeEntered += static probe => SetShadow(probe.Node, false);
        area.ProbeExited += static probe => SetShadow(probe.Node, true);
    }

    private static void SetShadow(Node visitor, bool isShown)
    {
        if (visitor.Get<IPeopleView>() is not null)
            visitor.Find<BlobShadow>(includeInactive: true)?.Enabled = isShown;
    }
}
