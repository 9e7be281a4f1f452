/*
 * Ties a zone's model, view and sub-controllers together. The calls have an order: the model is
 * set, the injector is filled in, Initialize makes the four parts, and only then can the zone be
 * loaded, bound, ticked or saved. Loading, binding and finished builds lead to
 * ShowViewCurrentLevel, which picks what the view shows from the zone's level, its build job and
 * its parent, then refreshes slots and game logic. Derived classes extend this through the virtual
 * methods.
 */
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;

namespace Billable.Modules.Zones;

/// <summary>
/// One zone at run time: its model, its view and its four parts. Games derive their rooms from it and fill the hooks.
/// </summary>
public class ZoneController
{
    [Inject]
    private readonly Injector _injector = null!;

    public ZoneController(ZoneModel model) => Model = model;

    /// <summary>For classes whose factory calls <see cref="SetModel"/> afterwards.</summary>
    protected ZoneController() { }

    public ZoneModel Model { get; private set; } = null!;

    public ZoneBuildSubController Build { get; private set; } = null!;

    public ZoneHierarchySubController Hierarchy { get; private set; } = null!;

    public ZoneSlotsSubController Slots { get; private set; } = null!;

    public ZoneTimedJobsSubController TimedJobs { get; private set; } = null!;

    public IZoneView? BaseView { get; private set; }

    /// <summary>A disposed zone still answers questions, since people and menus may outlive it by a moment.</summary>
    public bool IsDisposed { get; private set; }

    /// <summary>
    /// Asks up the whole chain of parents: a zone at level 2 under a parent at level 0 does not
    /// count as built. A zone without a parent passes that test.
    /// </summary>
    public bool IsBuilt => Model.Level > ZoneModel.NOT_BUILT_LEVEL && IsParentBuilt;

    public bool IsParentBuilt => Hierarchy.ParentZone?.IsBuilt ?? true;

    public bool IsAtMaxLevel => Model.Level >= Model.Template.MaxLevel;

    /// <summary>The share of all levels, this zone's and its descendants', that has been built.</summary>
    public float ZoneProgress => GetZoneProgress(0);

    public void SetModel(ZoneModel model)
    {
        if (Model is null)
            Model = model;
        else
            Log.Error($"ERROR: Trying to set model twice in ZoneController. Model id:{Model.Id}");
    }

    /// <summary>
    /// The parts are made here rather than in the constructor because they need the injector, which
    /// is set after construction. An override must call the base before it touches any of them.
    /// </summary>
    public virtual void Initialize()
    {
        Build = _injector.Inject(new ZoneBuildSubController(this));
        Hierarchy = new ZoneHierarchySubController(this);
        Slots = _injector.Inject(new ZoneSlotsSubController(this));
        TimedJobs = _injector.Inject(new ZoneTimedJobsSubController(this));
    }

    public virtual void Dispose()
    {
        IsDisposed = true;
        Build.Dispose();
        TimedJobs.Dispose();
    }

    public virtual void Tick(float deltaTime) => Build.Tick(deltaTime);

    /// <summary>Skips build time, even while the build is paused.</summary>
    public virtual void ForceTick(float deltaTime) => Build.ForceTick(deltaTime);

    public void Load(ZoneSaveModel saveModel)
    {
        // The level comes first, since resuming a build takes the duration of Level + 1: a record
        // at level 2 with a job resumes the build of level 3.
        Model.Level = saveModel.Level;
        Build.Load(saveModel.BuildJob);
        LoadInternal(saveModel);
        if (!Model.Template.ManualLoad)
            ShowViewCurrentLevel();
    }

    public ZoneSaveModel Save()
    {
        var record = SaveInternal();
        record.Id = Model.Id;
        record.TemplateId = Model.Template.Id;
        record.Level = Model.Level;
        record.BuildJob = Build.Save();
        return record;
    }

    public void BindView(IZoneView baseView)
    {
        BaseView = baseView;
        // The overrides must be in place before the first ShowLevel, and the slots are bound
        // before the hook so that an override can use them.
        baseView.SetVisualOverrides(Model.Template.VisualLevels);
        Slots.BindView(baseView);
        BindViewInternal(baseView);
        if (!Model.Template.ManualLoad)
            ShowViewCurrentLevel();
    }

    public void UnbindView()
    {
        // The hook runs while BaseView is still set, so an override can reach the view it is
        // letting go.
        UnbindViewInternal();
        BaseView = null;
        Slots.UnbindView();
    }

    /// <summary>
    /// The order of the cases matters: an upgrade from level 1 to 2 goes on showing level 1, and
    /// ShowBuilding is kept for a zone that does not yet count as built. With an unbuilt parent and
    /// no build running, the view is left as it is.
    /// </summary>
    public virtual void ShowViewCurrentLevel()
    {
        if (IsBuilt)
        {
            BaseView?.ShowLevel(Model.Level);
            // Children are redrawn too, because whether they count as built depends on this zone.
            for (var i = 0; i < Hierarchy.Children.Count; i++)
                Hierarchy.Children[i].ShowViewCurrentLevel();
            RefreshZoneLogic();
        }
        else if (Build.IsBuilding)
        {
            BaseView?.ShowBuilding();
            RefreshZoneLogic();
        }
        else if (IsParentBuilt)
        {
            BaseView?.ShowLevel(ZoneModel.NOT_BUILT_LEVEL);
        }
    }

    public void RefreshZoneLogic()
    {
        Slots.RefreshSlots();
        RefreshZoneLogicInternal();
    }

    public int GetCurrentHierarchyLevel() => Model.Level + Hierarchy.Children.Sum(child => child.GetCurrentHierarchyLevel());

    public int GetMaxHierarchyLevel() => Model.Template.MaxLevel + Hierarchy.Children.Sum(child => child.GetMaxHierarchyLevel());

    /// <summary>
    /// A zone at level 1 of 3 with a child at 0 of 2 gives 1/5 = 0.2, and 0.4 with one added level.
    /// When the maximum is 0 the result is 1, so there is no division by zero.
    /// </summary>
    public float GetZoneProgress(int addedLevels)
    {
        var current = GetCurrentHierarchyLevel() + addedLevels;
        var max = GetMaxHierarchyLevel();
        return current < max ? (float)current / max : 1f;
    }

    /// <summary>
    /// An override can return a derived record with its own fields; Save then fills in the id,
    /// template, level and build job, overwriting those four.
    /// </summary>
    protected virtual ZoneSaveModel SaveInternal() => new();

    protected virtual void LoadInternal(ZoneSaveModel saveModel) { }

    protected virtual void BindViewInternal(IZoneView baseView) { }

    protected virtual void UnbindViewInternal() { }

    protected virtual void RefreshZoneLogicInternal() { }
}
