/*
 * Keeps a set of named menus, at most one of them open, and draws them on a canvas of its own.
 * OnCreated builds the canvas hidden. Each OnUpdate then times the press that toggles it and,
 * while it is shown, redraws the bar and the open menu and places both areas again from the
 * settings. The open menu is held by name, and a stack of earlier names gives the way back. A menu
 * has to be registered before it can be opened, and lengths in pixels go through ToUnits before
 * they reach the layout.
 */
using System.Numerics;
using Billable.Engine.Injection;
using Billable.Engine.Input;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.DevTools.Editor;

/// <summary>
/// The development build's overlay: a bar of menus, and the open one in a panel at the left. A still press of one second
/// shows and hides it. It takes clicks even while a tutorial locks the game's.
/// </summary>
public sealed class GameEditor : Component
{
    public const float TOGGLE_PRESS_TIME = 1;
    /// <summary>
    /// Compared with a squared distance, so 4 allows a press to end less than 2 away from where it
    /// began.
    /// </summary>
    public const float MAX_PRESS_DISTANCE_SQR = 4;

    private const int SortingOrder = 30_000;

    // The game's counters lie under the bar.
    private const float BarOpacity = 0.25f;

    [Inject]
    private readonly InputState _input = null!;

    [Inject]
    private readonly Screen _screen = null!;

    /// <summary>
    /// Keeps the order of registration, which is also the order of the buttons in the bar.
    /// </summary>
    private readonly OrderedDictionary<string, IGameEditorMenu> _menus = [];
    private readonly Stack<string> _menuStack = [];
    private string _currentMenuName = "";
    private Canvas _overlay = null!;
    private Panel _barArea = null!;
    private Panel _panelArea = null!;
    private GameEditorUI _bar = null!;
    private GameEditorUI _panel = null!;
    private Vector2 _startPressPosition;
    private float _pressTime;
    private bool _pressHandled;

    [Inject]
    public GameEditorSettings Settings { get; } = null!;

    /// <summary>Hiding keeps the open menu and the way back.</summary>
    public bool IsShown
    {
        get => _overlay.Node.Active;
        set => _overlay.Node.Active = value;
    }

    public bool IsMenuSelected => GetCurrentMenu() is not null;

    public bool IsLeftPaneOpen => IsMenuSelected;

    /// <summary>A name that is taken is refused.</summary>
    public void RegisterMenu(IGameEditorMenu menu) => _menus.TryAdd(menu.Name, menu);

    public IGameEditorMenu? GetCurrentMenu() => _menus.GetValueOrDefault(_currentMenuName);

    public void Toggle() => IsShown = !IsShown;

    /// <summary>Whether a point lies on the overlay, in pixels from the top left corner of the screen.</summary>
    public bool InGameEditor(float x, float y) =>
        IsShown && (y < Settings.MenuY || (IsLeftPaneOpen && x < Settings.MenuWidth + Settings.MenuBarPadding));

    /// <summary>Opens a registered menu and leaves the way back alone. The empty name closes the panel.</summary>
    public void EnableMenu(string menuName)
    {
        // Looked up before anything changes, so a name that is not registered throws while the
        // current menu is still open and enabled.
        var next = menuName == "" ? null : _menus[menuName];
        GetCurrentMenu()?.Disable();
        _currentMenuName = menuName;
        next?.Enable();
    }

    public void PushMenu(string menuName)
    {
        // With no menu open there is nothing to come back to, so the stack stays as it is.
        if (IsMenuSelected)
            _menuStack.Push(_currentMenuName);
        EnableMenu(menuName);
    }

    public void PopMenu()
    {
        if (_menuStack.TryPop(out var previous))
            EnableMenu(previous);
    }

    public void GoBack() => PopMenu();

    public void StartNewMenuStack(string menuName)
    {
        _menuStack.Clear();
        PushMenu(menuName);
    }

    public void ClearMenu()
    {
        _menuStack.Clear();
        EnableMenu("");
    }

    /// <summary>
    /// Undoes the canvas's scale: 100 pixels at a scale factor of 2 are 50 units.
    /// </summary>
    internal float ToUnits(float pixels) => pixels / _overlay.ScaleFactor;

    protected override void OnCreated()
    {
        Settings.EnableMobileUI();
        var bar = Column();
        var panel = Column().Gap(Space.Tight);
        _bar = new GameEditorUI(bar.Node, this, _input);
        _panel = new GameEditorUI(panel.Node, this, _input);
        _barArea = Area(bar)
            .Tinted(Theme.White.WithAlpha(BarOpacity))
            .Padded(new Insets(Space.Tight, 0, Space.Tight, 0))
            .Justified(Align.Center);
        _panelArea = Area(Scroll(panel));
        _overlay = Make(nameof(GameEditor), new Canvas { SortingOrder = SortingOrder }, _barArea, _panelArea).Hidden();
        _overlay.Node.Add<CanvasScaler>();
        _overlay.Node.Add<Unfiltered>();
        Node.AddChild(_overlay.Node);
    }

    protected override void OnUpdate(float deltaTime)
    {
        // Comes before the check on IsShown, because the same press has to bring a hidden overlay
        // back.
        WatchPress(deltaTime);
        if (!IsShown)
            return;

        _bar.Draw(DrawBar);
        _panel.Draw(ui => GetCurrentMenu()?.DrawEditor(ui));
        // Set after both draws, since a click in either may have opened or closed a menu in this
        // frame.
        _panelArea.Node.Active = IsLeftPaneOpen;
        // One padding stays free on each side: a screen 1000 wide with a padding of 5 gives a bar
        // of 990.
        Place(_barArea, Settings.MenuBarPadding, _screen.Width - (2 * Settings.MenuBarPadding), Settings.MenuBarHeight);
        Place(_panelArea, Settings.MenuY, Settings.MenuWidth, Settings.MenuHeight);
    }

    private static Panel Area(Component content) => Card(content).Do(card => card.RaycastTarget = true).Pinned(Anchor.TopLeft);

    private void Place(Panel area, float top, float width, float height)
    {
        var size = new Vector2(ToUnits(width), ToUnits(height));
        // The offset counts upwards from the anchor, so a distance down from the top edge is
        // negative.
        area.Node.Rect().Pin(Anchor.TopLeft, size, new Vector2(ToUnits(Settings.MenuBarPadding), -ToUnits(top)));
    }

    private void DrawBar(GameEditorUI ui)
    {
        string[] names = [.. _menus.Values.Where(menu => menu.ShowInMenuBar).Select(menu => menu.Name)];
        if (ui.Buttons(Settings.MenuBarButtonWidth, names) is not { } chosen)
            return;
        // A click on the open menu's own button closes it and drops the way back.
        if (chosen == _currentMenuName)
            ClearMenu();
        else
            StartNewMenuStack(chosen);
    }

    private void WatchPress(float deltaTime)
    {
        if (!_input.PointerHeld)
        {
            // Only a release arms the toggle again, so one press toggles at most once, however
            // long it lasts.
            _pressHandled = false;
            _pressTime = 0;
            return;
        }

        // No time on the clock marks the first frame of a press, which fixes the starting point.
        if (_pressTime == 0)
            _startPressPosition = _input.PointerPosition;
        _pressTime += deltaTime;
        if (_pressHandled || _pressTime < TOGGLE_PRESS_TIME)
            return;

        // Set before the distance is checked, so a press that has drifted too far by now is spent,
        // and holding still afterwards does not toggle. Only the position at this moment counts: a
        // pointer that wandered off and came back passes.
        _pressHandled = true;
        if (Vector2.DistanceSquared(_input.PointerPosition, _startPressPosition) < MAX_PRESS_DISTANCE_SQR)
            Toggle();
    }
}
