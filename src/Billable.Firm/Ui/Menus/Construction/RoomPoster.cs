/*
 * Draws a zone's picture over a grid, with a pill naming the level at which that look is reached.
 * Build assembles the layers once, and Show recolours the paper and picks the sprite for a zone.
 * An unbuilt zone is drawn at level 1; a built one at the next level whose visual level is higher,
 * or at its present level if there is none.
 */
using System.Numerics;
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.Views;
using Billable.Firm.Ui.Kit;
using Billable.Firm.World.Scenery;
using Billable.Framework.Ui;
using Billable.Modules.Zones;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Construction;

/// <summary>
/// A room or station as a model on squared paper: a blueprint until it is built, and then the next look that it can rise to. For
/// the spare height of a docked sheet.
/// </summary>
public sealed class RoomPoster(Panel paper, Image squares, Image model, Panel levelPill, Label level) : Component
{
    private const float SquaresSide = 1500;

    [Inject]
    private readonly Localizer _texts = null!;

    public static RoomPoster Build()
    {
        // The grid has a fixed size and is clipped by its layer, so it does not stretch with the
        // poster. The model's layer has no clip, which lets the picture hang over.
        var squares = Icon("glyph_grid", SquaresSide).Pinned(Anchor.Center);
        var model = Make("Model", new Image());

        // The picture is empty above and below its band, and those parts may hang over.
        var overhang = new Vector2(0, ((1 / RoomPictures.Band) - 1) / 2);
        // If the band were half of the picture's height, the overhang would be (1 / 0.5 - 1) / 2 =
        // 0.5. The anchors would then run from -0.5 to 1.5, twice the layer's height, and the band
        // would exactly fill the layer.
        model.Rect.AnchorMin = -overhang;
        model.Rect.AnchorMax = Vector2.One + overhang;

        var paper = Plate(Theme.Sky, Shapes.Tile with { Sheen = 0.2f }).Named("Poster");
        paper.With(Layer(squares).Filling(Space.Tight).As(new Clip()), Layer(model).Filling(Space.Wide));
        var level = Tag().Tinted(Theme.Ink);
        var levelPill = Pill(Theme.Paper, Icon("icon_upgrade", IconSize.Tiny), level)
            .Pinned(Anchor.TopLeft, Space.Tight, -Space.Tight);
        return paper.With(levelPill).As(new RoomPoster(paper, squares, model, levelPill, level));
    }

    public void Show(ZodZoneController zone)
    {
        paper.Color = Theme.Named(zone.IsBuilt ? "kit_drawing_paper" : "kit_blueprint");
        squares.Alpha = zone.IsBuilt ? 0.6f : 0.3f;
        // Without a view there is no plan to name a picture by, so the model and the pill stay as
        // they were.
        if (zone.View is not { } view)
            return;

        var shown = zone.IsBuilt ? LevelOfNextLook(zone.Model, view) : 1;
        // Stations are counted by the parent level they require, whether built or not, so the
        // picture shows the room as it could be at the shown level.
        var stations = zone.Hierarchy.Find<ZodZoneController>(station =>
            !station.IsTemporary && station.ZodModel.ZodStaticModel.ParentLevelRequired <= shown
        );
        model.Sprite = RoomPictures.NameOf(view.Rig.Plan, view.GetVisualLevel(shown), stations.Count);
        // Hidden when the picture shows no higher level. Math.Max covers the unbuilt zone, whose
        // shown level is 1 and so not above the limit of 1.
        levelPill.Node.Active = shown > Math.Max(zone.Model.Level, 1);
        level.Text = _texts.Format("UI_NEXT_LOOK", TextSheets.Ui, shown);
    }

    private static int LevelOfNextLook(ZoneModel zone, ZodZoneView view)
    {
        // Levels that look the same are skipped. If levels 3 and 4 share visual level 1 and level
        // 5 has visual level 2, a zone at level 3 gets 5.
        for (var level = zone.Level + 1; level <= zone.Template.MaxLevel; level++)
        {
            if (view.GetVisualLevel(level) > view.GetVisualLevel(zone.Level))
                return level;
        }

        return zone.Level;
    }
}
