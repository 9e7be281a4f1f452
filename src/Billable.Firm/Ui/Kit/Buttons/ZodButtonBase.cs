/*
 * Hands drags and their ends to a paged scroll above the button before the base class handles
 * them, and reports that it can scroll whenever there is such a scroll.
 */
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit.Lists;
using Billable.Framework.Ui.Buttons;

namespace Billable.Firm.Ui.Kit.Buttons;

/// <summary>A button whose drags also turn the pages of a paged scroll around it.</summary>
public class ZodButtonBase : ButtonBase
{
    protected override bool CanScroll => base.CanScroll || PaginationScroll is not null;

    /// <summary>
    /// Looked up at each use, so it follows the node to a new parent; null leaves only the base
    /// handling.
    /// </summary>
    private PaginationScroll? PaginationScroll => Node.FindAbove<PaginationScroll>();

    protected override void PassDrag(PointerEvent pointer)
    {
        PaginationScroll?.OnDrag(pointer);
        base.PassDrag(pointer);
    }

    protected override void PassEndDrag(PointerEvent pointer)
    {
        PaginationScroll?.OnEndDrag(pointer);
        base.PassEndDrag(pointer);
    }
}
