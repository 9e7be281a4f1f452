using Billable.Engine.Tree;
using Billable.Framework.Core.Pools;

namespace Billable.Framework.Ui;

/// <summary>A list that shows one pooled widget for each of its elements. It ticks them only if told to.</summary>
public abstract class WidgetsDisplayer<TWidget, TElement> : BaseWidget
    where TWidget : BaseWidget
{
    private readonly List<TWidget> _widgets = [];
    private InternalPool<TWidget> _widgetsPool = null!;

    public Template WidgetTemplate { get; set; } = null!;

    /// <summary>Where the widgets live; by default this node.</summary>
    public Node WidgetParent
    {
        get => field ?? Node;
        set;
    }

    public int InitialSize { get; set; } = 3;

    public IReadOnlyList<TWidget> Widgets => _widgets;

    public void SpawnWidgets()
    {
        DespawnAllWidgets();
        foreach (var element in GetDependantElements())
            SpawnWidget(element);
    }

    public TWidget SpawnWidget(TElement dependantElement)
    {
        var widget = _widgetsPool.Spawn();
        widget.Initialize();
        SetDataToSpawnedWidget(widget, dependantElement);
        _widgets.Add(widget);
        return widget;
    }

    public void DespawnAllWidgets()
    {
        foreach (var widget in _widgets)
        {
            widget.Dispose();
            _widgetsPool.Despawn(widget);
        }

        _widgets.Clear();
        DespawnAllWidgetsInternal();
    }

    // The pool outlives a disposal: a new one would adopt the copies that the old one has just destroyed.
    protected override void InitializeInternal() =>
        _widgetsPool ??= new InternalPool<TWidget>(WidgetTemplate, WidgetParent, InitialSize);

    protected override void DisposeInternal()
    {
        DespawnAllWidgets();
        _widgetsPool?.Dispose();
    }

    protected void TickWidgets(float deltaTime)
    {
        for (var i = 0; i < _widgets.Count; i++)
            _widgets[i].Tick(deltaTime);
    }

    protected abstract IEnumerable<TElement> GetDependantElements();

    protected virtual void SetDataToSpawnedWidget(TWidget spawnedWidget, TElement dependantElement) { }

    protected virtual void DespawnAllWidgetsInternal() { }
}
