/*
 * Keeps one room's model, view, document storage and rule services working together. Initialize
 * has to run before anything touches Storage, which saving, loading and disposal all use. Changes
 * reach the screen through ShowViewCurrentLevel and RefreshZoneLogicInternal, and both pass
 * through RefreshRoofAndBuildIndicator, which settles what is visible. Rooms nest through
 * Hierarchy, so showing a level and looking for a possible upgrade both go down into the children.
 * The upgrade arrow and the money effect are borrowed from shared pools on first need and handed
 * back in Dispose.
 */
using Billable.Engine.Injection;
using Billable.Firm.Rooms.Construction;
using Billable.Firm.Rooms.DocumentStock;
using Billable.Firm.Rooms.Improvements;
using Billable.Firm.Rooms.Markers;
using Billable.Firm.Rooms.Saves;
using Billable.Firm.Rooms.Views;
using Billable.Modules.Zones;

namespace Billable.Firm.Rooms;

/// <summary>A room of the firm: a zone with a document storage, rules for building it, queue chairs and a saved record.</summary>
public class ZodZoneController : ZoneController
{
    [Inject]
    private readonly IZoneDependenciesService _dependencies = null!;

    [Inject]
    private readonly IZoneCanLevelUpService _levelUpRule = null!;

    [Inject]
    private readonly IZoneBonusProvider _zoneBonuses = null!;

    [Inject]
    private readonly IZoneCurrencyProvider _money = null!;

    [Inject]
    private readonly UpgradableZoneViewPool _arrows = null!;

    [Inject]
    private readonly ZoneFxPool _effects = null!;

    private UpgradableZoneView? _arrow;
    private ZoneFx? _effect;

    /// <summary>
    /// The cast throws for any other model; ZodZoneControllerFactory checks the kind before it sets
    /// the model.
    /// </summary>
    public ZodZoneModel ZodModel => (ZodZoneModel)Model;

    public ZoneStorageSubController Storage { get; private set; } = null!;

    /// <summary>
    /// Null while there is no view or when the view is of another class, so callers go through a
    /// null check.
    /// </summary>
    public ZodZoneView? View => BaseView as ZodZoneView;

    public string ZoneType => Model.Template.ZoneType;

    public bool IsTemporary => ZodModel.Temporary;

    public bool HasParent => Hierarchy.ParentZone is not null;

    /// <summary>
    /// A room without a parent passes. With ParentLevelRequired at 3, a parent at level 2 blocks
    /// the build and one at level 3 allows it.
    /// </summary>
    public bool ParentAllowsToBuild =>
        Hierarchy.ParentZone is not { } parent || parent.Model.Level >= ZodModel.ZodStaticModel.ParentLevelRequired;

    public bool CanBuild => ParentAllowsToBuild && _dependencies.AreAllDependenciesMet(this);

    /// <summary>
    /// Unlike CanBuild, this leaves the parent's level out and stops at the top level.
    /// </summary>
    public bool CanLevelUp => !IsAtMaxLevel && _dependencies.AreAllDependenciesMet(this);

    public bool CanShowLevel0 => !HasParent || CanBuild;

    public bool CanShowBuildIndicator => !IsAtMaxLevel && CanBuild && _dependencies.CanShowBuildIndicator();

    /// <summary>Injects the parts that a kind of room adds.</summary>
    [Inject]
    protected Injector Injector { get; } = null!;

    public override void Initialize()
    {
        base.Initialize();
        // Made here rather than in a field initialiser because it needs this room and the injected
        // bonuses.
        Storage = new ZoneStorageSubController(this, _zoneBonuses);
    }

    public override void Dispose()
    {
        base.Dispose();
        Storage.Dispose();
        ReturnMarkers();
    }

    public override void Tick(float deltaTime)
    {
        base.Tick(deltaTime);
        View?.Tick(deltaTime);
    }

    public override void ForceTick(float deltaTime)
    {
        base.ForceTick(deltaTime);
        View?.Tick(deltaTime);
    }

    public virtual double GetBuildMoneyCost(int level) => ZodModel.GetBuildMoneyCost(level);

    /// <summary>
    /// Having exactly the price is enough. NextLevel stops at the template's maximum, so at the top
    /// this prices the last level again; CanBeUpgraded asks CanLevelUp first.
    /// </summary>
    public bool HasEnoughCurrencyToBuild() => GetBuildMoneyCost(ZodModel.NextLevel) <= _money.GetMoney();

    /// <summary>Among the room's own slots, not those of the rooms inside it.</summary>
    public bool HasFreeSlot(eSlotType type)
    {
        for (var i = 0; i < Slots.Slots.Count; i++)
        {
            if (Slots.Slots[i] is { IsFree: true } slot && slot.Type == (int)type)
                return true;
        }

        return false;
    }

    /// <summary>Whether this room, or any built one in it, could be levelled up right now.</summary>
    public bool CanBeUpgraded()
    {
        // An unbuilt room answers no for everything inside it as well.
        if (!IsBuilt)
            return false;
        // Failing here, for instance because builders are at work, does not end the search: the
        // children are still asked.
        if (!Build.IsBuilding && CanLevelUp && _levelUpRule.ZoneMeetRequirementsToLevelUp(this) && HasEnoughCurrencyToBuild())
            return true;
        for (var i = 0; i < Hierarchy.Children.Count; i++)
        {
            // Goes down depth first and stops at the first room that qualifies; children of other
            // controller classes are skipped.
            if (Hierarchy.Children[i] is ZodZoneController child && child.CanBeUpgraded())
                return true;
        }

        return false;
    }

    /// <summary>
    /// An initial queue of 2 with an upgrade bonus of 1 gives 3 chairs; an unbuilt room has none,
    /// whatever its bonuses.
    /// </summary>
    public int GetActiveChairsCount() =>
        IsBuilt ? ZodModel.ZodStaticModel.InitialQueueSize + _zoneBonuses.GetUpgradeQueueAmount(Model.Id, ZoneType) : 0;

    public void UpdateChairs()
    {
        View?.UpdateChairs(GetActiveChairsCount());
        Slots.RefreshSlots();
    }

    public virtual void RefreshAfterImprovementUpgrade() { }

    /// <summary>The second half of loading, once the building's people are there.</summary>
    public void PostLoad(ZodZonePersistentModel record) => PostLoadInternal(record);

    public override void ShowViewCurrentLevel()
    {
        // Asked before IsBuilt, so a room that is being levelled up shows its building site and
        // not its finished level.
        if (Build.IsBuilding)
        {
            View?.ShowBuildingForLevel(Model.Level);
            RefreshZoneLogic();
        }
        else if (IsBuilt)
        {
            View?.ShowLevel(Model.Level);
            // Children are redrawn from here only under a built room.
            for (var i = 0; i < Hierarchy.Children.Count; i++)
                Hierarchy.Children[i].ShowViewCurrentLevel();
            RefreshZoneLogic();
        }
        else if (CanShowLevel0)
        {
            View?.ShowLevel(ZoneModel.NOT_BUILT_LEVEL);
        }

        // Runs after every branch and has the last word: it hides a room that is neither built nor
        // buildable, even if a level was shown above.
        RefreshRoofAndBuildIndicator();
        CheckUpgradableZoneView();
    }

    /// <summary>
    /// Only reveals a room that has become buildable; hiding is left to
    /// RefreshRoofAndBuildIndicator.
    /// </summary>
    public void TryShowLevelZero()
    {
        if (!IsBuilt && CanBuild)
            View?.ShowLevel(ZoneModel.NOT_BUILT_LEVEL);
    }

    public void RefreshRoofAndBuildIndicator()
    {
        if (View is not { } view)
            return;
        var isClosed = !IsBuilt && !CanBuild;
        // The roof needs a built parent, so a closed station in an unbuilt room is hidden without
        // a cover of its own.
        view.SetRoofVisibility(isClosed && IsParentBuilt);
        if (isClosed)
            view.Hide();
        else if (Build.IsBuilding)
            view.ShowBuildingForLevel(Model.Level);
        else
            view.ShowLevel(Model.Level);

        // The indicator offers the first build only; later levels are announced by the arrow of
        // CheckUpgradableZoneView.
        if (!IsBuilt && !Build.IsBuilding && CanShowBuildIndicator)
            view.BuildIndicator?.Show(ZodModel.ZodStaticModel);
        else
            view.BuildIndicator?.Hide();
    }

    /// <summary>Only a whole room has an arrow; it also stands for the stations in it.</summary>
    public virtual void CheckUpgradableZoneView()
    {
        // Before the rooms are nested a station has no parent yet, but its view has.
        if (HasParent || IsDisposed || View is not { ParentZoneView: null } view)
            return;
        // Taken from the pool once, even if it starts out invisible, and afterwards only switched
        // on and off.
        if (_arrow is null)
        {
            _arrow = _arrows.Spawn();
            _arrow.BindView(view.UpgradeIndicatorPivot, view.UpgradeIndicatorScale);
        }

        _arrow.SetVisible(CanBeUpgraded());
    }

    public void ShowMoneyFx(double amount) => Effect()?.ShowMoney(amount);

    public void ShowHeartFx() => Effect()?.ShowHearts();

    public void RefreshSkillIndicator() => View?.ZoneSkillIndicator?.RefreshData();

    /// <summary>A record of the room's own type, with only its own members filled.</summary>
    protected virtual ZodZonePersistentModel GeneratePersistentModel() => new();

    protected override ZoneSaveModel SaveInternal()
    {
        // Subclasses override GeneratePersistentModel for their own members; Storage is filled in
        // here afterwards, so a value they put there is overwritten.
        var record = GeneratePersistentModel();
        record.Storage = Storage.GeneratePersistentData();
        return record;
    }

    protected override void LoadInternal(ZoneSaveModel saveModel)
    {
        // The view's initial level is a floor for the saved one: a save at 0 with an initial level
        // of 1 loads as 1. The level is assigned after the pending build is finished, so it holds
        // whatever that step leaves behind.
        if (BaseView is { } view && Model.Level < view.InitialLevel)
        {
            Build.FinishBuildingProcess();
            Model.Level = view.InitialLevel;
        }

        // A record of another type leaves the storage as Initialize made it.
        if (saveModel is ZodZonePersistentModel record)
            Storage.LoadPersistentData(record.Storage);

        // A build that the design has shortened since the save ends as it is loaded, before the room has its tier.
        if (Model.Level > saveModel.Level)
            (this as IZodImprovementZone)?.Improvements.CheckGoNextTier();
    }

    protected virtual void PostLoadInternal(ZodZonePersistentModel record) { }

    protected override void RefreshZoneLogicInternal()
    {
        base.RefreshZoneLogicInternal();
        RefreshRoofAndBuildIndicator();
        UpdateChairs();
        (this as IZodImprovementZone)?.Improvements.SetCertificateView(View?.Certificate);
    }

    private ZoneFx? Effect()
    {
        // Without a view nothing is spawned and the callers' null checks turn the effect into a
        // no-op; the next call tries again.
        if (_effect is null && View is { } view)
        {
            _effect = _effects.Spawn();
            _effect.BindView(view.MoneyTransform);
        }

        return _effect;
    }

    private void ReturnMarkers()
    {
        _arrows.Despawn(_arrow);
        _effects.Despawn(_effect);
        // Cleared because the pools may lend these markers to other rooms once they are returned.
        _arrow = null;
        _effect = null;
    }
}
