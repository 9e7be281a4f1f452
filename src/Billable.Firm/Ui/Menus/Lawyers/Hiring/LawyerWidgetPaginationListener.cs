using Billable.Engine.Tree;
using Billable.Firm.Ui.Kit.Lists;

namespace Billable.Firm.Ui.Menus.Lawyers.Hiring;

/// <summary>Marks a lawyer's card as a page. The card itself has nothing to do when it is paged.</summary>
public sealed class LawyerWidgetPaginationListener : Component, IPaginationScrollElementHandler
{
    public void OnScroll() { }

    public void OnSelect() { }
}
