/*
 * Pitches one kind of manager in a row with a shop button, and hides the row once the managers
 * adapter reports that all of that kind are there. SetData stores the kind and redraws at once,
 * while the menu calls Refresh again later to pick up changes in the managers.
 */
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Firm.Ui.Menus.Managers;
using Billable.Framework.Ui;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.TimeAway;

/// <summary>The kind of manager that an <see cref="OfflineOfferWidget"/> offers.</summary>
public enum OfflineOfferWidgetType
{
    /// <summary>
    /// As the value 0, this is also what a widget holds before SetData is called.
    /// </summary>
    CAPACITY,
    PROFITS,
}

/// <summary>Leads to the shop while a manager of its kind is still to be hired.</summary>
public sealed class OfflineOfferWidget : BaseWidget
{
    [Inject]
    private readonly UIManagersAdapter _managers = null!;

    [Inject]
    private readonly Localizer _texts = null!;

    private Image _portrait = null!;
    private Label _pitch = null!;
    private ShopButton _offerButton = null!;
    private OfflineOfferWidgetType _type;

    public static OfflineOfferWidget Build(string buttonName)
    {
        var widget = new OfflineOfferWidget();
        return ListRow(
                Portrait(widget._portrait = Icon(), IconSize.Large),
                widget._pitch = Body(),
                widget._offerButton = Button(
                    new ShopButton(eFocusTarget.FAMILY),
                    buttonName,
                    Theme.Gold,
                    ButtonText("UI_HUD_SHOP")
                )
            )
            .As(widget);
    }

    public void SetData(OfflineOfferWidgetType type)
    {
        _type = type;
        Refresh();
    }

    public void Refresh()
    {
        // The first string is the type key for the managers adapter, the other two are the sprite
        // and the text key. A new member of the enum needs its own arm here, or Refresh throws.
        var (managerType, portrait, pitch) = _type switch
        {
            OfflineOfferWidgetType.CAPACITY => ("Capacity", "family_manager_capacity", "UI_WELCOME_OFFER_CAPACITY"),
            OfflineOfferWidgetType.PROFITS => ("Profits", "family_manager_profits", "UI_WELCOME_OFFER_PROFITS"),
            _ => throw new InvalidOperationException($"No offer of type {_type}."),
        };
        _portrait.Sprite = portrait;
        _pitch.Text = _texts.Get(pitch, TextSheets.Ui);
        // Switches the widget's own node, so the portrait, text and button go together, and a
        // later Refresh can bring them back.
        Node.Active = !_managers.HasAllManagersOfType(managerType);
    }

    protected override void InitializeInternal() => _offerButton.Initialize();
}
