using Billable.Engine.Tree;
using Billable.Framework.Ui;

namespace Billable.Firm.Ui.Kit.Lists;

/// <summary>Pooled widgets for whatever elements it is handed.</summary>
public class WidgetList<TWidget, TElement> : WidgetsDisplayer<TWidget, TElement>
    where TWidget : BaseWidget
{
    private readonly Action<TWidget, TElement> _fill;
    private IEnumerable<TElement> _elements = [];

    public WidgetList(Func<Node> build, Action<TWidget, TElement> fill)
    {
        WidgetTemplate = new Template(build);
        _fill = fill;
    }

    public void Show(IEnumerable<TElement> elements)
    {
        _elements = elements;
        SpawnWidgets();
    }

    protected override IEnumerable<TElement> GetDependantElements() => _elements;

    protected override void SetDataToSpawnedWidget(TWidget widget, TElement element) => _fill(widget, element);
}
