/*
 * Shows every exhibit of the gallery, then three pointer states of the "controls" exhibit. Take
 * opens the gallery, taps the exhibit and runs a handler between two waits. For plain exhibits the
 * handler sends the pointer away, because the tap that opened them could otherwise leave something
 * highlighted.
 */
using System.Numerics;
using Billable.DevTools.Gallery;
using Billable.Engine.Input;
using Billable.Engine.Ui.Inspection;
using Billable.Simulation;

namespace Workbench.Shots;

/// <summary>Every exhibit of the kit's gallery, and the states that need a pointer.</summary>
public sealed class KitShots : IShotList
{
    public IEnumerable<Shot> Shots =>
        [
            .. KitGallery.ExhibitNames.Select(name =>
                Take(name, name, game => game.Get<InputState>().Push(InputEvent.PointerLeft()))
            ),
            Take("hover", "controls", game => Point(game, "Hover", InputEvent.PointerMoved)),
            Take("pressed", "controls", game => Point(game, "Hover", InputEvent.PointerDown)),
            Take("tooltip", "controls", game => game.Tap("Explain")),
        ];

    /// <summary>
    /// The first wait lets the exhibit appear before the handler looks for a control in it; the
    /// second lets the reaction show.
    /// </summary>
    private static Shot Take(string name, string exhibit, Action<SimulatedGame> handle) =>
        new(
            $"kit-{name}",
            game =>
            {
                game.Start(KitGalleryScene.SceneName);
                game.Tap(exhibit);
                game.Wait(0.5);
                handle(game);
                game.Wait(0.5);
            }
        )
        {
            Setup = setup => setup with { IsDevelopmentBuild = true },
        };

    /// <summary>
    /// Takes the event's factory method, so hovering and pressing share one lookup of the control's
    /// position.
    /// </summary>
    private static void Point(SimulatedGame game, string name, Func<Vector2, InputEvent> input) =>
        game.Get<InputState>().Push(input(UiProbe.Locate(game.Stage, name)));
}
