using Billable.Engine.Tree;
using Billable.Framework.Core.Pools;
using Billable.Framework.Ui.Buttons;

namespace Billable.Framework.Ui;

/// <summary>A list that shows one pooled widget for each of its elements. It ticks them only if told to.</summary>
public abstract class WidgetsDisplayer<TWidget, TElement> : BaseWidget
    where TWidget : BaseWidget
{
    private readonly List<TWidget> _widgets = [];
    private readonly List<TElement> _shown = [];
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

    /// <summary>
    /// Lists the elements, also over those of before. A widget stays with its element, since the player may be pressing it.
    /// </summary>
    public void SpawnWidgets()
    {
        List<TElement> elements = [.. GetDependantElements()];
        for (var i = 0; i < elements.Count; i++)
        {
            var element = elements[i];
            var current = _shown.FindIndex(i, shown => AreSame(shown, element));
            if (current >= 0)
                Move(current, i);
            else if (i == _shown.Count || elements.Exists(later => AreSame(later, _shown[i])))
                Insert(i, element);
            else
                DropPresses(_widgets[i]);
            _shown[i] = element;
            SetDataToSpawnedWidget(_widgets[i], element);
        }

        while (_widgets.Count > elements.Count)
            DespawnLastWidget();
        ArrangeNodes();
    }

    public TWidget SpawnWidget(TElement dependantElement)
    {
        var widget = Insert(_widgets.Count, dependantElement);
        SetDataToSpawnedWidget(widget, dependantElement);
        return widget;
    }

    public void DespawnAllWidgets()
    {
        while (_widgets.Count > 0)
            DespawnLastWidget();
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

    /// <summary>Whether an element, perhaps made anew, stands for the same thing as one that is shown.</summary>
    protected virtual bool AreSame(TElement shown, TElement element) => EqualityComparer<TElement>.Default.Equals(shown, element);

    private static void DropPresses(TWidget widget)
    {
        foreach (var button in widget.Node.FindAll<ButtonBase>())
            button.ForgetPress();
    }

    private TWidget Insert(int index, TElement element)
    {
        var widget = _widgetsPool.Spawn();
        widget.Initialize();
        _widgets.Insert(index, widget);
        _shown.Insert(index, element);
        return widget;
    }

    private void Move(int from, int to)
    {
        if (from == to)
            return;
        var widget = _widgets[from];
        _widgets.RemoveAt(from);
        _widgets.Insert(to, widget);
        _shown.RemoveAt(from);
        _shown.Insert(to, default!);
    }

    private void DespawnLastWidget()
    {
        var widget = _widgets[^1];
        _widgets.RemoveAt(_widgets.Count - 1);
        _shown.RemoveAt(_shown.Count - 1);
        widget.Dispose();
        _widgetsPool.Despawn(widget);
    }

    private void ArrangeNodes()
    {
        for (var i = 1; i < _widgets.Count; i++)
        {
            var before = _widgets[i - 1].Node.SiblingIndex;
            if (_widgets[i].Node.SiblingIndex < before)
                _widgets[i].Node.SiblingIndex = before;
        }
    }
}
