/*
 * Keeps a number within a range and mirrors it in a fill image and a handle. Presses and drags
 * pass through Follow to NormalizedValue and on to Value, which raises the event. Every setter
 * that affects the picture ends in Set, which stores first and then repaints both parts.
 */
namespace Billable.Engine.Ui;

/// <summary>A value in a range, shown from left to right. It is a plain progress bar until it is made interactable.</summary>
public sealed class Slider : UiComponent, IPointerDownHandler, IDragHandler
{
    /// <summary>
    /// Kept as it was set and clamped only on reading: 5 in a range up to 1 reads as 1, and as 5
    /// once MaxValue is 10.
    /// </summary>
    private float _value;

    public event Action<float>? ValueChanged;

    public bool Interactable { get; set; }

    public float MinValue
    {
        get;
        set => Set(out field, value);
    }

    public float MaxValue
    {
        get;
        set => Set(out field, value);
    } = 1f;

    /// <summary>Filled as far as the value goes.</summary>
    public Image? Fill
    {
        get;
        set => Set(out field, value);
    }

    /// <summary>Anchored where the value is.</summary>
    public UiRect? Handle
    {
        get;
        set => Set(out field, value);
    }

    public float Value
    {
        get => Math.Max(MinValue, Math.Min(_value, MaxValue));
        set
        {
            var before = Value;
            SetWithoutNotify(value);
            // Compares clamped values, so pushing further past an end raises nothing.
            if (Value != before)
                ValueChanged?.Invoke(Value);
        }
    }

    public float NormalizedValue
    {
        // An empty or reversed range gives 0 instead of a division by zero.
        get => MaxValue > MinValue ? (Value - MinValue) / (MaxValue - MinValue) : 0;
        set => Value = float.Lerp(MinValue, MaxValue, Math.Clamp(value, 0, 1));
    }

    bool IPointerHandler.TakesPointer => Interactable;

    bool IDragHandler.FollowsAtOnce => true;

    public void SetWithoutNotify(float value) => Set(out _value, float.IsNaN(value) ? MinValue : value);

    void IPointerDownHandler.OnPointerDown(PointerEvent pointer) => Follow(pointer);

    void IDragHandler.OnDrag(PointerEvent pointer) => Follow(pointer);

    private void Follow(PointerEvent pointer) => NormalizedValue = Rect.ToLocal(pointer.Position).X / Rect.Width;

    private void Set<T>(out T field, T value)
    {
        field = value;
        Fill?.FillAmount = NormalizedValue;
        Handle?.AnchorMin = Handle.AnchorMin with { X = NormalizedValue };
        Handle?.AnchorMax = Handle.AnchorMax with { X = NormalizedValue };
    }
}
