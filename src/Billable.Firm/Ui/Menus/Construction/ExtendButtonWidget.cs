/*
 * Shows the terms of a zone's next level and passes a click on to UIZonesAdapter. Build lays out
 * three alternatives side by side, SetData stores the zone and the listener, and Refresh fills in
 * the figures and leaves one alternative visible. A click asks the adapter for the level first and
 * then tells the listener, which can use the call to redraw.
 */
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Rooms;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Formatting;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Construction;

/// <summary>The price and the time of a room's next level, or word that it is being built or that there is none.</summary>
public sealed class ExtendButtonWidget : BaseWidget
{
    [Inject]
    private readonly UIZonesAdapter _zones = null!;

    [Inject]
    private readonly Localizer _texts = null!;

    private DeactivableBuyButton _button = null!;
    private Label _time = null!;
    private Component _offer = null!;
    private Component _building = null!;
    private Component _topLevel = null!;
    /// <summary>
    /// Null until SetData. Refresh does nothing without it, but LevelUp relies on it, so SetData
    /// has to come before the first click.
    /// </summary>
    private ZodZoneController? _zone;
    private IExtendButtonWidgetEventListener? _listener;

    public static ExtendButtonWidget Build(string menu, string role = "LevelUp")
    {
        var widget = new ExtendButtonWidget();
        return Row(
                widget._offer = Row(
                    Row(Icon("icon_clock", IconSize.Tiny), widget._time = Tag().Tinted(Theme.Ink)).Gap(Space.Tight / 2),
                    widget._button = PriceButton(new DeactivableBuyButton(), $"{menu}_{role}")
                ),
                widget._building = Pill(Theme.Gold, Tag("UI_UNDER_CONSTRUCTION").Tinted(Theme.Ink)).Hidden(),
                widget._topLevel = Pill(Theme.Navy, Tag("UI_TOP_LEVEL")).Hidden()
            )
            .Named("Extend")
            .As(widget);
    }

    public void SetData(ZodZoneController zone, IExtendButtonWidgetEventListener? listener)
    {
        _zone = zone;
        _listener = listener;
        Refresh();
    }

    public void Refresh()
    {
        // Besides reading the next level, the pattern returns early while no zone is set.
        if (_zone is not { ZodModel.NextLevel: var next })
            return;
        _time.Text = _zone.Model.GetBuildDuration(next).ToShortReadableTime(_texts, 2);
        _button.SetPrice(_zone.GetBuildMoneyCost(next));
        // These three conditions exclude one another and cover each case: a running build wins
        // even at the top level, then the top-level pill, then the offer.
        _building.Node.Active = _zone.Build.IsBuilding;
        _topLevel.Node.Active = !_zone.Build.IsBuilding && _zone.IsAtMaxLevel;
        _offer.Node.Active = !_zone.Build.IsBuilding && !_zone.IsAtMaxLevel;
        SetButtonInteractable(_zones.CanShowLevelUp(_zone) && _zones.AreZoneDependenciesMet(_zone));
    }

    public void SetButtonInteractable(bool interactable)
    {
        // The zero-length tick updates the button at once, so that the change does not wait for
        // the next regular tick.
        _button.ForceDisable = !interactable;
        TickInternal(0);
    }

    protected override void InitializeInternal() => Wire(_button, LevelUp);

    protected override void TickInternal(float deltaTime) => _button.Tick(deltaTime);

    private void LevelUp()
    {
        // The request may start nothing, for example when payment fails or no builder is free. The
        // listener hears of the click either way and should read the zone's state again.
        _zones.LevelUpZone(_zone!);
        _listener?.OnExtendButtonClicked();
    }
}
