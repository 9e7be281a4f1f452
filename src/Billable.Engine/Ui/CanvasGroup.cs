namespace Billable.Engine.Ui;

/// <summary>Fades a subtree and decides what the pointer may do with it. Nested groups multiply.</summary>
public sealed class CanvasGroup : UiComponent
{
    public float Alpha { get; set; } = 1f;

    /// <summary>When false the subtree still stops the pointer, but takes no press.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>When false the pointer passes through the subtree.</summary>
    public bool BlocksRaycasts { get; set; } = true;
}
