/*
 * Builds and drives the bubble that reports a storage room's stock. The pool creates bubbles from
 * Template; SetData then picks the icon and place, and UpdateFromStorage is called for each new
 * amount. The last total is remembered so that only a change is heard.
 */
using System.Numerics;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Hud.Kit;
using Billable.Firm.Rooms.Markers;
using Billable.Firm.WorldVisuals;
using Billable.Framework.Ui.Formatting;
using static Billable.Firm.Hud.Kit.Pieces;

namespace Billable.Firm.Rooms.Warehouses;

/// <summary>Floats over a storage room: its kind of document, how many it holds, and an alert when it is full.</summary>
public sealed class StorageRoomDocumentsBubbleView : BubbleView
{
    private Image _icon = null!;
    private Slider _fill = null!;
    private Label _number = null!;
    private Image _alert = null!;
    /// <summary>
    /// Starts at 0, so a first total of 0 is silent and a first total of 5 plays the clip.
    /// </summary>
    private int _shownTotal;

    public static Template Template { get; } = new(Build);

    public void SetData(string documentId, Transform? pivot)
    {
        Initialize();
        _icon.Sprite = DocumentIcons.Of(documentId);
        if (pivot is not null)
            Transform.Position = pivot.Position;
    }

    public void UpdateFromStorage(int total, float occupancy)
    {
        _number.Text = total.ToDotSeparated();
        _alert.Node.Active = occupancy >= 1;
        // The ring stops at full: an occupancy of 1.2 gives 1, while the alert is already on from
        // 1 upwards.
        _fill.Value = Math.Min(occupancy, 1);
        if (total != _shownTotal)
            PlayAudioClip();
        _shownTotal = total;
    }

    private static Node Build()
    {
        // The view is made before its node, because the layout below fills its fields as it is
        // built.
        var view = new StorageRoomDocumentsBubbleView();
        var bubble = Bubble(Row(
            view._fill = ProgressRing(view._icon = Icon(size: IconSize.Tiny), size: IconSize.Normal),
            view._number = Number(),
            view._alert = Icon("icon_warning", IconSize.Tiny)).Gap(Space.Tight));

        var root = new Node("StorageRoomDocumentsBubble");
        root.AddChild(WorldAnchor.Over(bubble.Node, Vector3.Zero));
        root.Add(view);
        return root;
    }
}

/// <summary>Keeps the bubbles of the storage rooms.</summary>
public sealed class StorageRoomDocumentsBubbleViewPool()
    : MarkerPool<StorageRoomDocumentsBubbleView>("DocumentsBubbleViews", StorageRoomDocumentsBubbleView.Template);
