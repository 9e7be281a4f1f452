using Billable.Engine.Tree;
using Billable.Firm.Hud.Scrolling;

namespace Billable.Firm.Menus.Lawyers.Draft;

/// <summary>Marks a lawyer's card as a page. The card itself has nothing to do when it is paged.</summary>
public sealed class LawyerWidgetPaginationListener : Component, IPaginationScrollElementHandler
{
    public void OnScroll()
    {
    }

    public void OnSelect()
    {
    }
}
