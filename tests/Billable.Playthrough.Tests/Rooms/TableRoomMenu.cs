/*
 * Builds a small menu for a room of work tables out of interface pieces made in code. BuildLayout
 * fills the members that the base menu works with, Tile supplies the row for one table, and Annex
 * the offer to extend the room. Pieces must exist before the row or sheet that holds them, which
 * sets the order of the assignments.
 */
using Billable.Engine.Tree;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.StaffedRooms;
using Billable.Firm.Rooms.WorkTables;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Formats;
using Billable.Firm.Ui.Menus.Construction;
using Billable.Firm.Ui.Menus.StaffedRooms;
using Billable.Modules.TimedJobs;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Playthrough.Tests.Rooms;

/// <summary>The least that a menu of work tables must add to its base.</summary>
internal sealed class TableRoomMenu : EmployeeRoomMenu
{
    protected override IEnumerable<ZodZoneController> GetZonesToSpawn() => Room.Hierarchy.FindAll<ZodZoneController>();

    protected override void OnBuildButtonClickInternal(ZodZoneController unbuiltCubicle)
    {
        // The refresh has to follow the level-up, or the menu would go on showing the state from
        // before it.
        unbuiltCubicle.Build.LevelUp();
        Refresh();
    }

    protected override void BuildLayout()
    {
        var tiles = Column();
        TileContainer = tiles.Node;
        // The template receives the method itself, not a finished node, so Build runs when the
        // template calls it.
        TileTemplate = new Template(Tile.Build);
        List = Scroll(tiles);
        Extension = Annex.Build();
        BuildButton = PriceButton("Tables_Build");
        // Button and group are one and the same piece, so hiding either hides both.
        BuildElements = BuildButton;
        BuildingElements = Icon("icon_builder");
        TimeLeftLabel = Caption().As(new TimeLabel());
        BuildTab = Row(BuildElements, BuildingElements, TimeLeftLabel);
        Sheet(this, null, List, BuildTab, Extension);
    }

    private sealed class Tile : EmployeeInfoWidgetBase
    {
        /// <summary>
        /// The cast requires the tile's station to be a work table; another kind of zone throws
        /// here.
        /// </summary>
        protected override TimedJobController? Investigation => ((WorkTableController)Station).Investigation;

        protected override ZodZoneEmployeeSubController Employee => ((WorkTableController)Station).Employee;

        protected override string SpritePrefix => "portrait_paralegal_";

        public static Node Build()
        {
            var tile = new Tile
            {
                Face = Icon(),
                NumberLabel = Caption(),
                TimeLeftLabel = Caption(),
                Progress = ProgressBar(Theme.Gold),
                UnoccupiedElements = Icon("icon_clock"),
            };
            // Set after the initializer, because the row is made of the label and bar created
            // there.
            tile.InvestigatingElements = Row(tile.TimeLeftLabel, tile.Progress);
            return Row(tile.Face, tile.NumberLabel, tile.UnoccupiedElements, tile.InvestigatingElements).As(tile).Node;
        }

        public override void Dispose() { }

        protected override void SetDataInternal() { }
    }

    private sealed class Annex : ExtensionWidget
    {
        protected override string Description => "More tables";

        public static Annex Build()
        {
            var annex = new Annex
            {
                TimeLabel = Caption().As(new TimeLabel()),
                DescriptionLabel = Caption(),
                BuyButton = PriceButton("Tables_Extend"),
                InProgressContent = Icon("icon_builder"),
            };
            annex.AvailableContent = annex.BuyButton;
            return Row(annex.DescriptionLabel, annex.TimeLabel, annex.AvailableContent, annex.InProgressContent).As(annex);
        }
    }
}
