using System.Numerics;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Rooms;
using Billable.Firm.Ui.Kit;
using Billable.Firm.World.Scenery;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Construction;

/// <summary>A room or station as a model on squared paper: a blueprint until it is built. For the spare height of a docked sheet.</summary>
public sealed class RoomPoster(Panel paper, Image squares, Image model) : Component
{
    private const float SquaresSide = 1500;

    public static RoomPoster Build()
    {
        var squares = Icon("glyph_grid", SquaresSide).Pinned(Anchor.Center);
        var model = Make("Model", new Image());

        // The picture is empty above and below its band, and those parts may hang over.
        var overhang = new Vector2(0, ((1 / RoomPictures.Band) - 1) / 2);
        model.Rect.AnchorMin = -overhang;
        model.Rect.AnchorMax = Vector2.One + overhang;

        var paper = Plate(Theme.Sky, Shapes.Tile with { Sheen = 0.2f }).Named("Poster");
        paper.With(Layer(squares).Filling(Space.Tight).As(new Clip()), Layer(model).Filling(Space.Wide));
        return paper.As(new RoomPoster(paper, squares, model));
    }

    public void Show(ZodZoneController zone)
    {
        paper.Color = Theme.Named(zone.IsBuilt ? "kit_drawing_paper" : "kit_blueprint");
        squares.Alpha = zone.IsBuilt ? 0.6f : 0.3f;
        if (zone.View is { } view)
            model.Sprite = RoomPictures.NameOf(view.Rig.Plan, view.GetVisualLevel(Math.Max(zone.Model.Level, 1)));
    }
}
