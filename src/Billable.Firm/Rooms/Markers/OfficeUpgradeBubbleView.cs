using Billable.Engine.Tree;
using Billable.Firm.Ui.Kit;

namespace Billable.Firm.Rooms.Markers;

/// <summary>
/// A bubble that says an office can be upgraded, in a size of the caller's choosing. The game does not use it.
/// </summary>
public sealed class OfficeUpgradeBubbleView : RoomMarker
{
    public static Node Build()
    {
        var bubble = Pieces.Bubble(Pieces.Icon("icon_upgrade"));
        return new OfficeUpgradeBubbleView().Wearing(bubble);
    }

    public void SetData(Transform? pivot, float scale) => BindView(pivot, scale);
}
