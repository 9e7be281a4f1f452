using System.Numerics;
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Engine.Paths;
using Billable.Engine.StateMachines;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Firm.People.Behaviours;
using Billable.Firm.World.Figures;
using Billable.Firm.World.Visuals;
using Billable.Modules.People;
using Billable.Modules.SceneParts;
using Billable.Modules.Walk;

namespace Billable.Firm.People.Looks;

/// <summary>The pooled body of one of the firm's people, dressed in an exchangeable figure.</summary>
public class ZodPeopleView : PeopleDefaultView
{
    public const float BaseSpeed = 2;

    /// <summary>Where a person waits until their behaviour has put them somewhere.</summary>
    public static readonly Vector3 OutOfSight = new(1000);

    // Quick enough that nobody is seen walking sideways out of a corner.
    private const float DegreesPerSecond = 720;
    private const float AppearSeconds = 0.3f;

    [Inject]
    private readonly IPeopleVisualsService _visuals = null!;

    [Inject]
    private readonly PeopleEffects _effects = null!;

    private PrefabCollectionLoader? _loader;
    private eZodPeopleType _loaderType;
    private bool _hasAppeared;

    protected ZodPeopleView(Node visualHolder)
    {
        VisualHolder = visualHolder;
        Speed = BaseSpeed;
        RotationSpeed = DegreesPerSecond;
    }

    /// <summary>The type whose figures it wears.</summary>
    public eZodPeopleType PeopleType { get; set; }

    public Node VisualHolder { get; }

    public Figure? VisualData { get; private set; }

    /// <summary>Where bubbles and effects hang.</summary>
    public Node? AlertPoint => VisualData?.AlertAnchor;

    /// <summary>Whether the person comes and goes in a puff, for want of walking in from the street.</summary>
    public bool Puffs { get; init; }

    public override bool IsMoving
    {
        get => base.IsMoving;
        set
        {
            if (Animator is null)
                Log.Error($"Animator not assigned for: {Node.Name}");

            Animator?.SetFloat("walk_speed", Speed);
            base.IsMoving = value;
        }
    }

    private InteriorMaterialChanger Lighting => field ??= Node.Require<InteriorMaterialChanger>();

    /// <summary>A view that runs the graph "Main" of a folder under <c>content/behaviours/people</c>.</summary>
    public static Template Running<TFsm>(string folder, bool puffs = true)
        where TFsm : PeopleFsm, new() => Running<TFsm>(folder, visual => new ZodPeopleView(visual) { Puffs = puffs });

    /// <summary>The same for a kind of view of its own, which is given the node that holds the figure.</summary>
    public static Template Running<TFsm>(string folder, Func<Node, ZodPeopleView> createView)
        where TFsm : PeopleFsm, new() =>
        new(() =>
        {
            var node = new Node(folder);
            node.Add<Seeker>();
            InteriorMaterialChanger.AddTo(node);
            node.Add(new StateMachine($"people/{folder}/Main"));
            node.Add(new TFsm { FolderPath = $"people/{folder}" });
            node.Add(createView(node.AddChild("Visual")));
            return node;
        });

    public override void Initialize(UnitWalkSystem walkSystem)
    {
        Position = OutOfSight;
        Speed = BaseSpeed;
        VisualHolder.Active = true;
        _hasAppeared = false;
        base.Initialize(walkSystem);
    }

    public override void Dispose()
    {
        if (Puffs && _hasAppeared && Node.IsAlive && VisualHolder.Active)
            _effects.Puff(Position);

        VisualHolder.KillTweens(complete: true);
        Lighting.Dispose();
        base.Dispose();
    }

    public void ShowVisual(string suffix)
    {
        ShowVisualInstance(suffix);
        Animator?.Rebind();
        Lighting.Initialize();
        Lighting.ForceOverlap();
    }

    public void ShowVisualInstance(string suffix)
    {
        if (_loaderType != PeopleType)
        {
            _loader?.Unload();
            _loader = _visuals.CreateVisualLoader(PeopleType, VisualHolder);
            _loaderType = PeopleType;
        }

        if (_loader?.Load(suffix)?.Get<Figure>() is { } figure)
        {
            VisualData = figure;
            Animator = figure.Animator;
        }
    }

    public void ChangeSkinType(eZodPeopleType peopleType, string suffix)
    {
        PeopleType = peopleType;
        ShowVisual(suffix);
    }

    /// <summary>Grows the figure out of the floor, the first time that it is found in the building.</summary>
    public void AppearOncePlaced()
    {
        if (_hasAppeared || Position == OutOfSight || !VisualHolder.Active)
            return;

        _hasAppeared = true;
        VisualHolder.Transform.LocalScale = new Vector3(0.1f);
        VisualHolder.TweenScale(1f, AppearSeconds).SetEase(Ease.OutBack);
        if (Puffs)
            _effects.Puff(Position);
    }
}
