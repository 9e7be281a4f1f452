/*
 * Shows a room's running build beside a button that finishes it for gems. SetData stores the room
 * and the listener and gives the room to the bar. While the build runs, each tick updates the
 * price and advances the bar; a press goes through FinishNow to the adapter, along with the
 * listener's callback.
 */
using Billable.Engine.Injection;
using Billable.Firm.Rooms;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Framework.Ui;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Construction;

/// <summary>A running build and the price of finishing it, with no video to shorten it. The game does not use it.</summary>
public sealed class ZoneUnderConstructionWidget : BaseWidget
{
    [Inject]
    private readonly UIZonesAdapter _zones = null!;

    private readonly ZoneBuildProgressBar _bar = ZoneBuildProgressBar.Build();
    private BuyButton _endExtensionButton = null!;
    private ZodZoneController? _zone;
    private IZoneUnderConstructionWidgetEventListener? _listener;

    /// <summary>The button is named <c>{menu}_Finish</c>.</summary>
    public static ZoneUnderConstructionWidget Build(string menu)
    {
        var widget = new ZoneUnderConstructionWidget { _endExtensionButton = PriceButton($"{menu}_Finish", eCurrencyType.GEMS) };
        return Row(Icon("icon_builder", IconSize.Small), widget._bar.Flex(), widget._endExtensionButton)
            .Named("Construction")
            .As(widget);
    }

    public void SetData(ZodZoneController zone, IZoneUnderConstructionWidgetEventListener listener)
    {
        _zone = zone;
        _listener = listener;
        _bar.SetZone(zone);
    }

    public void Refresh() => _bar.Refresh();

    protected override void InitializeInternal() => Wire(_endExtensionButton, FinishNow);

    protected override void TickInternal(float deltaTime)
    {
        if (_zone is not { Build.IsBuilding: true })
            return;
        // SetData writes no price, so the first one appears with the first tick of a running
        // build, and later ticks keep it in step with the adapter's cost.
        _endExtensionButton.SetPrice(_zones.GetInstantBuildGemsCost(_zone));
        _bar.Tick(deltaTime);
    }

    private void FinishNow()
    {
        // The build may end between the last tick and the press, so its state is tested again
        // before anything is bought. The callback is bound to the listener held at this moment; a
        // later SetData does not redirect it.
        if (_zone is { Build.IsBuilding: true })
            _zones.PurchaseInstantBuild(_zone, _listener!.OnZoneBuildAccelerated);
    }
}
