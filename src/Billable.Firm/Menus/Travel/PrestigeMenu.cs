using Billable.Engine.Injection;
using Billable.Firm.Hud.MenuStack;
using Billable.Framework.Ui;
using Billable.Modules.Cities;

namespace Billable.Firm.Menus.Travel;

/// <summary>One card for each office building.</summary>
public sealed partial class PrestigeMenu : ZodMenu
{
    private CityList _buildings = null!;

    public void SpawnWidgets() => _buildings.SpawnWidgets();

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

    private sealed class CityList : WidgetsDisplayer<VendrelCityWidget, CityController>
    {
        [Inject] private readonly ICitySystem _cities = null!;

        protected override IEnumerable<CityController> GetDependantElements() => _cities.Cities.Values;

        protected override void SetDataToSpawnedWidget(VendrelCityWidget card, CityController city) => card.SetData(city.Model);
    }
}
