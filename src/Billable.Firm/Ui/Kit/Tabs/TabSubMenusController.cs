using Billable.Engine.Injection;
using Billable.Engine.Tweens;
using Billable.Firm.Tutorials;
using Billable.Framework.Ui;

namespace Billable.Firm.Ui.Kit.Tabs;

/// <summary>Ties a row of tabs to as many pages. A click fades the current page out and then the chosen one in.</summary>
public sealed class TabSubMenusController : BaseWidget
{
    [Inject(Optional = true)]
    private readonly IGameplayEventsListener? _gameplay = null;

    private Sequence? _sequence;

    /// <summary>Raised at the click, while <see cref="CurrentSubMenu"/> is still the old page.</summary>
    public event Action<int>? OnSubMenuSelectedEvent;

    public ZodTabButtonsGroup TabButtonsGroup { get; set; } = null!;

    /// <summary>In tab order.</summary>
    public IReadOnlyList<SubMenu> SubMenus { get; set; } = [];

    public SubMenu? CurrentSubMenu { get; private set; }

    public bool IsChangingPage => _sequence is { IsActive: true };

    /// <param name="index">The page whose tab is selected at once.</param>
    /// <param name="setVisual">Whether to show that page and hide the others as well.</param>
    public void SetCurrentSubMenu(int index, bool setVisual)
    {
        // A change left running would end by making its own page current.
        _sequence?.Complete();
        CurrentSubMenu = SubMenus[index];
        TabButtonsGroup.SelectInstantly(index);
        if (!setVisual)
            return;
        foreach (var page in SubMenus)
        {
            if (page == CurrentSubMenu)
                page.Show();
            else
                page.Hide();
        }
    }

    public void OnSubMenuSelected(int index)
    {
        _sequence?.Complete();
        OnSubMenuSelectedEvent?.Invoke(index);
        _sequence = Node.Sequence()
            .Append(CurrentSubMenu?.Hide() ?? Node.Sequence())
            .Append(SubMenus[index].Show())
            .AppendCallback(() => OnPageChanged(index));
    }

    /// <summary>Refreshes what is in view. A page that is not is refreshed when it is shown.</summary>
    public void Refresh()
    {
        foreach (var page in SubMenus)
        {
            if (page.IsVisible)
                page.Refresh();
        }
    }

    protected override void InitializeInternal()
    {
        TabButtonsGroup.Initialize();
        foreach (var page in SubMenus)
            page.Initialize();
        SetCurrentSubMenu(0, setVisual: false);
    }

    protected override void DisposeInternal()
    {
        foreach (var page in SubMenus)
            page.Dispose();
    }

    protected override void SubscribeToEventsInternal()
    {
        TabButtonsGroup.OnTabSelected += OnSubMenuSelected;
        foreach (var page in SubMenus)
            page.SubscribeToEvents();
    }

    protected override void UnSubscribeToEventsInternal()
    {
        TabButtonsGroup.OnTabSelected -= OnSubMenuSelected;
        foreach (var page in SubMenus)
            page.UnSubscribeToEvents();
    }

    protected override void TickInternal(float deltaTime) => CurrentSubMenu?.Tick(deltaTime);

    private void OnPageChanged(int index)
    {
        CurrentSubMenu = SubMenus[index];
        _gameplay?.OnSubMenuSelected(index);
    }
}
