/*
 * Takes one shot of each listed menu by starting the example scene, waiting for it and tapping the
 * menu's navigation button.
 */
using Billable.Engine.Ui.Inspection;
using Billable.Templates.Example;

namespace Workbench.Shots;

/// <summary>The example game's menus.</summary>
public sealed class ExampleShots : IShotList
{
    /// <summary>
    /// Each entry forms a shot name and a button name: "Gacha" gives "example-gacha" and the button
    /// ending in "_Gacha".
    /// </summary>
    private static readonly string[] Menus = ["Gacha", "Sales", "Buildings", "Inventory", "Levels"];

    public IEnumerable<Shot> Shots =>
        Menus.Select(menu => new Shot(
            $"example-{menu.ToLowerInvariant()}",
            game =>
            {
                game.Start(ExampleGameScene.SceneName);
                game.Wait(2);
                UiProbe.Tap(game.Stage, $"{nameof(ExampleNavigationMenu)}_{menu}");
                game.Wait(1);
            }
        )
        {
            Setup = setup => setup with { IsDevelopmentBuild = true },
            Sizes = Shot.OneSize,
        });
}
