using Billable.Engine.Injection;
using Billable.Engine.Tweens;
using Billable.Firm.Ui.Stack;

namespace Billable.Firm.Ui.Kit.Buttons;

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
    [Inject]
    private readonly ZodUISystem _ui = null!;

    /// <summary>Whether the menu in front makes way for the shop, instead of staying under it.</summary>
    public bool ClosesMenu { get; init; }

    public override bool MustBeMeant => true;

    protected override void InitializeInternal()
    {
        OnClick -= Go;
        OnClick += Go;
    }

    protected override void DisposeInternal() => OnClick -= Go;

    private void Go()
    {
        if (ClosesMenu && _ui.CurrentMenuInStack is { } menu)
            _ui.HideMenu(menu).OnComplete(() => _ui.ShopMenuController.Show(target));
        else
            _ui.ShopMenuController.Show(target);
    }
}
