/*
 * Keeps one card for each permanent station: SetData chooses and sorts the stations, while Refresh
 * and the tick only pass through to the cards that exist.
 */
using Billable.Firm.Rooms.StaffedRooms;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Lists;

namespace Billable.Firm.Ui.Menus.Stations;

/// <summary>A column of station cards, in the order of their template ids. Temporary stations are left out.</summary>
public sealed class StationCardList()
    : WidgetList<EmployeeStorageInfoWidget, ZodEmployeeZoneController>(
        static () => EmployeeStorageInfoWidget.Build().Node,
        static (card, station) => card.SetData(station)
    )
{
    public static StationCardList Build() => Pieces.Column().Named("Stations").As(new StationCardList());

    /// <summary>
    /// Ordinal order compares character codes, so it is the same in every culture, and an id ending
    /// in "10" comes before one ending in "2".
    /// </summary>
    public void SetData(IEnumerable<ZodEmployeeZoneController> stations) =>
        Show(
            stations.Where(station => !station.IsTemporary).OrderBy(station => station.Model.Template.Id, StringComparer.Ordinal)
        );

    public void Refresh()
    {
        foreach (var card in Widgets)
            card.Refresh();
    }

    protected override void TickInternal(float deltaTime) => TickWidgets(deltaTime);
}
