/*
 * Spawns one sign from the pool at the first check that finds a view, then keeps it and only
 * switches its visibility, until Dispose hands it back.
 */
using Billable.Engine.Injection;
using Billable.Firm.Economy.Currencies;

namespace Billable.Firm.Rooms.Vaults;

/// <summary>The room of the money vault, with a sign over it while no more money fits.</summary>
public sealed class MoneyVaultController : ZodZoneController
{
    [Inject]
    private readonly ICurrencyService _currencies = null!;

    [Inject]
    private readonly FullVaultViewPool _signs = null!;

    private FullVaultView? _sign;

    public override void Dispose()
    {
        base.Dispose();
        _signs.Despawn(_sign);
        _sign = null;
    }

    public override void CheckUpgradableZoneView()
    {
        base.CheckUpgradableZoneView();
        // A check after disposal must stop here, or it would take a sign that Dispose has already
        // had its turn to return.
        if (IsDisposed || View is not { } view)
            return;
        if (_sign is null)
        {
            _sign = _signs.Spawn();
            _sign.BindView(view.UpgradeIndicatorPivot, view.UpgradeIndicatorScale);
        }

        _sign.SetVisible(IsBuilt && _currencies.MoneyController.IsFull);
    }
}
