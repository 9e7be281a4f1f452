/*
 * Plays the firm with random input drawn from a seed, and reports the errors this stirs up and any
 * state it cannot get out of. Play is the way in: each round makes one random move through Act,
 * and every hundredth also calls ReturnToHud, which must find its way back to the main screen or
 * the run ends there. A rich run first follows the tutorial and lets a Fortune work on the firm,
 * then calls on it again at each rest. The same dice serve the moves, the way back and the
 * Fortune, so one extra draw anywhere shifts the choices after it.
 */
using System.Numerics;
using Billable.Engine;
using Billable.Engine.Collision;
using Billable.Engine.Graphics;
using Billable.Engine.Input;
using Billable.Engine.Timing;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Engine.Ui.Inspection;
using Billable.Firm.Boot;
using Billable.Firm.World.Travel;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Buttons;

namespace Billable.Simulation.Fumbling;

/// <summary>A player with no plan and no patience. No error may be logged, and there must always be a way back.</summary>
public sealed class Fumbler(FirmDriver firm, int seed, bool isRich)
{
    private const int InputsBetweenRests = 100;
    /// <summary>
    /// Attempts spent outside the game scene or while travelling count towards this too.
    /// </summary>
    private const int AttemptsToLeave = 80;

    /// <summary>
    /// Escape is not among these, as it has a case of its own in Act.
    /// </summary>
    private static readonly Key[] Keys = [Key.Enter, Key.Space, Key.Left, Key.Right, Key.Up, Key.Down, Key.Plus, Key.Minus];

    private readonly Dice _dice = new(seed);

    public HashSet<Type> MenusReached { get; } = [];

    public HashSet<string> LessonsMet { get; } = [];

    private SimulatedGame Game => firm.Game;

    private InputState Input => Game.Get<InputState>();

    /// <summary>Gives what went wrong, each with the number of the input. It stops if the game cannot be played on.</summary>
    public IReadOnlyList<string> Play(int inputs)
    {
        // Keyed by the error's text, with the number of the input that first brought it up. An
        // error logged at inputs 12 and 40 is thus listed once, as input 12.
        var findings = new OrderedDictionary<string, int>();
        var fortune = new Fortune(firm, _dice);
        if (isRich)
        {
            firm.FollowTutorial();
            fortune.Grow();
        }

        for (var input = 1; input <= inputs; input++)
        {
            Act();
            var isResting = input % InputsBetweenRests == 0;
            // A null from ReturnToHud means success. On a problem the tree of the stage joins the
            // message, to show what was in the way.
            if (isResting && ReturnToHud() is { } problem)
            {
                findings.Add($"{problem}\n{UiProbe.Tree(Game.Stage)}", input);
                break;
            }

            if (isResting && isRich)
                fortune.Strike();
            foreach (var error in Game.TakeUnexpectedErrors())
                findings.TryAdd(error, input);
        }

        // Errors still in the log after a break were not gathered by the loop, so they come last
        // and carry no input number.
        return [.. findings.Select(finding => $"input {finding.Value}: {finding.Key}"), .. Game.TakeUnexpectedErrors()];
    }

    private void Act()
    {
        // The more numbers a case covers, the larger its share: a blind tap has 4 to 7, a key only
        // 10, and whatever lies above 12 taps a button.
        switch (_dice.Range(0, 23))
        {
            case < 2:
                Input.PushKey(Key.Escape);
                break;
            case < 4:
                Game.Drag(Anywhere(), Anywhere(), framesHeld: _dice.Range(0, 3));
                break;
            case < 8:
                Input.PushTap(Anywhere());
                break;
            case < 10:
                TapARoom();
                break;
            case 10:
                Input.PushKey(_dice.Pick(Keys));
                break;
            case 11:
                ClickAgain();
                break;
            case 12:
                Input.Push(InputEvent.Wheel(Anywhere(), _dice.Range(-3, 4)));
                break;
            default:
                TapAButton();
                break;
        }

        Game.Tick(_dice.Range(1, 8), 0.05f);
        // Random input can quit the game, which counts as a move like any other. The wire is
        // joined before the restart, so that the firm comes back with its server in reach.
        if (Game.Get<Application>().IsQuitting)
        {
            Game.Wire.IsCut = false;
            firm.Restart(secondsClosed: _dice.Range(0, 2) * 3600);
        }

        if (firm.IsInGameScene && firm.Ui.CurrentMenuInStack is { } menu)
            MenusReached.Add(menu.GetType());
        if (firm.IsInGameScene && firm.IsBeingTaught())
            LessonsMet.Add(firm.Lesson());
    }

    private Vector2 Anywhere() => new Vector2(_dice.Value(), _dice.Value()) * Game.Get<Screen>().Size;

    /// <summary>
    /// Presses where the pointer already is, with the click count raised by one, so that it reads
    /// as a further click of the same series.
    /// </summary>
    private void ClickAgain()
    {
        Input.Push(InputEvent.PointerDown(Input.PointerPosition) with { Clicks = Input.Clicks + 1 });
        Input.Push(InputEvent.PointerUp(Input.PointerPosition));
    }

    private void TapARoom()
    {
        if (Game.Get<RenderWorld>().Camera is not { } camera)
            return;
        var inView = Game
            .Stage.Root.FindAll<BoxCollider>()
            .Select(collider => collider.WorldBounds.Center)
            .Where(centre => camera.Frustum.Contains(centre))
            .ToList();
        // Only the centre was checked against the view, so a control drawn over it may take the
        // tap instead.
        if (inView.Count > 0)
            Input.PushTap(camera.WorldToScreen(_dice.Pick(inView)).AsVector2());
    }

    // Blind taps alone would seldom get three menus deep.
    private void TapAButton()
    {
        // Mostly keeps to the topmost menu. A roll of 0, no open menu, or being outside the game
        // scene widens the choice to the whole stage.
        var scope = firm.IsInGameScene && _dice.Range(0, 8) > 0 ? firm.Ui.CurrentMenuInStack?.Node : null;
        var buttons = (scope ?? Game.Stage.Root).FindAll<ButtonBase>().ToList();
        if (buttons.Count == 0)
            return;
        var button = _dice.Pick(buttons);
        // A button scrolled out of its list has its centre outside the list's box, and a tap there
        // would miss it.
        if (button.ParentScroll is { } list && !list.Rect.ScreenBox.Contains(button.Node.Rect().ScreenBox.Center))
            list.ScrollTo(button.Node.Rect());
        Input.PushTap(button.Node.Rect().ScreenBox.Center);
    }

    // Tutorials get their share of the random input; wherever that has left one, the hand must lead out of it.
    private string? FinishLesson()
    {
        try
        {
            firm.FollowTutorial();
            return null;
        }
        catch (TimeoutException hang)
        {
            return hang.Message;
        }
    }

    /// <summary>
    /// Gives null once the HUD can be used, or else what stands in the way.
    /// </summary>
    private string? ReturnToHud()
    {
        // The menu that was on top when Escape was last pressed. If it is still there on the next
        // attempt, Escape did nothing: a popup gets Escape, then a random button, then Escape
        // again.
        Menu? escaped = null;
        for (var attempt = 0; attempt < AttemptsToLeave; attempt++)
        {
            firm.Play(1);
            if (!firm.IsInGameScene || firm.Get<ITravelService>().IsTraveling)
                continue;
            if (FinishLesson() is { } hang)
                return hang;
            // An empty menu stack is not enough: the main menu must have the focus, no input
            // filter may be on, and the pointer must be able to find the settings button.
            if (
                firm.Ui is { CurrentMenuInStack: null, InputModule.IsFilterEnabled: false, Header.IsVisible: true }
                && firm.Ui.MainMenu is { IsVisible: true, HasFocus: true }
                && firm.Get<GameSystem>().IsPlaying
                && UiProbe.TryLocate(Game.Stage, "Hud_Settings", out _, out _)
            )
                return null;

            // Some popups wait for an answer, and take no notice of Escape. A tap in any other menu might only open the next.
            var menu = firm.Ui.CurrentMenuInStack;
            if (menu is not null && menu == escaped)
            {
                TapAButton();
                escaped = null;
            }
            else
            {
                Game.Back();
                escaped = menu;
            }
        }

        return "Input is locked: nothing leads back to the HUD.";
    }
}
