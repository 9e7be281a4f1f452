using Billable.Engine.Injection;
using Billable.Engine.Input;
using Billable.Engine.Tree;
using Billable.Engine.Ui;

namespace Billable.Firm.Ui.Kit;

/// <summary>
/// Gives the spare height of a column to a picture at its end, in a wide window. What is above never moves for its sake, and a
/// list never scrolls for it: the picture goes when there is too little height.
/// </summary>
internal sealed class PosterFit(StackLayout column, Node poster, LayoutElement[] flexible) : Component
{
    private const float LeastHeight = 288;

    [Inject]
    private readonly Screen _screen = null!;

    public static void Add(StackLayout column, Node poster)
    {
        var flexible = column.Node.Children.Select(child => child.Element()).Where(element => element.Flex > 0).ToArray();
        column.Node.AddChild(poster);
        poster.Active = false;
        poster.Element().Flex = 1;
        poster.Element().MinHeight = LeastHeight;
        column.Node.Add(new PosterFit(column, poster, flexible));
    }

    protected override void OnEnabled() => Fit();

    protected override void OnLateUpdate() => Fit();

    private void Fit()
    {
        var isShown = _screen.IsWide && HasRoom();
        if (isShown == poster.Active)
            return;
        poster.Active = isShown;
        foreach (var element in flexible)
            element.Flex = isShown ? 0 : 1;
    }

    private bool HasRoom()
    {
        var size = column.Rect.Size;
        var toAdd = poster.Active ? 0 : LeastHeight + column.Spacing;
        return column.Rect.MeasureHeight(size.X).Preferred + toAdd <= size.Y;
    }
}
