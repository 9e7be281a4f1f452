namespace Billable.Engine.Ui;

/// <summary>A rectangle that can be clicked, with no look or sound of its own.</summary>
public sealed class Button : UiComponent, IPointerClickHandler
{
    public event Action? Clicked;

    public bool Interactable { get; set; } = true;

    /// <summary>Raises the event as a click would, even while the button is not interactable.</summary>
    public void Click() => Clicked?.Invoke();

    void IPointerClickHandler.OnPointerClick(PointerEvent pointer)
    {
        if (Interactable)
            Click();
    }
}
