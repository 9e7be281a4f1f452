using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Stack;

namespace Billable.Firm.Ui.Kit;

/// <summary>Keeps a popup of the full height below the top bar's second line, which a narrow window has.</summary>
internal sealed class TopBarClearance(ZodMenu menu, Insets margin) : Component
{
    private const float LineHeight = 96;

    protected override void OnLateUpdate()
    {
        var isTwoLines = menu.ShowHeader && Node.Rect().Width < Widths.OneLineTopBar;
        Node.Require<Layout>().Padding = isTwoLines
            ? margin with
            {
                Top = margin.Top + LineHeight,
                Bottom = Space.Normal,
            }
            : margin;
    }
}
