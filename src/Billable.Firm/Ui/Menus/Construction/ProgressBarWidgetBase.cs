using Billable.Engine.Tree;
using Billable.Engine.Ui;

namespace Billable.Firm.Ui.Menus.Construction;

/// <summary>A bar with the time left on it, which its host ticks.</summary>
public abstract class ProgressBarWidgetBase : Component
{
    public Slider? Slider { get; set; }

    public Label? TimeLabel { get; set; }

    public void Tick(float deltaTime)
    {
        Slider?.Value = GetProgress();
        TimeLabel?.Text = GetTimeLeftString();
    }

    protected abstract string GetTimeLeftString();

    /// <summary>From 0 to 1.</summary>
    protected abstract float GetProgress();
}
