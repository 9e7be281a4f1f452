/*
 * Turns pinch gestures and requested zoom levels into one clamped multiple, which scales either
 * the rig's distance or an orthographic camera's size. Gestures arrive while the component is
 * enabled, and pinches, direct requests and tween steps all end in the same method, so the limits
 * hold for each. The multiple is applied to sizes recorded at creation, not to the current ones,
 * so repeated changes do not compound.
 */
using Billable.Engine.Injection;
using Billable.Engine.Input;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;

namespace Billable.Modules.Cameras;

/// <summary>
/// Zooms the rig on its node by pinches, as a multiple of the distance or orthographic size that it started with.
/// </summary>
public sealed class CameraBounds3dZoom : Component
{
    [Inject]
    private readonly Gestures _gestures = null!;

    private float _originalDistance;
    private float _originalOrthoSize;
    private float _currentZoom = 1f;
    private bool _listeningEvents;
    private Tween? _tween;

    /// <summary>The pixels of pinch that change the multiple by 1.</summary>
    public float ReducePinchFactor { get; set; } = 7500f;

    public float MinimumZoom { get; set; } = 0.8f;

    public float MaximumZoom { get; set; } = 1.2f;

    public CameraBounds3d Rig
    {
        get => field ??= Node.Require<CameraBounds3d>();
        set;
    }

    /// <summary>From 0, nearest, to 1.</summary>
    public float ZoomFactor => HasRange ? (_currentZoom - MinimumZoom) / (MaximumZoom - MinimumZoom) : 0;

    private bool HasRange => MaximumZoom > MinimumZoom;

    public void EnableZoom()
    {
        if (_listeningEvents)
            return;
        _listeningEvents = true;
        _gestures.PinchedIn += OnPinchedIn;
        _gestures.PinchedOut += OnPinchedOut;
        _gestures.PinchEnded += OnPinchEnded;
    }

    public void DisableZoom()
    {
        _listeningEvents = false;
        _gestures.PinchedIn -= OnPinchedIn;
        _gestures.PinchedOut -= OnPinchedOut;
        _gestures.PinchEnded -= OnPinchEnded;
        // Once unsubscribed, no pinch end would clear this flag, and the rig would go on ignoring
        // drags.
        Rig.IsPinching = false;
    }

    /// <summary>
    /// Maps 0 to 1 onto the limits: with 0.8 and 1.2, a zoom of 0.5 gives a multiple of 1.
    /// </summary>
    public void ApplyZoom(float zoom) => Apply(float.Lerp(MinimumZoom, MaximumZoom, zoom));

    /// <summary>Takes over from an earlier tween; a pinch takes over from this one.</summary>
    public void ApplyZoomTween(float zoom, float duration = 0.2f, Ease ease = Ease.OutQuad)
    {
        _tween?.Kill();
        // Starts from the present factor, so the view does not jump.
        _tween = Node.Tween(ZoomFactor, Math.Clamp(zoom, 0, 1), duration, ApplyZoom).SetEase(ease);
    }

    protected override void OnCreated()
    {
        _originalDistance = Rig.Distance;
        _originalOrthoSize = Rig.CurrentCamera.OrthographicSize;
    }

    protected override void OnEnabled() => EnableZoom();

    protected override void OnDisabled() => DisableZoom();

    private void OnPinchedIn(Gesture gesture) => Pinch(gesture.DeltaPinch);

    private void OnPinchedOut(Gesture gesture) => Pinch(-gesture.DeltaPinch);

    private void OnPinchEnded(Gesture gesture) => Rig.IsPinching = false;

    private void Pinch(float pixels)
    {
        if (!HasRange)
            return;
        Rig.IsPinching = true;
        // A running tween would overwrite the pinch at its next step.
        _tween?.Kill();
        // At 7500 pixels per unit, a pinch of 750 moves the multiple by 0.1.
        Apply(_currentZoom + (pixels / ReducePinchFactor));
    }

    private void Apply(float zoom)
    {
        _currentZoom = Math.Clamp(zoom, MinimumZoom, MaximumZoom);
        // Distance does not change the apparent size in an orthographic view, so its size is
        // scaled instead.
        if (Rig.CurrentCamera.IsOrthographic)
            Rig.CurrentCamera.OrthographicSize = _originalOrthoSize * _currentZoom;
        else
            Rig.SetNewDistance(_originalDistance * _currentZoom);
    }
}
