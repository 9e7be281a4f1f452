/*
 * Keeps a column of cards in step with a set of stations. Show stores the set and spawns the
 * widgets, for which GetDependantElements picks and sorts the stations and SetDataToSpawnedWidget
 * fills each card. Refresh only updates the cards that exist, so a changed set of stations needs
 * another Show.
 */
using Billable.Engine.Tree;
using Billable.Firm.Hud.Kit;
using Billable.Firm.Rooms.Staffing;
using Billable.Framework.Ui;

namespace Billable.Firm.Menus.Stations;

/// <summary>A column of station cards, in the order of their template ids. Temporary stations are left out.</summary>
public sealed class StationCardList : WidgetsDisplayer<EmployeeStorageInfoWidget, ZodEmployeeZoneController>
{
    private IEnumerable<ZodEmployeeZoneController> _stations = [];

    public static StationCardList Build() =>
        Pieces.Column().Named("Stations")
            .As(new StationCardList { WidgetTemplate = new Template(() => EmployeeStorageInfoWidget.Build().Node) });

    public void Show(IEnumerable<ZodEmployeeZoneController> stations)
    {
        // Stored before the spawning, because GetDependantElements reads this field.
        _stations = stations;
        SpawnWidgets();
    }

    public void Refresh()
    {
        foreach (var card in Widgets)
            card.Refresh();
    }

    /// <summary>
    /// Ordinal order compares character codes, so an id ending in "10" comes before the same id
    /// ending in "2", and the player's language has no influence.
    /// </summary>
    protected override IEnumerable<ZodEmployeeZoneController> GetDependantElements() =>
        _stations.Where(station => !station.IsTemporary).OrderBy(station => station.Model.Template.Id, StringComparer.Ordinal);

    protected override void SetDataToSpawnedWidget(EmployeeStorageInfoWidget spawnedWidget, ZodEmployeeZoneController dependantElement) =>
        spawnedWidget.SetData(dependantElement);

    protected override void TickInternal(float deltaTime)
    {
        for (var i = 0; i < Widgets.Count; i++)
            Widgets[i].Tick(deltaTime);
    }
}
