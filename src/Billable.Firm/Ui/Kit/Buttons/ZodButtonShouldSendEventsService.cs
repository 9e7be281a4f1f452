using Billable.Framework.Ui;
using Billable.Framework.Ui.Buttons;

namespace Billable.Firm.Ui.Kit.Buttons;

/// <summary>
/// The button that a tutorial points at keeps its drags, so its list cannot be scrolled away from under the pointer.
/// </summary>
public sealed class ZodButtonShouldSendEventsService(FilteredInputModule inputModule) : IButtonShouldSendEventsService
{
    public bool ShouldSendEvents(ButtonBase button) =>
        !inputModule.IsFilterEnabled || button.Node.Name != inputModule.ClickableObject;
}
