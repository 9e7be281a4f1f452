using System.Numerics;
using Billable.Engine;
using Billable.Engine.Graphics;
using Billable.Engine.Injection;
using Billable.Engine.Input;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Framework.Services.Audio;

namespace Billable.Framework.Ui.Buttons;

/// <summary>
/// The button of every menu. A click is the release of a press that stayed inside and did not become a drag;
/// a drag is handed to the list around it. It ignores presses until its owner has initialised it.
/// </summary>
public class ButtonBase
    : Component,
        IPointerDownHandler,
        IPointerUpHandler,
        IPointerEnterHandler,
        IPointerExitHandler,
        IDragHandler,
        IEndDragHandler
{
    protected const float AnimationDuration = 0.2f;
    protected const float PressedScale = 0.9f;

    private const float PressedShade = 0.25f;
    private const float ColorFadeDuration = 0.1f;
    private const float DragStartInches = 0.5f;

    [Inject(Optional = true)]
    private readonly IButtonShouldSendEventsService? _shouldSendEventsService = null;
    private Tween? _colorTween;
    private Tween? _scaleTween;
    private Rgba _originalColor = Rgba.White;
    private Vector2 _accumulatedDelta;
    private bool _isDragging;

    public event Action? OnClick;

    /// <summary>Raised when the release animation ends, whether or not the press was a click.</summary>
    public event Action? OnClickReleased;

    public event Action? InteractableChanged;

    public Graphic? Background { get; set; }

    /// <summary>With <see cref="DisabledSprite"/>, what an image background shows in each state.</summary>
    public Sprite? EnabledSprite { get; set; }

    public Sprite? DisabledSprite { get; set; }

    /// <summary>Whether the background takes <see cref="EnabledColor"/> and <see cref="DisabledColor"/>.</summary>
    public bool ChangeColor { get; set; }

    public Rgba EnabledColor { get; set; } = Rgba.White;

    public Rgba DisabledColor { get; set; } = Rgba.White;

    public bool AnimateOnClick { get; set; } = true;

    public ParticleEmitter? OnClickedFx { get; set; }

    public string SoundName { get; set; } = Sounds.Click;

    public bool Interactable
    {
        get;
        set
        {
            field = value;
            OnInteractableSet();
            InteractableChanged?.Invoke();
        }
    }

    /// <summary>In real time.</summary>
    public double TimeLastClick { get; private set; } = double.NegativeInfinity;

    public bool IsPressedDown { get; protected set; }

    public bool IsPointerInside { get; private set; }

    public CanvasGroup? ParentCanvas => Node.FindAbove<CanvasGroup>();

    public bool IsParentCanvasInteractable => ParentCanvas?.Interactable ?? true;

    public ScrollView? ParentScroll => Node.FindAbove<ScrollView>();

    public virtual bool MustBeMeant { get; init; }

    public virtual bool Spends => false;

    [Inject]
    protected ISoundService SoundService { get; } = null!;

    protected virtual bool CanScroll => ParentScroll is not null;

    private bool ShouldSendEvents => _shouldSendEventsService?.ShouldSendEvents(this) ?? true;

    public void Initialize()
    {
        // A pooled button may be initialised again while its last press is still fading.
        _colorTween?.Complete();
        _originalColor = Background?.Color ?? Rgba.White;
        Interactable = true;
        _isDragging = false;
        _accumulatedDelta = default;
        InitializeInternal();
    }

    public void Dispose() => DisposeInternal();

    /// <summary>For a button that has come to stand for something else while it is held down.</summary>
    public void ForgetPress()
    {
        if (!IsPressedDown)
            return;
        IsPressedDown = false;
        ShowClickReleasedAnimation(AnimationDuration);
    }

    /// <summary>Changes the colour that the background rests at.</summary>
    public void SetColorBackground(Rgba color)
    {
        if (color == _originalColor)
            return;
        _originalColor = color;
        ChangeBackgroundColor(color);
    }

    public void ChangeBackgroundColor(Rgba color) => FadeBackground(color, ColorFadeDuration);

    public virtual void OnPointerEnter(PointerEvent pointer) => IsPointerInside = true;

    public virtual void OnPointerExit(PointerEvent pointer)
    {
        IsPointerInside = false;
        if (IsPressedDown)
            ReleaseClick();
    }

    public virtual void OnPointerDown(PointerEvent pointer)
    {
        if (!Interactable || IsPressedDown)
            return;
        _accumulatedDelta = default;
        StartClick();
    }

    public virtual void OnPointerUp(PointerEvent pointer)
    {
        if (IsPressedDown)
            ReleaseClick();
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (!CanScroll)
            return;
        if (!_isDragging)
        {
            _accumulatedDelta += pointer.Delta;

            // A finger wobbles. A mouse is told of a drag only after a few pixels, and that is enough.
            var slack = Stage.Get<InputState>().IsTouch ? DragStartInches * Stage.Get<Screen>().Dpi : 0;
            if (IsPointerInside && _accumulatedDelta.Length() < slack)
                return;
            StartDrag(pointer);
        }

        if (ShouldSendEvents)
            PassDrag(pointer);
    }

    public void OnEndDrag(PointerEvent pointer)
    {
        if (_isDragging && ShouldSendEvents)
            PassEndDrag(pointer);
        _isDragging = false;
        _accumulatedDelta = default;
    }

    protected override void OnDisabled()
    {
        if (IsPressedDown)
        {
            // Something else has come up under the pointer, so the press must not end as a click.
            IsPointerInside = false;
            ReleaseClick();
        }

        _isDragging = false;
    }

    protected virtual void InitializeInternal() { }

    protected virtual void DisposeInternal() { }

    protected virtual void PassDrag(PointerEvent pointer) => ParentScroll?.OnDrag(pointer);

    protected virtual void PassEndDrag(PointerEvent pointer) => ParentScroll?.OnEndDrag(pointer);

    protected virtual void StartClick()
    {
        IsPressedDown = true;
        if (AnimateOnClick)
            ShowClickDownAnimation(AnimationDuration);
    }

    protected virtual void ReleaseClick()
    {
        IsPressedDown = false;
        ShowClickReleasedAnimation(AnimationDuration);
        OnClickDetected();
    }

    protected virtual void OnClickDetected()
    {
        if (!Interactable || !IsPointerInside || _isDragging)
            return;
        if (AnimateOnClick)
            ShowClickAnimation();
        OnClick?.Invoke();
        TimeLastClick = Stage.Clock.RealTime;
    }

    protected virtual void ShowClickDownAnimation(float duration)
    {
        ScaleTo(PressedScale, duration);
        FadeBackground(Rgba.Lerp(_originalColor, Rgba.Black, PressedShade), duration);
    }

    protected virtual void ShowClickReleasedAnimation(float duration)
    {
        ScaleTo(1f, duration).SetEase(Ease.OutBack);
        FadeBackground(_originalColor, duration);
        AnnounceRelease(duration);
    }

    protected virtual void ShowClickAnimation()
    {
        OnClickedFx?.Play();
        SoundService.PlaySound(SoundName);
    }

    protected virtual void OnInteractableSet()
    {
        if (Background is Image image && (Interactable ? EnabledSprite : DisabledSprite) is { } sprite)
            image.Sprite = sprite;
        if (ChangeColor)
            SetColorBackground(Interactable ? EnabledColor : DisabledColor);
    }

    /// <summary>Scales the button's picture, in place of whatever it was doing.</summary>
    protected ValueTween ScaleTo(float scale, float duration)
    {
        _scaleTween?.Kill();
        var rect = Node.Rect();
        var tween = Node.Tween(() => rect.PictureScale, scale, duration, value => rect.PictureScale = value);
        _scaleTween = tween;
        return tween;
    }

    protected void AnnounceRelease(float delay) =>
        Node.Sequence().AppendInterval(delay).OnComplete(() => OnClickReleased?.Invoke());

    private void StartDrag(PointerEvent pointer)
    {
        _isDragging = true;
        if (IsPressedDown)
            ReleaseClick();
        if (ShouldSendEvents)
            ParentScroll?.OnBeginDrag(pointer);
    }

    private void FadeBackground(Rgba color, float duration)
    {
        _colorTween?.Kill();
        if (Background is not { } background)
            return;
        // Out of sight there is nothing to fade from, and the menu should open with the right colour already on.
        if (Node.IsActiveInTree)
            _colorTween = Node.Tween(() => background.Color, color, duration, value => background.Color = value);
        else
            background.Color = color;
    }
}
