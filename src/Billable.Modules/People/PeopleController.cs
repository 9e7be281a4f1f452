using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Modules.Behaviours;
using Billable.Modules.Walk;

namespace Billable.Modules.People;

/// <summary>A person: a model, the parts that walk, animate and work, and a pooled view while in the world.</summary>
public class PeopleController(PeopleModel model)
{
    /// <summary>The int variable through which a person's top machine knows whose it is.</summary>
    public const string PeopleIdVariable = "PeopleId";

    [Inject]
    private readonly IPeopleViewsPoolService _viewsPool = null!;

    [Inject]
    private readonly UnitWalkSystem _walkSystem = null!;

    [Inject]
    private readonly Injector _injector = null!;
    private bool _isInitialized;

    public PeopleModel Model => model;

    public IPeopleView? BaseView { get; private set; }

    public IFsm? Fsm => BaseView?.Fsm;

    public PeopleNavigationSubController Navigation { get; private set; } = null!;

    public PeopleAnimationSubController Animation { get; private set; } = null!;

    public PeopleTimedJobSubController TimedJob { get; private set; } = null!;

    public void Initialize()
    {
        Navigation = new PeopleNavigationSubController(this);
        Animation = new PeopleAnimationSubController(this);
        TimedJob = _injector.Inject(new PeopleTimedJobSubController(this));
        if (BaseView is { } view)
            Bind(view);
        _isInitialized = true;
        InitializeInternal();
    }

    /// <summary>The parts stay in place but, without a view, do nothing: an action still running may yet call them.</summary>
    public void Dispose()
    {
        if (!_isInitialized)
            return;
        _isInitialized = false;
        DisposeInternal();
        Navigation.Dispose();
        TimedJob.Dispose();
        DespawnFromWorld();
    }

    public void Tick(float deltaTime)
    {
        Fsm?.Tick(deltaTime);
        // The behaviour may have despawned its own person.
        if (_isInitialized)
            TickInternal(deltaTime);
    }

    public void SpawnInWorld()
    {
        if (BaseView is not null)
            return;
        if (_viewsPool.Spawn(model.Template.Type) is not { } view)
        {
            Log.Error($"Failed to spawn people {model.Id} of type {model.Template.Type} using the pool");
            return;
        }

        BaseView = view;
        InitializeViewInternal(view);
        view.Initialize(_walkSystem);
        view.Fsm.SetInt(PeopleIdVariable, model.Id);
        Bind(view);
        SpawnInWorldInternal();
        Fsm?.Enable();
    }

    public void DespawnFromWorld()
    {
        DisposeViewInternal(BaseView);
        DespawnFromWorldInternal();
        Fsm?.Disable();
        if (BaseView is not { } view)
            return;
        Navigation.UnbindView(view);
        Animation.UnbindView();
        view.Dispose();
        _viewsPool.Despawn(view);
        BaseView = null;
    }

    /// <summary>Dropped while the person is out of the world.</summary>
    public void SendEvent(string eventName) => Fsm?.SendEvent(eventName);

    protected virtual void TickInternal(float deltaTime) { }

    protected virtual void InitializeInternal() { }

    protected virtual void DisposeInternal() { }

    protected virtual void SpawnInWorldInternal() { }

    protected virtual void DespawnFromWorldInternal() { }

    protected virtual void InitializeViewInternal(IPeopleView baseView) { }

    /// <summary>Also called for a person who has no view.</summary>
    protected virtual void DisposeViewInternal(IPeopleView? baseView) { }

    private void Bind(IPeopleView view)
    {
        Navigation.BindView(view);
        Animation.BindView(view);
    }
}
