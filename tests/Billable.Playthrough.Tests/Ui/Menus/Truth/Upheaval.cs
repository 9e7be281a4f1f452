namespace Billable.Playthrough.Tests.Ui.Menus.Truth;

/// <summary>How much happens behind an open menu.</summary>
public enum Upheaval
{
    /// <summary>Much of what a menu says is about the next step, and nothing is left to say of that once all is done.</summary>
    Step,
    Everything,
}
