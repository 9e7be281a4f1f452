/*
 * Handles a tab's selection, by click or by a direct call to Select. Both ways set IsSelected,
 * start a transition and then raise the event, so listeners run while the faces are still fading.
 * The sequence itself raises and lowers IsTransitioning, which makes the tab ignore clicks in
 * between.
 */
using Billable.Engine.Tweens;
using Billable.Engine.Ui;

namespace Billable.Framework.Ui.Buttons;

/// <summary>A tab that cross-fades between two faces and changes its width. The release of any press selects it.</summary>
public sealed class TabButton : ButtonBase
{
    private const float Duration = UIAnimations.StandardDuration;

    private Sequence? _sequence;

    public event Action<TabButton>? OnSelected;

    public event Action<TabButton>? OnDeselected;

    public required CanvasGroup NonSelectedArea { get; init; }

    public required CanvasGroup SelectedArea { get; init; }

    public required CanvasGroup ResizableArea { get; init; }

    public float NonSelectedWidth { get; init; }

    public float SelectedWidth { get; init; }

    public bool IsSelected { get; private set; }

    public bool IsTransitioning { get; private set; }

    /// <summary>
    /// Has no guard of its own: a call on a selected tab replays the transition and raises the
    /// event again.
    /// </summary>
    public void Select()
    {
        IsSelected = true;
        Transition(SelectedArea, NonSelectedArea, NonSelectedWidth, SelectedWidth);
        OnSelected?.Invoke(this);
    }

    public void Deselect()
    {
        IsSelected = false;
        Transition(NonSelectedArea, SelectedArea, SelectedWidth, NonSelectedWidth);
        OnDeselected?.Invoke(this);
    }

    protected override void InitializeInternal()
    {
        // Listeners must be added after this has run, or they are lost.
        OnSelected = null;
        OnDeselected = null;
        IsSelected = false;
    }

    protected override void DisposeInternal()
    {
        OnSelected = null;
        OnDeselected = null;
    }

    protected override void OnClickDetected()
    {
        if (IsTransitioning || !Interactable || IsSelected)
            return;
        Select();
        base.OnClickDetected();
    }

    private void Transition(CanvasGroup incoming, CanvasGroup outgoing, float fromWidth, float toWidth)
    {
        // An earlier run is brought to its end, not left midway, because the new one starts from a
        // fixed width and not from the current one.
        _sequence?.Complete();
        _sequence = Node.Sequence()
            .AppendCallback(() => IsTransitioning = true)
            .Append(incoming.FadeIn(Duration))
            .Join(outgoing.FadeOut(Duration))
            .Join(
                ResizableArea.Node.Get<LayoutElement>() is null
                    ? ResizableArea.ResizeHorizontal(fromWidth, toWidth, Duration)
                    : ResizableArea.ResizeHorizontalLayout(fromWidth, toWidth, Duration)
            )
            .AppendCallback(() => IsTransitioning = false);
    }
}
