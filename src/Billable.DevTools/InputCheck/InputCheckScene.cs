/*
 * Builds a canvas holding one centred panel with a label, and a button on the same node whose
 * click handler raises a count, rewrites the label and logs the new text. A click that reaches the
 * control therefore shows both on screen and in the log.
 */
using System.Numerics;
using Autofac;
using Billable.Engine;
using Billable.Engine.Diagnostics;
using Billable.Engine.Tree;
using Billable.Engine.Ui;

namespace Billable.DevTools.InputCheck;

/// <summary>One button in the middle of the window that counts and logs its clicks, for proving the path from mouse to control.</summary>
public sealed class InputCheckScene : ISceneDefinition
{
    public string Name => "InputCheck";

    public void Build(Node root, ContainerBuilder builder)
    {
        var canvas = root.AddChild("Canvas");
        canvas.Add<Canvas>();
        canvas.Add<CanvasScaler>();

        var button = canvas.AddChild("Counter");
        button.Rect().Pin(Anchor.Center, new Vector2(600, 240));
        button.Add(new Panel { Color = Rgba.Parse("#35B15F"), Shape = new PanelShape(48) });
        var label = button
            .AddChild("Count")
            .Add(
                new Label
                {
                    Text = "Clicks: 0",
                    FontSize = 84,
                    Align = Align.Center,
                }
            );

        // The handler captures this local, so the count lasts as long as the handler and starts
        // from zero on each Build.
        var clicks = 0;
        button.Add<Button>().Clicked += () =>
        {
            clicks++;
            label.Text = $"Clicks: {clicks}";
            Log.Info(label.Text);
        };
    }
}
