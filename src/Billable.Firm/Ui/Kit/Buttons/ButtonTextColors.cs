using Billable.Engine;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Framework.Ui.Buttons;

namespace Billable.Firm.Ui.Kit.Buttons;

/// <summary>The colours of every label on a buy button, for when it can and cannot be pressed.</summary>
public sealed record ButtonTextColors(Rgba Enabled, Rgba Disabled)
{
    internal void Paint(ButtonBase button)
    {
        foreach (var label in button.Node.FindAll<Label>(includeInactive: true))
            label.Color = button.Interactable ? Enabled : Disabled;
    }
}
