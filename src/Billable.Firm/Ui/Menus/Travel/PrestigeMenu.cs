/*
 * Lists the buildings as cards in a scrolling popup, under a warning that appears while an
 * emergency is under way and at least one card allows travel. The controller saves the game and
 * then calls Refresh before the menu shows, which binds the cards to the city system's current
 * cities.
 */
using Billable.Engine.Injection;
using Billable.Engine.Ui;
using Billable.Firm.LiveOps.Emergencies;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Lists;
using Billable.Firm.Ui.Stack;
using Billable.Modules.Cities;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Travel;

/// <summary>One card for each office building.</summary>
public sealed class PrestigeMenu : ZodMenu
{
    [Inject]
    private readonly ICitySystem _cities = null!;

    [Inject]
    private readonly IEmergenciesSystem _emergencies = null!;

    private readonly WidgetList<VendrelCityWidget, CityController> _buildings = new(
        VendrelCityWidget.Build,
        (card, city) => card.SetData(city.Model)
    );

    private Panel _emergencyWarning = null!;

    public override void Refresh()
    {
        // The cards have to be filled before the warning is set, because CanTravel reads the state
        // of each card's travel button, which SetData has just updated.
        _buildings.Show(_cities.Cities.Values);
        _emergencyWarning.Node.Active = _emergencies.IsEmergencyUnderWay && _buildings.Widgets.Any(card => card.CanTravel);
    }

    protected override void InitializeInternal()
    {
        base.InitializeInternal();
        Own(_buildings);
    }

    protected override void BuildLayout() =>
        Popup(
            this,
            Header(Icon("icon_building_01"), Title("UI_BUILDINGS_TITLE"), Subtitle("UI_BUILDINGS_DESC")),
            Scroll(
                Column(
                    _emergencyWarning = AlarmTile(Caption("UI_BUILDINGS_EMERGENCY")),
                    Column().As(_buildings),
                    Well(Row(Icon("icon_builder"), Caption("UI_BUILDINGS_MORE").Flex()))
                )
            )
        );
}
