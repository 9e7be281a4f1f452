namespace Billable.Firm.Hud.Buttons;

/// <summary>The sections of the shop.</summary>
public enum eFocusTarget
{
    SALES,
    FAMILY,
    BUILDERS,
    INVESTIGATORS,
    GACHA,
    COINS,
    NO_ADS,
}

/// <summary>Leads to a section of the shop.</summary>
public sealed class ShopButton(eFocusTarget target) : ZodButtonBase
{
    // TODO: true once there is a shop, whose ShopMenuController.Show(Target) a click then calls. Until then these buttons hide.
    public static bool IsShopOpen => false;

    public eFocusTarget Target => target;

    protected override void OnCreated() => Node.Active &= IsShopOpen;
}
