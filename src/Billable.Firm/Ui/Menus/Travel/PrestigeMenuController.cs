using Billable.Firm.Boot;
using Billable.Firm.Tutorials;
using Billable.Firm.Ui.Stack;
using Billable.Firm.World.Travel;

namespace Billable.Firm.Ui.Menus.Travel;

/// <summary>Hears a building's travel button.</summary>
public interface IVendrelCityWidgetEventListener
{
    void OnTravelButtonClick(int cityLevel);
}

/// <summary>Opens the list of buildings and starts the travel to one.</summary>
public sealed class PrestigeMenuController(GameSystem game, ITravelService travel, IGameplayEventsListener gameplay)
    : MenuController<PrestigeMenu>,
        IVendrelCityWidgetEventListener
{
    public void OnTravelButtonClick(int cityLevel)
    {
        gameplay.OnStartTravel(cityLevel);
        travel.TravelToCity(cityLevel).Forget();
    }

    protected override void PreShow()
    {
        // The cards show saved progress, which should not lag behind the rule that unlocks the next building.
        game.SaveGame(false);
        Menu.Refresh();
    }
}
