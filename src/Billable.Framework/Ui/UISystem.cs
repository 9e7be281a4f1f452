using System.Numerics;
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Engine.Input;
using Billable.Engine.Routines;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;

namespace Billable.Framework.Ui;

/// <summary>
/// The HUD and the stack of menus over it. The stack changes inside the call; looks, focus and hooks follow as the
/// returned sequence plays, with input locked. A refused call only logs, and its sequence still completes.
/// </summary>
public class UISystem : Component
{
    private const float NotchShare = 0.05f;
    private const double HidePollInterval = 0.1;

    private static readonly Vector2 MenusOffsetWithoutNotch = new(0, 40);

    [Inject]
    private readonly InputState _input = null!;

    [Inject]
    private readonly Screen _screen = null!;
    private readonly Stack<Menu> _menusStack = [];

    [Inject]
    public FilteredInputModule InputModule { get; } = null!;

    public int MenusInitialSortOrder { get; init; } = 100;

    /// <summary>The whole area of the interface.</summary>
    public required UiRect Container { get; init; }

    /// <summary>The parent of the menus, stretched over <see cref="Container"/>.</summary>
    public required UiRect MenusContainer { get; init; }

    public required UiRect TopBarRect { get; init; }

    /// <summary>The HUD. It is never on the stack.</summary>
    public Menu? MainMenu { get; set; }

    /// <summary>How many pixels of the screen's width and height the interface must keep clear of. A window has none.</summary>
    public Vector2 SafeAreaInset { get; init; }

    public bool HasNotch => SafeAreaInset.Y > NotchShare * _screen.Height;

    /// <summary>From the top down.</summary>
    public IReadOnlyCollection<Menu> MenusStack => _menusStack;

    public Menu? TopMostMenu => _menusStack.TryPeek(out var menu) ? menu : null;

    protected virtual Vector2 HeaderOffsetWithoutNotch => new(0, 80);

    public void Initialize()
    {
        _menusStack.Clear();
        AdjustForNotch();
        InitializeInternal();
        MainMenu?.Initialize();
        MainMenu?.HideInstantly();
    }

    public void Dispose()
    {
        DisposeInternal();
        Node.KillTweens();
        _menusStack.Clear();
    }

    public void Tick(float deltaTime)
    {
        if (_input.BackPressed && IsBackKeyAllowed())
        {
            if (TopMostMenu is { } top)
                top.OnAndroidBackButtonClicked();
            else
                ShowCloseGamePopup();
        }

        MainMenu?.Tick(deltaTime);
        TopMostMenu?.Tick(deltaTime);
        TickInternal(deltaTime);
    }

    public bool IsOnStack(Menu menu) => _menusStack.Contains(menu);

    public Sequence ShowMenu(Menu menu)
    {
        if (_menusStack.Contains(menu) || menu.IsVisible)
            return RefuseToShow("Menu is already somewhere in the menus stack. It can't be shown again.");
        if (menu.IsTransitioning)
            return RefuseToShow("Menu is transitioning. The show commands will be ignored to not break the animations.");

        // By depth, since a menu pushed earlier in this frame has not been given its own order yet.
        var order = MenusInitialSortOrder + _menusStack.Count;
        var covered = TopMostMenu;
        _menusStack.Push(menu);
        Log.Info($"#UI# Added menu {menu.Node.Name} into the menus stack.");
        InputModule.Lock();
        return Node.Sequence().SetRealTime().AppendCallback(Begin).Append(menu.Show()).AppendCallback(End);

        void Begin()
        {
            covered?.LoseFocus();
            menu.Node.Active = true;
            menu.ChangeSortOrder(order);
            OnMenuShowStarted(menu);
        }

        void End()
        {
            menu.CloseButtonClicked += OnMenuCloseButtonClicked;
            // Guarded, or one faulty menu would leave all input locked.
            Log.Guard(menu.GainFocus);
            InputModule.Unlock();
            OnMenuShowFinished(menu);
        }
    }

    public Sequence HideMenu(Menu menu)
    {
        var name = menu.Node.Name;
        if (!_menusStack.Contains(menu))
            return RefuseToHide($"Menu {name} is not on the menus stack. Ignoring the hide command.");
        if (menu.IsTransitioning)
            return RefuseToHide($"Menu {name} is transitioning. Ignoring hide command to avoid breaking the animations.");
        if (menu != TopMostMenu)
        {
            return RefuseToHide(
                $"Menu {name} is not the top most menu. Ignoring hide command. "
                    + "You should close menus in order from top to bottom."
            );
        }

        InputModule.Lock();
        _menusStack.Pop();
        Log.Info($"#UI# Removed menu {name} from the menus stack");
        var uncovered = TopMostMenu;
        return Node.Sequence()
            .AppendCallback(Begin)
            .Append(menu.Hide())
            .AppendCallback(End)
            .AppendCallback(() => uncovered?.GainFocus());

        void Begin()
        {
            menu.CloseButtonClicked -= OnMenuCloseButtonClicked;
            menu.LoseFocus();
            OnMenuHideStarted(menu);
        }

        void End()
        {
            Log.Guard(OnMenuHideFinished, menu);
            menu.Node.Active = false;
            InputModule.Unlock();
        }
    }

    public void HideTopMostMenu()
    {
        if (TopMostMenu is { } top)
            HideMenu(top);
    }

    public async Future HideTopMostMenuAsync()
    {
        // Between two such calls input is free, so the player may have just opened another menu.
        while (TopMostMenu is { IsTransitioning: true })
            await Stage.Routines.When(Wait.RealSeconds(HidePollInterval));
        if (TopMostMenu is not { } top)
            return;
        var sequence = HideMenu(top);
        while (sequence.IsActive)
            await Stage.Routines.When(Wait.RealSeconds(HidePollInterval));
    }

    public void ShowMainMenu(Action? onFinished = null)
    {
        if (MainMenu is { IsVisible: false } hud)
            hud.Show().OnComplete(hud.GainFocus).OnComplete(() => onFinished?.Invoke());
        else
            onFinished?.Invoke();
    }

    public void HideMainMenu(Action? onFinished = null)
    {
        MainMenu?.LoseFocus();
        (MainMenu?.Hide() ?? Node.Sequence()).OnComplete(() => onFinished?.Invoke());
    }

    /// <summary>The layouts leave room at the top for a notch; without one, everything moves up into it.</summary>
    protected virtual void AdjustForNotch()
    {
        Log.Info(HasNotch ? "#UI# Adjusting UI for notch device." : "#UI# Adjusting ui for non-notch device.");
        var (header, menus) = HasNotch ? default : (HeaderOffsetWithoutNotch, MenusOffsetWithoutNotch);
        Log.Info($"#UI# Applying header offset {header}");
        TopBarRect.AnchoredPosition = header;
        Log.Info($"#UI# Applying menus offset {menus}");
        MenusContainer.AnchoredPosition = menus;
        MenusContainer.SizeDelta = MenusContainer.SizeDelta with { Y = header.Y };
    }

    protected virtual void InitializeInternal() { }

    protected virtual void DisposeInternal() { }

    protected virtual void TickInternal(float deltaTime) { }

    protected virtual void OnMenuShowStarted(Menu menu) { }

    protected virtual void OnMenuShowFinished(Menu menu) { }

    protected virtual void OnMenuHideStarted(Menu menu) { }

    protected virtual void OnMenuHideFinished(Menu menu) { }

    /// <summary>The back key was pressed with no menu open.</summary>
    protected virtual void ShowCloseGamePopup() { }

    // The key stands for the top menu's close button, so a filter that asks for that very button lets it through.
    private bool IsBackKeyAllowed() =>
        !InputModule.IsFilterEnabled
        || InputModule.ClickableObject == InputConstants.BACK_BUTTON_NAME
        || InputModule.ClickableObject == TopMostMenu?.CloseButtonName;

    private Sequence RefuseToShow(string reason) => Node.Sequence().AppendCallback(() => Log.Info($"#UI# {reason}"));

    private Sequence RefuseToHide(string reason) => Node.Sequence().AppendCallback(() => Log.Error($"#UI# {reason}"));

    private void OnMenuCloseButtonClicked(Menu menu)
    {
        if (menu != TopMostMenu)
        {
            Log.Error("#UI# Received close button event from a menu that's not at the top. Ignoring it.");
            return;
        }

        Log.Info("#UI# Received close button event from the top most menu. Hiding it.");
        HideTopMostMenu();
    }
}
