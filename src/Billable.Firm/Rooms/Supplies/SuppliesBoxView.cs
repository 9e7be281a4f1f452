/*
 * Takes a box through its journey as a small state machine: TRAVELING, OPENING, FALLING, then OFF.
 * The end of each clip calls OnAnimationFinished, which starts the next step. While the box
 * travels, documents are added to it; when it opens, they fly to the shelves, and the listener is
 * told their number once they have landed. After the fall the listener disposes the box and
 * returns it to its pool, so the same object makes many journeys and SetData must come before each
 * StartAnimation.
 */
using System.Numerics;
using Billable.Engine.Animation;
using Billable.Engine.Content;
using Billable.Engine.Graphics;
using Billable.Engine.Models;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Firm.Rooms.Markers;
using Billable.Firm.World.Scenery;
using Billable.Firm.World.Visuals;

namespace Billable.Firm.Rooms.Supplies;

/// <summary>A carton that rides the belt, throws its documents on to the shelves and drops through the trapdoor.</summary>
public sealed class SuppliesBoxView(Animator animator, MeshView carton) : Component, IAnimationFinishedListener
{
    public const string Clips = "supplies/box";
    public const string TravelClip = "clip_cinta_box";
    public const string OpenClip = "clip_cinta_box_open";
    public const string FallClip = "clip_cinta_box_delete";

    /// <summary>
    /// What the box carries. It stays filled until Dispose, while _flying holds the views on loan
    /// from the content pool.
    /// </summary>
    private readonly List<SuppliesBoxContentData> _contents = [];
    private readonly List<SuppliesBoxContentView> _flying = [];
    private ISuppliesBoxEventsListener _listener = null!;
    private SuppliesBoxContentViewPool _contentPool = null!;
    private Animator? _trapdoor;

    public eSuppliesBoxState State { get; private set; } = eSuppliesBoxState.OFF;

    public string ResourceType { get; private set; } = "";

    public static Node Build(ContentFolder content)
    {
        var root = new Node("SuppliesBox");
        var carton = root.AddChild("Box").Add(new MeshView(ModelLibrary.Of(content).GetMesh("suppliesBox")));
        // The side mirrors the lids: LidBack sits at z -0.21 with no turn, LidFront at 0.21 turned
        // by 180 degrees.
        foreach (var (name, side) in new[] { ("LidBack", -1), ("LidFront", 1) })
        {
            var lid = carton.Node.AddPoint(name, new Vector3(0, 0.38f, 0.21f * side), side > 0 ? 180 : 0);
            lid.Add(new MeshView(ModelLibrary.Of(content).GetMesh("suppliesLid")));
        }

        var animator = root.Add(new Animator(AnimationLibrary.Of(content).Get(Clips)));
        root.Add(new SuppliesBoxView(animator, carton));
        // One informer for each clip, as each watches a single State. Without the one for a clip,
        // the box would stay in that step.
        foreach (var clip in new[] { TravelClip, OpenClip, FallClip })
            root.Add(new AnimationFinishedInformer { State = clip });

        return root;
    }

    public void SetData(string resourceType, ISuppliesBoxEventsListener listener, SuppliesBoxContentViewPool contentPool)
    {
        ResourceType = resourceType;
        _listener = listener;
        _contentPool = contentPool;
        carton.Palette = SuppliesColors.Of(resourceType);
    }

    /// <summary>
    /// Has to happen before the travel clip ends, because ShowContents goes through the list once.
    /// </summary>
    public void AddContent(SuppliesBoxContentData contentData) => _contents.Add(contentData);

    public void StartAnimation(Animator? door, Animator? trapdoor)
    {
        // Kept for later: the door moves with the box now, the trapdoor only when it falls.
        _trapdoor = trapdoor;
        Enter(eSuppliesBoxState.TRAVELING, TravelClip, door);
    }

    public void Dispose()
    {
        // Otherwise the next journey would begin by reporting the end of a clip that was cut short.
        animator.Rebind();
        // Not completed here, unlike in the fall: a box dismissed on its way does not shelve its
        // documents.
        Node.KillTweens();
        ReturnContents();
        _contents.Clear();
        State = eSuppliesBoxState.OFF;
    }

    public void OnAnimationFinished()
    {
        // The call does not say which clip has ended, so State has to tell.
        switch (State)
        {
            case eSuppliesBoxState.TRAVELING:
                Enter(eSuppliesBoxState.OPENING, OpenClip, null);
                // The state is already OPENING by now, so SpawnBox no longer offers this box for
                // new documents.
                ShowContents();
                break;
            case eSuppliesBoxState.OPENING:
                Enter(eSuppliesBoxState.FALLING, FallClip, _trapdoor);
                break;
            case eSuppliesBoxState.FALLING:
                // However the clips are timed, no document is lost with its box.
                Node.KillTweens(complete: true);
                State = eSuppliesBoxState.OFF;
                // Comes last, since the listener disposes the box and gives it back to the pool.
                _listener.OnSuppliesBoxFell(this);
                break;
        }
    }

    /// <summary>
    /// Box and scenery play a clip of the same name, started together without a fade so that they
    /// keep in step.
    /// </summary>
    private void Enter(eSuppliesBoxState state, string clip, Animator? scenery)
    {
        State = state;
        animator.Play(clip, fade: 0);
        scenery?.Play(clip, fade: 0);
    }

    private void ShowContents()
    {
        // Counted now and captured, because Dispose empties the list.
        var amount = _contents.Count;
        var flights = Node.Sequence();
        foreach (var content in _contents)
        {
            var document = _contentPool.Spawn();
            _flying.Add(document);
            document.Transform.Position = carton.Transform.Position;
            // Inserted at 0, the flights run side by side: three documents are down after 1
            // second, not 3.
            flights.Insert(0, document.Animate(content));
        }

        flights.OnComplete(() =>
        {
            // The views go back first, then one report covers the whole load.
            ReturnContents();
            _listener.OnSuppliesBoxAddedToShelf(this, amount);
        });
    }

    private void ReturnContents()
    {
        foreach (var document in _flying)
            _contentPool.Despawn(document);
        // Dispose calls this again after a normal journey; the emptied list keeps a view from
        // being returned twice.
        _flying.Clear();
    }
}

/// <summary>Keeps the supplies boxes.</summary>
public sealed class SuppliesBoxViewPool(ContentFolder content)
    : MarkerPool<SuppliesBoxView>("SuppliesBoxViews", new Template(() => SuppliesBoxView.Build(content)));
