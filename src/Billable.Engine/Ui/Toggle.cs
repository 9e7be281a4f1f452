/*
 * Holds a flag that a click flips while Interactable is true; code may set it regardless, through
 * IsOn, which raises the event on a real change, or silently through SetWithoutNotify.
 */
namespace Billable.Engine.Ui;

/// <summary>An on/off state that a click flips.</summary>
public sealed class Toggle : UiComponent, IPointerClickHandler
{
    private bool _isOn;

    public event Action<bool>? ValueChanged;

    public bool Interactable { get; set; } = true;

    public bool IsOn
    {
        get => _isOn;
        set
        {
            if (_isOn == value)
                return;
            _isOn = value;
            ValueChanged?.Invoke(value);
        }
    }

    public void SetWithoutNotify(bool isOn) => _isOn = isOn;

    void IPointerClickHandler.OnPointerClick(PointerEvent pointer)
    {
        if (Interactable)
            IsOn = !IsOn;
    }
}
