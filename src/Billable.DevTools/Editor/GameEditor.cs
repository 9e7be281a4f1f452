using System.Numerics;
using Billable.Engine.Injection;
using Billable.Engine.Input;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.DevTools.Editor;

/// <summary>The development build's overlay: a bar of menus over the open one. A still press of one second shows and hides it.</summary>
public sealed class GameEditor : Component
{
    public const float TOGGLE_PRESS_TIME = 1;
    public const float MAX_PRESS_DISTANCE_SQR = 4;

    private const int SortingOrder = 30_000;
    private const float PanelHeight = 1500;

    [Inject]
    private readonly InputState _input = null!;

    private readonly OrderedDictionary<string, IGameEditorMenu> _menus = [];
    private readonly Stack<IGameEditorMenu> _wayBack = [];
    private Node _overlay = null!;
    private GameEditorUI _bar = null!;
    private GameEditorUI _panel = null!;
    private Vector2 _startPressPosition;
    private float _pressTime;

    public IGameEditorMenu? CurrentMenu { get; private set; }

    /// <summary>Hiding keeps the open menu and the way back.</summary>
    public bool IsShown
    {
        get => _overlay.Active;
        set => _overlay.Active = value;
    }

    /// <summary>A name that is taken is refused.</summary>
    public void RegisterMenu(IGameEditorMenu menu) => _menus.TryAdd(menu.Name, menu);

    public void Toggle() => IsShown = !IsShown;

    public void PushMenu(string menuName)
    {
        if (CurrentMenu is not null)
            _wayBack.Push(CurrentMenu);
        Enable(_menus[menuName]);
    }

    public void PopMenu()
    {
        if (_wayBack.TryPop(out var previous))
            Enable(previous);
    }

    public void StartNewMenuStack(string menuName)
    {
        _wayBack.Clear();
        PushMenu(menuName);
    }

    public void ClearMenu()
    {
        _wayBack.Clear();
        Enable(null);
    }

    protected override void OnCreated()
    {
        var bar = Column();
        var panel = Column().Gap(Space.Tight);
        _bar = new GameEditorUI(bar.Node, this, _input);
        _panel = new GameEditorUI(panel.Node, this, _input);
        var window = Card(bar, Scroll(panel).Do(scroll => scroll.Node.Element().MaxHeight = PanelHeight))
            .Do(card => card.RaycastTarget = true)
            .Width(Widths.Popup)
            .Pinned(Anchor.TopLeft);
        _overlay = Make(nameof(GameEditor), new Canvas { SortingOrder = SortingOrder }, window).Hidden().Node;
        _overlay.Add<CanvasScaler>();
        Node.AddChild(_overlay);
    }

    protected override void OnUpdate(float deltaTime)
    {
        WatchPress(deltaTime);
        if (!IsShown)
            return;

        _bar.Draw(DrawBar);
        _panel.Draw(ui => CurrentMenu?.DrawEditor(ui));
    }

    private void Enable(IGameEditorMenu? menu)
    {
        CurrentMenu?.Disable();
        (CurrentMenu = menu)?.Enable();
    }

    private void DrawBar(GameEditorUI ui)
    {
        var chosen = ui.Buttons([.. _menus.Values.Where(menu => menu.ShowInMenuBar).Select(menu => menu.Name)]);
        if (chosen is null)
            return;
        if (chosen == CurrentMenu?.Name)
            ClearMenu();
        else
            StartNewMenuStack(chosen);
    }

    private void WatchPress(float deltaTime)
    {
        if (_pressTime == 0)
            _startPressPosition = _input.PointerPosition;
        var before = _pressTime;
        _pressTime = _input.PointerHeld ? before + deltaTime : 0;
        if (
            before < TOGGLE_PRESS_TIME
            && _pressTime >= TOGGLE_PRESS_TIME
            && Vector2.DistanceSquared(_input.PointerPosition, _startPressPosition) < MAX_PRESS_DISTANCE_SQR
        )
            Toggle();
    }
}
