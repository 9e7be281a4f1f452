/*
 * Walks through the example game's menus by tapping buttons by name, then checks that it kept to
 * itself. The firm's preferences must read the same as before, no request may have gone out, and
 * the example must have a preferences file in its own folder.
 */
using Billable.Engine.Storage;
using Billable.Engine.Ui.Inspection;
using Billable.Simulation;
using Billable.Templates.Example;

namespace Billable.Playthrough.Tests.DevTools;

/// <summary>The example game as a development build runs it: under the firm's root container.</summary>
public sealed class ExampleGameTests() : FirmTest(setup => setup with { IsDevelopmentBuild = true })
{
    [Fact]
    public void EveryMenuWorksAndThePlayersPreferencesAndServerAreLeftAlone()
    {
        var preferences = Game.Get<DataFolder>().Read("preferences.json");
        Game.Start(ExampleGameScene.SceneName);
        Game.Wait(2);

        Visit("Gacha", "ExampleGachaMenu_Close");
        Visit("Sales", "Welcome", "ExampleSalesMenu_Close");
        Visit("Buildings", "Cell 0", "CityBuildingMenu_Buildinstantly", "CityBuildingMenu_Close");
        Visit("Inventory", "sword", "InventoryMenu_Close");
        Visit("Levels", "Cell 0", "LevelMenu_Close");
        Visit("Settings", "SettingsMenu_Close");

        Assert.Contains("Example game", UiProbe.Texts(Game.Stage));
        // Compared as text, so even a rewrite with the same values in another order would fail.
        Assert.Equal(preferences, Game.Get<DataFolder>().Read("preferences.json"));
        Assert.Empty(Game.Wire.Urls);
        Game.Restart();
        Assert.True(Game.Get<DataFolder>().Exists("example/preferences.json"));
    }

    // Taps the navigation button for the menu first, then the given buttons in order. The pause
    // after each tap gives the menu time to open or close before the next name is looked up.
    private void Visit(string menu, params string[] buttons)
    {
        foreach (var button in buttons.Prepend($"{nameof(ExampleNavigationMenu)}_{menu}"))
        {
            Game.Tap(button);
            Game.Wait(0.6);
        }
    }
}
