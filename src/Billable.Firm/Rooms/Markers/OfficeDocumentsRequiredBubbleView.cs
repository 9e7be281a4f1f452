using System.Numerics;
using Billable.Engine.Audio;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using Billable.Firm.World.Visuals;
using Billable.Modules.Selection;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Rooms.Markers;

/// <summary>The bubble of the documents that an office's case still lacks: red, but calm once couriers see to them all.</summary>
public sealed class OfficeDocumentsRequiredBubbleView : BubbleView
{
    private readonly DocumentListView _documents = DocumentListView.Build();
    private readonly Label _alarm = Title().Says("!");
    private readonly Image _courier = Icon("icon_delivery", IconSize.Small + Space.Tight).Hidden();
    private readonly Signboard _sign = new();
    private Node _place = null!;
    private Panel _balloon = null!;
    private Image _tail = null!;

    public static Node Build()
    {
        var view = new OfficeDocumentsRequiredBubbleView { _place = new Node("DocumentsRequired") };
        var bubble = AlarmBubble(view._documents, Row(view._alarm, view._courier));
        view._balloon = bubble;
        view._tail = bubble.Node.Find("Tail")!.Require<Image>();
        bubble.Node.Add(view._sign);
        view.Source = bubble.As(view).Node.Add<AudioSource>();
        var sign = Overhead.Of(bubble, unitsPerMetre: Overhead.AlarmUnitsPerMetre);
        // The office's fees rise behind it.
        sign.Require<Canvas>().SortingOrder++;
        view._place.AddChild(sign);
        view._place.Add(new Holder(view));
        return view._place;
    }

    public void SetData(Transform? pivot)
    {
        if (pivot is null)
            return;
        _place.Transform.Position = pivot.Position;
        _sign.StandAt(pivot);
        if (!Visible)
            Transform.LocalScale = Vector3.Zero;
    }

    public void RefreshDocuments(IReadOnlyDictionary<string, int> documents)
    {
        _documents.Show(documents);
        PlayAudioClip();
    }

    public void ShowOnTheWay(bool areOnTheWay)
    {
        _alarm.Node.Active = !areOnTheWay;
        _courier.Node.Active = areOnTheWay;
        _balloon.Color = areOnTheWay ? Theme.Info : Theme.Alert;
        _tail.Color = _balloon.Color;
    }

    /// <summary>Where in the world a delivered document flies to.</summary>
    public Vector3 GetDocumentBubblePosition(string documentId) =>
        DocumentListView.Includes(documentId) ? _place.Transform.Position : Vector3.Zero;

    /// <summary>The bubble itself scales and lies on a canvas, so it is the node in the world that is pooled.</summary>
    internal sealed class Holder(OfficeDocumentsRequiredBubbleView bubble) : Component
    {
        public OfficeDocumentsRequiredBubbleView Bubble => bubble;
    }
}
