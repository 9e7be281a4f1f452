/*
 * Lets the player step through the kinds of document that a delivery booth fetches. The menu that
 * holds it calls SetData with a booth and a listener, then Refresh to draw the present choice. An
 * arrow passes the step to the zones adapter and tells the listener, but doesn't redraw the
 * widget, so the listener has to see to a Refresh.
 */
using Billable.Engine.Injection;
using Billable.Engine.Ui;
using Billable.Firm.Rooms.Deliveries;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Menus.Construction;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Buttons;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.StaffedRooms;

/// <summary>Hears that a booth was told to fetch another kind of document.</summary>
public interface IDeliveryBoothChooseDocumentToRetrieveWidgetListener
{
    /// <summary>
    /// Called after the step was passed on, so the booth can be read again from here.
    /// </summary>
    void OnDocumentToRetrieveChanged();
}

/// <summary>The kind of document that a booth fetches, between two arrows that step it.</summary>
public sealed class DeliveryBoothChooseDocumentToRetrieveWidget : BaseWidget
{
    [Inject]
    private readonly UIZonesAdapter _zones = null!;

    private Label _text = null!;
    private Image _icon = null!;
    private ButtonBase _backward = null!;
    private ButtonBase _forward = null!;
    private DeliveryBoothController? _booth;
    private IDeliveryBoothChooseDocumentToRetrieveWidgetListener? _listener;

    public static DeliveryBoothChooseDocumentToRetrieveWidget Build(string menu)
    {
        var chooser = new DeliveryBoothChooseDocumentToRetrieveWidget();
        return Row(
                chooser._backward = IconButton($"{menu}_PreviousDocument", Theme.Action, "glyph_back"),
                Row(chooser._icon = Icon(size: IconSize.Small), chooser._text = Heading().MaxLines(1))
                    .Gap(Space.Tight)
                    .Justified(Align.Center)
                    .Flex(),
                chooser._forward = IconButton($"{menu}_NextDocument", Theme.Action, "glyph_next")
            )
            .Named("DocumentChooser")
            .As(chooser);
    }

    /// <summary>
    /// Only stores the two; nothing on screen changes until Refresh.
    /// </summary>
    public void SetData(DeliveryBoothController? booth, IDeliveryBoothChooseDocumentToRetrieveWidgetListener? listener)
    {
        _booth = booth;
        _listener = listener;
    }

    /// <summary>
    /// Without a booth it returns early and leaves the last text, icon and arrows as they were. The
    /// flag governs the arrows alone, so the choice stays readable when it can't be changed.
    /// </summary>
    public void Refresh(bool canUse)
    {
        if (_booth is null)
            return;

        _text.Text = _zones.GetDeliveryBoothDocumentToRetrieveLocalization(_booth);
        _icon.Sprite = _zones.GetDeliveryBoothDocumentToRetrieveSprite(_booth);
        _backward.Interactable = canUse;
        _forward.Interactable = canUse;
    }

    protected override void InitializeInternal()
    {
        Wire(_backward, () => ChangeDocumentToRetrieve(forward: false));
        Wire(_forward, () => ChangeDocumentToRetrieve(forward: true));
    }

    /// <summary>
    /// Lets go of the booth and the listener, so a disposed widget doesn't hold on to them.
    /// </summary>
    protected override void DisposeInternal() => SetData(null, null);

    private void ChangeDocumentToRetrieve(bool forward)
    {
        // Relies on a booth having been set before an arrow can be pressed. The listener, by
        // contrast, may be missing.
        _zones.ChangeDocumentToRetrieve(_booth!, forward);
        _listener?.OnDocumentToRetrieveChanged();
    }
}
