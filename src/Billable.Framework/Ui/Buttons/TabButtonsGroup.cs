using Billable.Engine.Tree;
using Billable.Engine.Tweens;

namespace Billable.Framework.Ui.Buttons;

/// <summary>Keeps one of the tabs below it selected, and the others unclickable while the selection moves.</summary>
public sealed class TabButtonsGroup : Component
{
    private List<TabButton> _buttons = [];

    public event Action<int>? OnTabSelected;

    public int SelectedTabButtonIndex { get; private set; }

    /// <summary>Drops earlier listeners and selects the first tab.</summary>
    public void Initialize()
    {
        _buttons = [.. Node.FindAll<TabButton>(includeInactive: true)];
        OnTabSelected = null;
        foreach (var button in _buttons)
        {
            button.Initialize();
            button.OnSelected += OnSelected;
        }

        Select(0);
    }

    public void Dispose() => _buttons.ForEach(button => button.Dispose());

    public void Select(int index) => _buttons.ElementAtOrDefault(index)?.Select();

    private void OnSelected(TabButton selected)
    {
        SelectedTabButtonIndex = _buttons.IndexOf(selected);
        OnTabSelected?.Invoke(SelectedTabButtonIndex);
        Node.Sequence()
            .AppendCallback(LockOthers)
            .AppendInterval(UIAnimations.StandardDuration)
            .AppendCallback(() => _buttons.ForEach(button => button.Interactable |= button != selected));
    }

    // Goes by the latest selection: two made in one frame would otherwise deselect each other.
    private void LockOthers()
    {
        foreach (var other in _buttons.Where((_, index) => index != SelectedTabButtonIndex))
        {
            other.Interactable = false;
            if (other.IsSelected)
                other.Deselect();
        }
    }
}
