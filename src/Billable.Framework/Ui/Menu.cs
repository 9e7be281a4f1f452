using Billable.Engine.Diagnostics;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;

namespace Billable.Framework.Ui;

/// <summary>
/// A screen with a canvas of its own, shown and hidden by a sequence. It listens to its buttons only while it has
/// focus.
/// </summary>
public abstract class Menu : WidgetHost
{
    private Canvas _canvas = null!;
    private bool _isBuilt;

    public event Action<Menu>? OnShow;

    public event Action<Menu>? OnHide;

    public event Action<Menu>? CloseButtonClicked;

    public Button? CloseButton { get; set; }

    /// <summary>The name of the button that does what the back key does, if the menu has one.</summary>
    public virtual string? CloseButtonName => CloseButton?.Node.Name;

    /// <summary>Whether the menu interrupts the player. It then takes no input until it has stood for <see cref="UIAnimations.NoticeDuration"/>.</summary>
    public virtual bool TurnsUpByItself => false;

    public bool IsInitialized { get; private set; }

    public bool IsSubscribedToEvents { get; private set; }

    public bool IsVisible { get; private set; }

    public bool IsTransitioning { get; private set; }

    public bool HasFocus { get; private set; }

    /// <summary>In real time.</summary>
    public float VisibleElapsedTime { get; private set; }

    public int SortingOrder => _canvas.SortingOrder;

    protected CanvasGroup CanvasGroup { get; private set; } = null!;

    public void Initialize()
    {
        if (IsInitialized)
            return;
        if (!_isBuilt)
        {
            _isBuilt = true;
            Node.Rect();
            _canvas = Node.Get<Canvas>() ?? Node.Add<Canvas>();
            CanvasGroup = Node.Group();
            BuildLayout();
        }

        InitializeInternal();
        IsVisible = Node.IsActiveInTree;
        IsInitialized = true;
    }

    public virtual void Dispose()
    {
        UnSubscribeToEvents();
        DisposeInternal();
        DisposeParts();
        Node.KillTweens();
        IsTransitioning = false;
        IsInitialized = false;
        Node.Active = false;
    }

    public void SubscribeToEvents()
    {
        UnSubscribeToEvents();
        CloseButton?.Clicked += OnCloseButtonClicked;
        SubscribeParts();
        SubscribeToEventsInternal();
        IsSubscribedToEvents = true;
    }

    public void UnSubscribeToEvents()
    {
        if (!IsSubscribedToEvents)
            return;
        UnSubscribeToEventsInternal();
        UnSubscribeParts();
        CloseButton?.Clicked -= OnCloseButtonClicked;
        IsSubscribedToEvents = false;
    }

    /// <summary>Canvases inside the menu keep their distance above it.</summary>
    public void ChangeSortOrder(int order)
    {
        var shift = order - SortingOrder;
        foreach (var canvas in Node.FindAll<Canvas>(includeInactive: true))
            canvas.SortingOrder += shift;
    }

    /// <summary>A refused show only logs, and its sequence still completes.</summary>
    public Sequence Show()
    {
        var sequence = Node.Sequence();
        if (IsTransitioning)
            return sequence.AppendCallback(() =>
                Log.Warning($"#UI# Element {Node.Name} is transitioning. Show operation ignored.")
            );
        if (IsVisible)
            return sequence.AppendCallback(() =>
                Log.Info($"#UI# Element {Node.Name} is already visible. Show operation ignored.")
            );

        IsTransitioning = true;
        return sequence
            .AppendCallback(BeginShow)
            .Append(ShowInternal())
            .AppendInterval(TurnsUpByItself ? UIAnimations.NoticeDuration : 0)
            .AppendCallback(EndShow);
    }

    /// <summary>Unlike a show, a hide counts as a transition only once its sequence plays.</summary>
    public Sequence Hide()
    {
        var sequence = Node.Sequence();
        if (IsTransitioning)
            return sequence.AppendCallback(() =>
                Log.Warning($"#UI# Element {Node.Name} is transitioning. Hide operation ignored.")
            );
        if (!IsVisible)
            return sequence.AppendCallback(() =>
                Log.Info($"#UI# Element {Node.Name} is already hidden. Hide operation ignored.")
            );

        return sequence.AppendCallback(BeginHide).Append(HideInternal()).AppendCallback(EndHide);
    }

    public void ShowInstantly()
    {
        PreShow();
        IsVisible = true;
        IsTransitioning = false;
        ShowInstantlyInternal();
        PostShow();
    }

    public void HideInstantly()
    {
        PreHide();
        IsVisible = false;
        IsTransitioning = false;
        HideInstantlyInternal();
        PostHide();
    }

    public void GainFocus()
    {
        HasFocus = true;
        SubscribeToEvents();
        GainFocusInternal();
    }

    public void LoseFocus()
    {
        HasFocus = false;
        UnSubscribeToEvents();
        LoseFocusInternal();
    }

    public void Tick(float deltaTime)
    {
        if (!IsVisible)
            return;
        VisibleElapsedTime += Stage.Clock.RealDeltaTime;
        TickParts(deltaTime);
        TickInternal(deltaTime);
    }

    public virtual void OnAndroidBackButtonClicked()
    {
        if (CloseButton is null)
            OnCloseButtonClicked();
        else
            CloseButton.Click();
    }

    public virtual void OnCloseButtonClicked() => CloseButtonClicked?.Invoke(this);

    /// <summary>Makes the menu's nodes, once, just before it is first initialised.</summary>
    protected virtual void BuildLayout() { }

    protected virtual void InitializeInternal() { }

    protected virtual void DisposeInternal() { }

    protected virtual void SubscribeToEventsInternal() { }

    protected virtual void UnSubscribeToEventsInternal() { }

    /// <summary>Called while the sequence is put together, so before <see cref="PreShow"/>.</summary>
    protected abstract Sequence ShowInternal();

    protected abstract Sequence HideInternal();

    protected virtual void ShowInstantlyInternal()
    {
        Node.Active = true;
        CanvasGroup.Alpha = 1f;
    }

    protected virtual void HideInstantlyInternal()
    {
        Node.Active = false;
        CanvasGroup.Alpha = 0f;
    }

    protected virtual void PreShow() { }

    protected virtual void PostShow() { }

    protected virtual void PreHide() { }

    protected virtual void PostHide() { }

    protected virtual void TickInternal(float deltaTime) { }

    protected virtual void GainFocusInternal() { }

    protected virtual void LoseFocusInternal() { }

    private void BeginShow()
    {
        Log.Info($"#UI# Trying to show element {Node.Name}");
        PreShow();
        CanvasGroup.Interactable = false;
        CanvasGroup.BlocksRaycasts = true;
    }

    private void EndShow()
    {
        Log.Info($"#UI# Element {Node.Name} finished showing.");
        IsVisible = true;
        IsTransitioning = false;
        VisibleElapsedTime = 0f;
        CanvasGroup.Interactable = true;
        PostShow();
        OnShow?.Invoke(this);
    }

    private void BeginHide()
    {
        Log.Info($"#UI# Trying to hide element {Node.Name}");
        PreHide();
        IsTransitioning = true;
        CanvasGroup.Interactable = false;
    }

    private void EndHide()
    {
        Log.Info($"#UI# Element {Node.Name} finished hidding.");
        IsTransitioning = false;
        IsVisible = false;
        CanvasGroup.Interactable = true;
        CanvasGroup.BlocksRaycasts = false;
        PostHide();
        OnHide?.Invoke(this);
    }
}
