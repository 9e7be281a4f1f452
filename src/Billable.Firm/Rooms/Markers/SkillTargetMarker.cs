using System.Numerics;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Rooms.Markers;

/// <summary>
/// Shines over a room that the selected skill can be cast on. Skills are aimed from far up, where a model is too small.
/// </summary>
public static class SkillTargetMarker
{
    private const float DropToFloor = 2f;

    public static Node Build()
    {
        var disc = Plate(Theme.Premium, Shapes.Round with { Border = 6, BorderColor = Theme.White, Shadow = 10 })
            .Sized(IconSize.Large);
        var marker = Showcase(disc.With(Icon("icon_skills").Filling(Space.Normal)));
        var anchor = WorldAnchor.Over(marker.Node, Vector3.UnitY * -DropToFloor);

        // Centred on the floor, so that a tap on it lands in its room.
        marker.Rect.Parent!.Pivot = Anchor.Center;
        return anchor;
    }
}
