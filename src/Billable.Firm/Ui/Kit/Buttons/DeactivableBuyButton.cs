namespace Billable.Firm.Ui.Kit.Buttons;

/// <summary>A buy button that its host can disable for a reason other than the price.</summary>
public sealed class DeactivableBuyButton : BuyButton
{
    /// <summary>Takes effect at the next tick.</summary>
    public bool ForceDisable { get; set; }

    protected override bool CanBePressed => !ForceDisable && base.CanBePressed;
}
