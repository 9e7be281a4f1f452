using System.Numerics;
using Billable.Engine.Audio;
using Billable.Engine.Tree;
using Billable.Firm.Ui.Kit;
using Billable.Firm.World.Visuals;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Rooms.Markers;

/// <summary>The red bubble of the documents that an office's case still lacks.</summary>
public sealed class OfficeDocumentsRequiredBubbleView : BubbleView
{
    private readonly DocumentListView _documents = DocumentListView.Build();
    private Node _place = null!;

    public static Node Build()
    {
        var view = new OfficeDocumentsRequiredBubbleView { _place = new Node("DocumentsRequired") };
        var bubble = AlarmBubble(view._documents);
        view.Source = bubble.As(view).Node.Add<AudioSource>();
        view._place.AddChild(Overhead.Of(bubble, unitsPerMetre: Overhead.AlarmUnitsPerMetre));
        view._place.Add(new Holder(view));
        return view._place;
    }

    public void SetData(Transform? pivot)
    {
        if (pivot is null)
            return;
        _place.Transform.Position = pivot.Position;
        if (!Visible)
            Transform.LocalScale = Vector3.Zero;
    }

    public void RefreshDocuments(IReadOnlyDictionary<string, int> documents)
    {
        _documents.Show(documents);
        PlayAudioClip();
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
