using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Billable.Engine;
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Dialogs;
using Billable.Firm.Dialogs.Scripts;
using Billable.Firm.LiveOps.Emergencies;
using Billable.Firm.Progression.Vips;
using Billable.Firm.Tutorials;
using Billable.Firm.Ui.Hud;
using Billable.Firm.Ui.Hud.TopBar;
using Billable.Firm.Ui.Loading;
using Billable.Framework.Ui;
using Billable.Modules.Cameras;

namespace Billable.Firm.Ui.Stack;

/// <summary>
/// The firm's menu stack: it holds every menu's controller, and makes the top bar and the camera follow the menu
/// in front.
/// </summary>
public sealed partial class ZodUISystem : UISystem
{
    private const int LoadingScreenOrder = 20_000;

    // For what changes without an event, such as the clients on their way or the day.
    private const float SecondsBetweenRefreshes = 1;

    [Inject]
    private readonly IReadOnlyList<IMenuController> _controllers = null!;

    [Inject]
    private readonly Application _application = null!;

    [Inject]
    private readonly Localizer _texts = null!;

    [Inject(Optional = true)]
    private readonly ICameraService? _cameraService = null;

    [Inject(Optional = true)]
    private readonly IGameplayEventsListener? _gameplay = null;

    [Inject(Optional = true)]
    private readonly IDialogService? _dialogs = null;

    [Inject(Optional = true)]
    private readonly DialogFromFileSystem? _dialogScripts = null;

    [Inject(Optional = true)]
    private readonly ZodTutorialsHelper? _tutorialGate = null;

    [Inject(Optional = true)]
    private readonly IEmergenciesSystem? _emergencies = null;

    private readonly DockedView _dockedView = new();
    private bool _isInitialized;
    private float _secondsToRefresh;

    /// <summary>Makes the interface's root, with the system on it. Place <see cref="Component.Node"/> in the scene.</summary>
    [SetsRequiredMembers]
    public ZodUISystem()
    {
        var root = new Node("UI");
        root.Add<Canvas>();
        root.Add<CanvasScaler>();
        root.Add<iPadCanvasScaler>();
        Container = root.Rect();
        TopBarRect = root.AddChild("TopBar").Rect();
        MenusContainer = root.AddChild("Menus").Rect();
        root.Add(_dockedView);
        root.Add(this);
    }

    public ITopBar? TopBar { get; set; }

    /// <summary>The firm's own top bar, which <see cref="HudInstaller"/> puts in place.</summary>
    public ZodHeader Header => (ZodHeader)TopBar!;

    /// <summary>The firm's own HUD.</summary>
    public new ZodMainMenu MainMenu => (ZodMainMenu)Hud!;

    /// <summary>Whatever menu serves as the HUD.</summary>
    public Menu? Hud
    {
        get => base.MainMenu;
        set => base.MainMenu = value;
    }

    /// <summary>Whether the HUD is in front and takes clicks, so that something may come up by itself.</summary>
    public bool IsPlayerAtHud =>
        MenusStack.Count == 0 && Hud is { IsVisible: true, IsTransitioning: false } && !InputModule.IsFilterEnabled;

    public Menu? CurrentMenuInStack => TopMostMenu;

    public Menu? NextMenuInStack => MenusStack.ElementAtOrDefault(1);

    protected override Vector2 HeaderOffsetWithoutNotch => new(0, ZodHeader.Overhang);

    /// <summary>Gives a menu an inactive node of its own, named after its class, over the whole menu area.</summary>
    public T AddMenu<T>(T menu)
        where T : Menu
    {
        var node = new Node(typeof(T).Name) { Active = false };
        node.Rect();
        node.Add(menu);
        MenusContainer.Node.AddChild(node);
        return menu;
    }

    public T Controller<T>()
        where T : IMenuController
    {
        for (var i = 0; i < _controllers.Count; i++)
        {
            if (_controllers[i] is T match)
                return match;
        }

        throw new InvalidOperationException($"No {typeof(T).Name} is bound.");
    }

    /// <summary>To be called whenever something has changed: every open menu, also one that is covered, is refreshed once in the next frame.</summary>
    public void RefreshMenus() => _secondsToRefresh = 0;

    public void ShowVipButton(ZodVipController vipController)
    {
        VipMenuController.SetData(vipController);
        MainMenu.ShowVipButton();
    }

    public void HideVipButton() => MainMenu.HideVipButton();

    protected override void AdjustForNotch()
    {
        base.AdjustForNotch();
        if (Hud?.Node.Rect() is not { } hud)
            return;
        // The HUD's top edge follows the top bar; its bottom edge stays put.
        hud.AnchoredPosition = TopBarRect.AnchoredPosition * hud.Pivot;
        hud.SizeDelta = hud.SizeDelta with { Y = TopBarRect.AnchoredPosition.Y };
    }

    protected override void InitializeInternal()
    {
        TopBar?.Initialize();
        foreach (var controller in _controllers)
            controller.Initialize();
        _dialogs?.Initialize();
        InputModule.Unlocked += RestoreDialogLock;
        _application.AskBeforeClosing = AskBeforeClosing;
        _isInitialized = true;
    }

    protected override void DisposeInternal()
    {
        _isInitialized = false;
        InputModule.Unlocked -= RestoreDialogLock;
        _application.AskBeforeClosing = null;
        _dialogScripts?.Stop();
        _dialogs?.Dispose();
        TopBar?.Dispose();
        foreach (var controller in _controllers)
            controller.Dispose();
        Hud?.HideInstantly();
        Hud?.Dispose();
    }

    protected override void TickInternal(float deltaTime)
    {
        TopBar?.Tick(deltaTime);
        _dialogs?.Tick(deltaTime);
        _secondsToRefresh -= deltaTime;
        if (_secondsToRefresh > 0)
            return;
        _secondsToRefresh = SecondsBetweenRefreshes;
        // Guarded, since the firm behind the menus is played after them in the same frame.
        for (var i = 0; i < _controllers.Count; i++)
            Log.Guard(static controller => controller.TryRefresh(), _controllers[i]);
    }

    protected override void OnMenuShowStarted(Menu menu)
    {
        _gameplay?.OnMenuWillOpen(menu);
        FitViewToSheets();
        if (!_isInitialized)
            return;
        TopBar?.HideMoneyChangedTab();
        if (menu is ZodMenu opening)
            FitTopBarTo(opening);
    }

    protected override void OnMenuShowFinished(Menu menu)
    {
        _gameplay?.OnMenuDidOpen(menu);
        if (_isInitialized && HideCameraIsValid(menu, NextMenuInStack))
            _cameraService?.HideCamera();
    }

    protected override void OnMenuHideStarted(Menu menu)
    {
        _gameplay?.OnMenuWillClose(menu);
        FitViewToSheets();
        if (!_isInitialized || menu is not ZodMenu)
            return;
        if (HideCameraIsValid(menu, CurrentMenuInStack))
            _cameraService?.ShowCamera();
        FitTopBarTo(CurrentMenuInStack as ZodMenu);
    }

    protected override void OnMenuHideFinished(Menu menu) => _gameplay?.OnMenuDidClose(menu);

    protected override void ShowCloseGamePopup()
    {
        if (_tutorialGate is { IsAnyTutorialRunning: true } || _dialogs is { IsVisible: true })
            return;

        BinaryChoicePopupController.ShowMenu(
            _texts.Get("UI_QUIT_TITLE", TextSheets.Ui),
            () =>
                _texts.Get(
                    _emergencies is { IsEmergencyUnderWay: true } ? "UI_QUIT_EMERGENCY_DESC" : "UI_QUIT_DESC",
                    TextSheets.Ui
                ),
            _texts.Get("UI_NO", TextSheets.Ui),
            _texts.Get("UI_YES", TextSheets.Ui),
            onRejectCallback: null,
            _application.Quit
        );
    }

    // Only while closing would cost prizes, and where the question is seen. Whoever closes the window again has answered it, but
    // not with a double click, which is over before anyone has read it.
    private bool AskBeforeClosing()
    {
        if (_emergencies is not { IsEmergencyUnderWay: true } || _application.IsMinimised)
            return false;
        if (BinaryChoicePopupController.IsAskingFor(_application.Quit))
            return TopMostMenu is not { IsVisible: true, VisibleElapsedTime: >= UIAnimations.NoticeDuration };
        ShowCloseGamePopup();
        return BinaryChoicePopupController.IsAskingFor(_application.Quit);
    }

    private void RestoreDialogLock() => _dialogScripts?.RestoreLock();

    private ZodLoadingScreen BuildLoadingScreen()
    {
        var screen = AddMenu(new ZodLoadingScreen());
        screen.Node.Add(new Canvas { SortingOrder = LoadingScreenOrder });
        screen.Initialize();
        return screen;
    }

    // Only the lowest of several menus that hide the camera switches it.
    private static bool HideCameraIsValid(Menu current, Menu? other) =>
        current is ZodMenu { HideCamera: true } && other is not ZodMenu { HideCamera: true };

    private void FitViewToSheets() => _dockedView.HasSheet = MenusStack.Any(menu => menu is ZodMenu { DocksWhenWide: true });

    private void FitTopBarTo(ZodMenu? menu)
    {
        if (menu is { ShowHeader: false })
            TopBar?.Hide();
        else
            TopBar?.Show(menu?.Counters ?? HeaderCounters.All);
    }
}
