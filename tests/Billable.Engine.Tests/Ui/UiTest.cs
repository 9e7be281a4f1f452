/*
 * Gives UI tests a stage whose screen is 1080 by 1920, with a canvas node that rectangles are
 * added under. xUnit builds the class anew for each test, so every test starts on a fresh stage,
 * which Dispose ends.
 */
using System.Numerics;
using Billable.Engine.Input;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Testing;

namespace Billable.Engine.Tests.Ui;

/// <summary>A canvas on a screen where one unit is one pixel.</summary>
public abstract class UiTest : IDisposable
{
    protected UiTest()
    {
        Game.Get<Screen>().Resize(1080, 1920);
        Root = Game.Root.AddChild("Ui");
        Root.Add<Canvas>();
    }

    protected TestStage Game { get; } = new();

    protected Node Root { get; }

    public void Dispose()
    {
        Game.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>A rectangle in the bottom left corner of the screen.</summary>
    protected Node Place(string name, float width, float height, params Component[] components)
    {
        var node = Root.AddChild(name);
        node.Rect().Pin(Anchor.BottomLeft, new Vector2(width, height));
        foreach (var component in components)
            node.Add(component);
        return node;
    }

    protected void Send(params InputEvent[] events)
    {
        foreach (var input in events)
        {
            // Each event gets a tick of its own, so two events in one call are pushed in different
            // frames.
            Game.Get<InputState>().Push(input);
            Game.Tick();
        }
    }
}
