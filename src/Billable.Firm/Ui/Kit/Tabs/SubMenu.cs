using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Ui;

namespace Billable.Firm.Ui.Kit.Tabs;

/// <summary>
/// One page of a menu. An override of any of its public operations calls the base, which sees to the page's parts.
/// </summary>
public abstract class SubMenu : WidgetHost
{
    private Node? _animationId;
    private Sequence? _sequence;

    /// <summary>Without one the page fades.</summary>
    public MenuAnimation? MenuAnimation { get; set; }

    public bool IsVisible => Node.Active;

    /// <summary>The owner for tweens that must not outlast the page: they are completed once it has hidden.</summary>
    public Node AnimationId => _animationId ??= Node.AddChild("Animations");

    protected CanvasGroup CanvasGroup => Node.Group();

    public virtual void Initialize() => MenuAnimation?.Initialize();

    public virtual void Dispose()
    {
        MenuAnimation?.Dispose();
        DisposeParts();
    }

    public virtual void SubscribeToEvents() => SubscribeParts();

    public virtual void UnSubscribeToEvents() => UnSubscribeParts();

    public virtual void Tick(float deltaTime) => TickParts(deltaTime);

    public virtual void Refresh() { }

    public Sequence Show() => Node.Sequence().AppendCallback(BeginShow).Append(ShowInternal()).AppendCallback(EndShow);

    public Sequence Hide() => Node.Sequence().AppendCallback(BeginHide).Append(HideInternal()).AppendCallback(EndHide);

    protected virtual void PreShow() { }

    protected virtual void PostShow() { }

    protected virtual void PreHide() { }

    protected virtual void PostHide() { }

    protected virtual Sequence ShowInternal() => BeginTransition().Append(MenuAnimation?.Show() ?? (Tween)Fade(1f));

    protected virtual Sequence HideInternal() => BeginTransition().Append(MenuAnimation?.Hide() ?? (Tween)Fade(0f));

    private ValueTween Fade(float alpha) => CanvasGroup.TweenAlpha(alpha, UIAnimations.StandardDuration);

    private Sequence BeginTransition()
    {
        _sequence?.Complete();
        _sequence = Node.Sequence();
        return _sequence;
    }

    private void BeginShow()
    {
        PreShow();
        Refresh();
        Node.Active = true;
        CanvasGroup.Alpha = 0f;
        CanvasGroup.Interactable = false;
    }

    private void EndShow()
    {
        PostShow();
        // An animation may move only the page's content, and leave the page itself clear.
        CanvasGroup.Alpha = 1f;
        CanvasGroup.Interactable = true;
    }

    private void BeginHide()
    {
        PreHide();
        CanvasGroup.Interactable = false;
    }

    private void EndHide()
    {
        Node.Active = false;
        _animationId?.KillTweens(complete: true);
        PostHide();
    }
}
