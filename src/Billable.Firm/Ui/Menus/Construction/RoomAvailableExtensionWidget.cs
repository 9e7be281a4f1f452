/*
 * Picks one unbuilt station of a room and offers it through an ExtendButtonWidget, with the number
 * still to be had. SetData stores the room and names the post but leaves the offer alone, so
 * Refresh has to follow. Refresh also runs after each click, which moves the offer on to another
 * station once the clicked one is being built.
 */
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Ui;
using Billable.Firm.Rooms;
using Billable.Firm.Ui.Kit;
using Billable.Framework.Ui;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Construction;

/// <summary>Offers the next station that a room has space for. It hides itself when there is none.</summary>
public sealed class RoomAvailableExtensionWidget : BaseWidget, IExtendButtonWidgetEventListener
{
    [Inject]
    private readonly Localizer _texts = null!;

    private Label _post = null!;
    private Label _count = null!;
    private ExtendButtonWidget _button = null!;
    private ZodZoneController? _room;
    private IRoomAvailableExtensionWidgetEventListener? _listener;

    public static RoomAvailableExtensionWidget Build(string menu)
    {
        var widget = new RoomAvailableExtensionWidget();
        var lines = Lines(widget._post = Heading(), widget._count = Caption());
        return ListRow(IconTile(Icon("icon_builder")), lines, widget._button = ExtendButtonWidget.Build(menu, "AddStation"))
            .As(widget);
    }

    public void SetData(ZodZoneController room, IRoomAvailableExtensionWidgetEventListener? listener)
    {
        _room = room;
        _listener = listener;
        // The first station found speaks for the whole room. Without a station the worker type is
        // empty, and a key that has no text gives an empty heading rather than a missing-text
        // marker.
        var key =
            $"UI_{room.Hierarchy.FindFirst<ZodZoneController>(static _ => true)?.ZodModel.ZodStaticModel.WorkerType}_POST_NAME";
        _post.Text = _texts.Has(key, TextSheets.Ui) ? _texts.Get(key, TextSheets.Ui) : "";
    }

    public void Refresh()
    {
        // Stations already being built are left out, so with three free stations the count falls
        // from 3 to 2 as soon as one build starts. A missing room gives an empty list and hides
        // the widget.
        var unbuilt =
            _room?.Hierarchy.Find<ZodZoneController>(station =>
                station is { IsBuilt: false, CanBuild: true, Build.IsBuilding: false }
            ) ?? [];
        Node.Active = unbuilt.Count > 0;
        // The lowest id makes the choice independent of the order in the hierarchy. The comparison
        // is ordinal, so an id ending in 10 comes before the same id ending in 2.
        if (unbuilt.MinBy(station => station.Model.Template.Id, StringComparer.Ordinal) is not { } offered)
            return;
        _count.Text = _texts.Format(CountKey(offered), TextSheets.Ui, unbuilt.Count);
        _button.SetData(offered, this);
    }

    public void OnExtendButtonClicked()
    {
        // Refreshes before telling the listener, so that the listener finds the next station
        // already on offer.
        Refresh();
        _listener?.OnStartExtension();
    }

    protected override void InitializeInternal() => Own(_button);

    private static string CountKey(ZodZoneController station) =>
        station.ZodModel.ZodStaticModel.WorkerType switch
        {
            "AMBULANCE" => "UI_ADDITIONAL_BAYS",
            "HELICOPTER" => "UI_ADDITIONAL_PADS",
            _ => "UI_ADDITIONAL_TABLES",
        };
}
