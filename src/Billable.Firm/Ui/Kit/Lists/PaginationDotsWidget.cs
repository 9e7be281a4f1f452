using Billable.Engine;
using Billable.Engine.Tree;
using Billable.Engine.Ui;

namespace Billable.Firm.Ui.Kit.Lists;

/// <summary>A row of dots, the children of its node, one for each page.</summary>
public sealed class PaginationDotsWidget : Component
{
    /// <summary>Makes a node with an image.</summary>
    public required Template DotTemplate { get; init; }

    public Rgba SelectedColor { get; init; }

    public Rgba UnselectedColor { get; set; }

    public void SetNumDots(int num)
    {
        while (Node.Children.Count < num)
            DotTemplate.Instantiate(Node);
        foreach (var (index, dot) in Node.Children.Index())
            dot.Active = index < num;
    }

    public void SelectDot(int index)
    {
        foreach (var (position, dot) in Node.Children.Index())
            dot.Require<Image>().Color = position == index ? SelectedColor : UnselectedColor;
    }
}
