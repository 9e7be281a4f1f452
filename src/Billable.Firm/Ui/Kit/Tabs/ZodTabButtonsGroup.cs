using Billable.Engine.Tree;
using Billable.Engine.Tweens;

namespace Billable.Firm.Ui.Kit.Tabs;

/// <summary>Keeps one of the tabs below it selected. Clicks are ignored while the selection moves.</summary>
public sealed class ZodTabButtonsGroup : Component
{
    private Sequence? _sequence;

    /// <summary>Raised at the click, while <see cref="CurrentTabButton"/> is still the old tab.</summary>
    public event Action<int>? OnTabSelected;

    public IReadOnlyList<ZodTabButton> TabButtons { get; private set; } = [];

    public ZodTabButton? CurrentTabButton { get; private set; }

    /// <summary>Drops earlier listeners.</summary>
    public void Initialize()
    {
        OnTabSelected = null;
        TabButtons = [.. Node.FindAll<ZodTabButton>(includeInactive: true)];
        foreach (var (index, tab) in TabButtons.Index())
        {
            tab.Initialize();
            tab.SetIndex(index);
            tab.OnSelected += OnTabClicked;
        }
    }

    public void Dispose()
    {
        OnTabSelected = null;
        foreach (var tab in TabButtons)
            tab.Dispose();
    }

    /// <summary>Raises no event. An index out of range is ignored.</summary>
    public void SelectInstantly(int index)
    {
        if (TabButtons.ElementAtOrDefault(index) is not { } chosen)
            return;
        // A switch left running would end by making its own tab current.
        _sequence?.Complete();
        foreach (var tab in TabButtons)
            tab.UnselectInstantly();
        CurrentTabButton = chosen;
        chosen.SelectInstantly();
    }

    private void OnTabClicked(ZodTabButton tab)
    {
        if (tab == CurrentTabButton || _sequence is { IsActive: true })
            return;
        _sequence = Node.Sequence()
            .Append(CurrentTabButton?.Unselect() ?? Node.Sequence())
            .Join(tab.Select())
            .AppendCallback(() => CurrentTabButton = tab);
        OnTabSelected?.Invoke(tab.Index);
    }
}
