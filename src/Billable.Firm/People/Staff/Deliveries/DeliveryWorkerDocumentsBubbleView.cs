/*
 * Shows what a courier carries as a tag above the head, one kind at a time, and animates documents
 * flying to and from it. Each Kind bundles a badge, a flying picture and a count; _shown points at
 * the kind on display and is null while nothing is carried. UpdateFromStorage copies the counts
 * from the load, ShowWhatIsCarried turns them into showing or hiding, and OnUpdate moves on to the
 * next carried kind. The flight methods return sequences for the caller to schedule, but change
 * the tag as soon as they are called.
 */
using System.Numerics;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Rooms.DocumentStock;
using Billable.Firm.Rooms.Markers;
using Billable.Firm.Ui.Kit;
using Billable.Firm.World.Visuals;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.People.Staff.Deliveries;

/// <summary>The small yellow tag over a courier. It shows each kind of document carried in turn, and flies documents in and out.</summary>
public sealed class DeliveryWorkerDocumentsBubbleView : BubbleView
{
    private const float Height = 2.2f;
    private const float UnitsPerMetre = 120;
    private const float IdleTime = 1.2f;
    private const float SwapTime = 0.12f;
    private const float SwapScale = 0.7f;
    private const float FlightTime = 0.75f;
    private const float FlightPeak = 2f;
    private const float LandingScale = 0.5f;

    /// <summary>
    /// Parent of the tag and the flying pictures. It hangs on the courier's node, so removing it
    /// takes everything along.
    /// </summary>
    private readonly Node _place = new("CarriedDocuments");
    private readonly List<Kind> _kinds = [];
    private Kind? _shown;
    /// <summary>
    /// Seconds since the displayed kind last changed or its turn came round.
    /// </summary>
    private float _shownFor;

    public bool IsShown => _shown is not null;

    public static DeliveryWorkerDocumentsBubbleView Over(Node courier, IEnumerable<string> documentIds)
    {
        var view = new DeliveryWorkerDocumentsBubbleView();
        // The kinds come first, because their badges become the content of the pill built next.
        view._kinds.AddRange(documentIds.Select(id => new Kind(id, view._place)));
        var bubble = Pill(Theme.Gold, [.. view._kinds.Select(kind => kind.Badge)]);
        bubble.Shape = Shapes.Round with { Border = 4, BorderColor = Theme.Ink };
        view._place.Transform.LocalPosition = Vector3.UnitY * Height;
        view._place.AddChild(Overhead.Of(bubble.As(view), unitsPerMetre: UnitsPerMetre));
        courier.AddChild(view._place);
        // Initialized only after the tag has its place under the courier.
        view.Initialize();
        return view;
    }

    public void Remove()
    {
        _place.Active = false;
        _place.Destroy();
    }

    /// <summary>Takes over the load's counts, and shows or hides the bubble to match.</summary>
    public void UpdateFromStorage(ZoneStorageSubController load)
    {
        foreach (var kind in _kinds)
            kind.Amount = load.GetTotalStoredElementsOfType(kind.Id);

        ShowWhatIsCarried();
    }

    /// <summary>The documents leave the bubble as they take off, although the load keeps them until they land.</summary>
    public Sequence SendDocumentToZoneSequence(string documentId, int amount, Vector3 target)
    {
        var kind = Find(documentId);
        // Lowered ahead of the real handover and kept at zero or above. Sending 3 of 3 makes the
        // tag turn to another carried kind, or hide if there is none.
        kind.Amount = Math.Max(kind.Amount - amount, 0);
        ShowWhatIsCarried();
        // Start and target are fixed positions taken now; the flight does not follow a courier who
        // moves on.
        return MoveDocumentSequence(documentId, _place.Transform.Position, target);
    }

    public Sequence GetDocumentFromZoneSequence(string documentId, Vector3 source)
    {
        // Shows the count as last set by UpdateFromStorage, so the load has to be copied before
        // this call.
        ChangeViewedDocument(Find(documentId));
        return MoveDocumentSequence(documentId, source, _place.Transform.Position);
    }

    public void ResetAllDocumentAnimations() => _kinds.ForEach(kind => kind.Flyer.Active = false);

    protected override void OnUpdate(float deltaTime)
    {
        if (!IsShown)
            return;

        _shownFor += deltaTime;
        if (_shownFor < IdleTime)
            return;

        _shownFor = 0;
        // With a single kind carried, the search comes back to that same kind, and the check
        // spares it a pointless pop.
        if (NextCarried() is { } next && next != _shown)
            SwapTo(next);
    }

    // It pops up from a size that can be read, or the tag would look empty for a moment.
    private void SwapTo(Kind next)
    {
        ChangeViewedDocument(next);
        next.Badge.Transform.LocalScale = new Vector3(SwapScale);
        next.Badge.Node.TweenScale(1f, SwapTime);
    }

    private void ShowWhatIsCarried()
    {
        if (_shown is { Amount: > 0 })
            _shown.Badge.SetValueText(_shown.Amount);

        // Remembered so that only a change between carrying something and carrying nothing opens
        // or closes the bubble.
        var wasShown = IsShown;
        // The displayed kind stays while it has documents left, so a changed count does not make
        // the tag jump.
        if (_shown is not { Amount: > 0 })
            ChangeViewedDocument(NextCarried());
        if (IsShown == wasShown)
            return;

        // A bubble in mid-transition drops the request, so one that is not fully up starts from scratch.
        if (IsShown || !Visible)
        {
            Dispose();
            Initialize();
        }

        if (IsShown)
            Show();
        else
            Hide();
    }

    private Kind Find(string documentId) => _kinds.First(kind => kind.Id == documentId);

    private Kind? NextCarried()
    {
        // Starts after the displayed kind and wraps round, ending with that kind itself. With 4
        // kinds and index 2 shown, it tries 3, 0, 1, 2. With none shown, -1 makes it start at 0.
        var current = _shown is null ? -1 : _kinds.IndexOf(_shown);
        for (var step = 1; step <= _kinds.Count; step++)
        {
            if (_kinds[(current + step) % _kinds.Count] is { Amount: > 0 } kind)
                return kind;
        }

        return null;
    }

    private void ChangeViewedDocument(Kind? next)
    {
        // The last change may still be in motion. This one replaces it.
        _shown?.Badge.Node.KillTweens();
        // A stopped pop can leave the badge at a scale between 0.7 and 1, so it is set back to
        // full size for its next turn.
        _shown?.Badge.Transform.LocalScale = Vector3.One;
        _shown = next;
        _shownFor = 0;
        // With null the last badge is left in place, so the bubble keeps its content while it
        // hides.
        if (next is null)
            return;

        _kinds.ForEach(kind => kind.Badge.Hide());
        next.Badge.SetValueText(next.Amount);
        next.Badge.Show();
    }

    private Sequence MoveDocumentSequence(string documentId, Vector3 start, Vector3 end)
    {
        var kind = Find(documentId);
        return _place
            .Sequence()
            .Append(
                _place
                    .Tween(
                        0,
                        1,
                        FlightTime,
                        progress =>
                        {
                            // A parabola: 0 at the start, 0.75 at a quarter of the way, 1 halfway
                            // and 0 at the end. It drives both the height, up to 2 units, and the
                            // size, from 0.5 to 1 and back.
                            var arc = 4 * progress * (1 - progress);
                            // Switched on by the flight itself, so a picture whose flight is
                            // scheduled for later stays hidden until its turn.
                            kind.Flyer.Active = true;
                            kind.Flyer.Transform.Position =
                                Vector3.Lerp(start, end, progress) + (Vector3.UnitY * FlightPeak * arc);
                            kind.Picture.Transform.LocalScale = new Vector3(float.Lerp(LandingScale, 1, arc));
                        }
                    )
                    .SetEase(Ease.Linear)
            )
            .AppendCallback(() => kind.Flyer.Active = false);
    }

    private sealed class Kind
    {
        public Kind(string id, Node place)
        {
            Id = id;
            Badge = DocumentBubbleView.Build(id);
            // The icon name uses the id in lower case, independent of the system language:
            // "Letter" gives "icon_resource_letter".
            Picture = Icon($"icon_resource_{id.ToLowerInvariant()}");
            Flyer = place.AddChild("FlyingDocument");
            Flyer.Active = false;
            // As high as the sign that it lands on.
            Flyer.AddChild(Overhead.Of(Picture)).Require<Canvas>().SortingOrder++;
        }

        public string Id { get; }
        public DocumentBubbleView Badge { get; }
        public Image Picture { get; }
        public Node Flyer { get; }
        public int Amount { get; set; }
    }
}
