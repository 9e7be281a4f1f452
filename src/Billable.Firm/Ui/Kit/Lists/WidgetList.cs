using Billable.Engine.Tree;
using Billable.Framework.Ui;

namespace Billable.Firm.Ui.Kit.Lists;

/// <summary>
/// The list of the menus: pooled widgets for whatever elements it is handed, in their order. Put it on the row, column or
/// grid that arranges them, and <c>Own</c> it.
/// </summary>
public class WidgetList<TWidget, TElement> : WidgetsDisplayer<TWidget, TElement>
    where TWidget : BaseWidget
{
    private readonly Action<TWidget, TElement> _fill;
    private IEnumerable<TElement> _elements = [];

    public WidgetList(Func<Node> build, Action<TWidget, TElement> fill)
    {
        WidgetTemplate = new Template(build);
        _fill = fill;
        InitialSize = 0;
    }

    public void Show(IEnumerable<TElement> elements)
    {
        _elements = elements;
        SpawnWidgets();
    }

    protected override void TickInternal(float deltaTime) => TickWidgets(deltaTime);

    protected override IEnumerable<TElement> GetDependantElements() => _elements;

    protected override void SetDataToSpawnedWidget(TWidget widget, TElement element) => _fill(widget, element);
}
