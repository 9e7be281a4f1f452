using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit.Buttons;

namespace Billable.Firm.Ui.Menus.Quests;

/// <summary>The face of the pending task, whose arrow says which way a tap will fold it.</summary>
public sealed class PendingTaskButton(Image arrow) : ZodButtonBase
{
    public void SetAsClosed() => arrow.Sprite = "glyph_down";

    public void SetAsOpened() => arrow.Sprite = "glyph_up";
}
