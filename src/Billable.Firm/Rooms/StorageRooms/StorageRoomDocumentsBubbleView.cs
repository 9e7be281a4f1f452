/*
 * Shows a storage room's stock in a bubble above it. Build puts the node tree together for the
 * pool, PopUp ties a spawned bubble to a room's pivot and document icon, and UpdateFromStorage
 * then sets number, ring and alert at each refresh of the stock. PopUp has to come before the
 * first update, as the storage room does it.
 */
using Billable.Engine.Audio;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Rooms.Markers;
using Billable.Firm.Ui.Kit;
using Billable.Firm.World.Visuals;
using Billable.Framework.Ui.Formatting;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Rooms.StorageRooms;

/// <summary>The dark counter over a storage room: its kind of document, how many it holds, and an alert when it is full.</summary>
public sealed class StorageRoomDocumentsBubbleView : RoomMarker
{
    private const float UnitsPerMetre = 80;

    // It is read from across the building.
    private const float NumberSize = 56;

    private BubbleView _bubble = null!;
    private Image _icon = null!;
    private Slider _fill = null!;
    private Label _number = null!;
    private Image _alert = null!;
    /// <summary>
    /// The total of the last update, kept to tell a real change from a mere refresh. It starts at
    /// 0, so a new bubble that is first told 0 stays silent.
    /// </summary>
    private int _shownTotal;

    public static Node Build()
    {
        var view = new StorageRoomDocumentsBubbleView();
        // The parts are assigned to their fields inside the expression that nests them, so the
        // fields are set only once this statement has run.
        view._bubble = Pill(
                Theme.Smoke,
                view._fill = ProgressRing(view._icon = Icon(size: IconSize.Tiny), Theme.Confirm, IconSize.Normal + Space.Normal),
                Lines(Tag("UI_IN_STOCK").Tinted(Theme.Mist), view._number = Number().OnDark().Centered()).Gap(-Space.Tight),
                view._alert = Icon("icon_warning", IconSize.Tiny)
            )
            .Padded(new Insets(Space.Tight, Space.Tight / 2, Space.Wide, Space.Tight / 2))
            .As(new BubbleView());
        view._number.FontSize = NumberSize;
        view._bubble.Source = view._bubble.Node.Add<AudioSource>();
        return view.Wearing(view._bubble, UnitsPerMetre);
    }

    public void PopUp(string documentId, Transform? pivot)
    {
        BindView(pivot);
        // Sprite names are in lower case: a document id "Files" would ask for
        // "icon_resource_files". The invariant form keeps the name the same under any system
        // language.
        _icon.Sprite = $"icon_resource_{documentId.ToLowerInvariant()}";
        _bubble.Initialize();
        _bubble.Show();
    }

    public void UpdateFromStorage(int total, float occupancy)
    {
        _number.Text = total.ToDotSeparated();
        // Lights at 20 of 20 but not at 19 of 20, which is 0.95. A room without a limit passes 0
        // and so raises no alert.
        _alert.Node.Active = occupancy >= 1;
        // Stock may be added past the capacity, so the ring is held at 1.
        _fill.Value = Math.Min(occupancy, 1);
        if (total != _shownTotal)
            _bubble.PlayAudioClip();
        _shownTotal = total;
    }
}

/// <summary>Keeps the bubbles of the storage rooms.</summary>
public sealed class StorageRoomDocumentsBubbleViewPool()
    : MarkerPool<StorageRoomDocumentsBubbleView>("DocumentsBubbleViews", new(StorageRoomDocumentsBubbleView.Build));
