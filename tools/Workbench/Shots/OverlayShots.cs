/*
 * Takes one picture for each overlay menu named in Menus, by opening the game editor and pushing
 * that menu onto it.
 */
using Billable.DevTools.Editor;
using Billable.Simulation;

namespace Workbench.Shots;

/// <summary>The development build's overlay.</summary>
public sealed class OverlayShots : IShotList
{
    private static readonly string[] Menus = ["TestUI", "Player", "Shortcuts"];

    public IEnumerable<Shot> Shots =>
        Menus.Select(menu => new Shot(
            $"overlay-{menu.ToLowerInvariant()}",
            game =>
            {
                var editor = FirmDriver.Start(game).Get<GameEditor>();
                editor.Toggle();
                editor.PushMenu(menu);
                game.Wait(0.5);
            }
        )
        {
            // The setup is changed before the game exists, since the callback above receives a
            // game that is already made.
            Setup = setup => setup with { IsDevelopmentBuild = true },
            Sizes = Shot.OneSize,
        });
}
