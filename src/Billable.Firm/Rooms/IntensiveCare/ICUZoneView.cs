using Billable.Engine.Tree;
using Billable.Firm.Rooms.Views;

namespace Billable.Firm.Rooms.IntensiveCare;

/// <summary>The intensive care unit, with the places where its clients queue.</summary>
public sealed class ICUZoneView : ZodZoneView
{
    public Transform? QueueSlotsParent => Rig.Queue?.Transform;
}
