/*
 * Lists a card for each city of the city system. SpawnWidgets binds the cards to the city models,
 * whereas Refresh only updates cards that already exist, so it shows nothing before SpawnWidgets
 * has run.
 */
using Billable.Engine.Injection;
using Billable.Firm.Hud.Kit;
using Billable.Firm.Hud.MenuStack;
using Billable.Modules.Cities;

namespace Billable.Firm.Menus.Travel;

/// <summary>One card for each office building.</summary>
public sealed partial class PrestigeMenu : ZodMenu
{
    [Inject] private readonly ICitySystem _cities = null!;

    private readonly WidgetList<VendrelCityWidget, CityController> _buildings =
        new(VendrelCityWidget.Build, (card, city) => card.SetData(city.Model));

    public void SpawnWidgets() => _buildings.Show(_cities.Cities.Values);

    public void Refresh()
    {
        foreach (var card in _buildings.Widgets)
            card.Refresh();
    }

    protected override void InitializeInternal()
    {
        base.InitializeInternal();
        Own(_buildings);
    }
}
