/*
 * Keeps one look in the scene for the room's level and rebuilds what depends on it. Initialize
 * must come first, since it makes the loader; ShowLevel and the building variants then go through
 * ShowLook, which loads the look and, if it changed, replaces the behaviour, the slots and the
 * parts registered with the clock. Show and Hide switch the current look on and off without
 * unloading it. Dispose unregisters the timed parts and unloads the look.
 */
using Billable.Engine.Animation;
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Firm.Rooms.Markers;
using Billable.Firm.World.Scenery;
using Billable.Firm.World.Scenery.Plans;
using Billable.Modules.Behaviours;
using Billable.Modules.Queues;
using Billable.Modules.SceneParts;
using Billable.Modules.Schedules;
using Billable.Modules.Zones;

namespace Billable.Firm.Rooms.Views;

/// <summary>
/// A room in the scene: shows the look of its level or its building site, and lists the places where people stand.
/// </summary>
public class ZodZoneView : Component, IZoneView
{
    [Inject]
    private readonly ITimeService _time = null!;

    private readonly List<ISlotView> _slots = [];
    /// <summary>
    /// Holds just what is registered with the clock now, so that the same elements can be
    /// unregistered later.
    /// </summary>
    private readonly List<ITimeScheduled> _scheduled = [];
    private readonly ZoneLevelOverrideService _visualLevels = new();
    private PrefabCollectionLoader? _looks;
    /// <summary>
    /// The last level asked for, before visual overrides; ShowBuilding and RefreshStatics read it.
    /// </summary>
    private int _level;
    /// <summary>
    /// Cleared by Hide and by a change of look, so that the next Show starts the behaviour again.
    /// </summary>
    private bool _isFsmInitialized;

    public required ZoneRig Rig { get; init; }

    public string Id => Rig.Plan.Id;

    public string TemplateId => Rig.Plan.Id;

    public int InitialLevel => Rig.Plan.InitialLevel;

    public IZoneView? ParentZoneView { get; private set; }

    /// <summary>
    /// The room's own places, then those of its look and its active chairs. The order never changes, for it gives slots their ids.
    /// </summary>
    public IReadOnlyList<ISlotView> Slots => _slots;

    public ZoneZoomPoint ZoomPoint => Rig.ZoomPoint;

    public IQueueView? QueueView => Rig.Queue?.Get<IQueueView>();

    public bool HasQueue => Rig.Queue is not null;

    /// <summary>Moving parts of the room that play along with the people in it.</summary>
    public IReadOnlyList<Animator> LinkedAnimators => Rig.Fittings;

    /// <summary>The behaviour of the look on show, if it has one.</summary>
    public IFsm? Fsm { get; private set; }

    public bool QueueShouldStartOpen { get; set; } = true;

    public Transform BubbleTransfrom => PointOf(ZoneAnchor.Bubble);

    public Transform BuildIndicatorPivot => PointOf(ZoneAnchor.Build);

    public float BuildIndicatorScale => ScaleOf(ZoneAnchor.Build);

    public Transform InvestigationIndicatorPivot => PointOf(ZoneAnchor.Investigation);

    public float InvestigationIndicatorScale => ScaleOf(ZoneAnchor.Investigation);

    public Transform UpgradeIndicatorPivot => PointOf(ZoneAnchor.Upgrade);

    public float UpgradeIndicatorScale => ScaleOf(ZoneAnchor.Upgrade);

    public Transform EmployeeIndicatorPivot => PointOf(ZoneAnchor.Employee);

    public float EmployeeIndicatorScale => ScaleOf(ZoneAnchor.Employee);

    public Transform DocumentsIndicatorPivot => PointOf(ZoneAnchor.Documents);

    public Transform MoneyTransform => PointOf(ZoneAnchor.Money);

    public ZoneBuildIndicator? BuildIndicator => Rig.BuildSign.Get<ZoneBuildIndicator>();

    public ZoneSkillIndicator? ZoneSkillIndicator { get; set; }

    public CertificateView? Certificate { get; set; }

    /// <summary>The look on show.</summary>
    protected Node? Instance => _looks?.InstanceInScene;

    public virtual void Initialize()
    {
        // The loader is kept when Initialize runs again, so the look it holds is not lost track
        // of.
        _looks ??= new PrefabCollectionLoader(ZoneRig.PieceFolder, Rig.LookPrefix, Node);
        ParentZoneView = Node.Parent?.FindAbove<IZoneView>();
        ClearVisualOverrides();
        RefreshSlots();
        ZoneSkillIndicator?.Initialize(Id);
    }

    public virtual void Dispose()
    {
        // The timed parts belong to the look, so they leave the clock before it is unloaded.
        ReleaseScheduled();
        _looks?.Unload();
        Fsm = null;
    }

    public void Tick(float deltaTime)
    {
        Fsm?.Tick(deltaTime);
        ZoneSkillIndicator?.Tick(deltaTime);
    }

    public virtual void ShowLevel(int level) => ShowLook(level, "");

    /// <summary>
    /// Reuses the last level, so a caller with a new one needs ShowBuildingForLevel.
    /// </summary>
    public virtual void ShowBuilding() => ShowLook(_level, "_Building");

    public void ShowBuildingForLevel(int level)
    {
        _level = level;
        ShowBuilding();
    }

    public virtual void Show()
    {
        Instance?.Active = true;
        RefreshStatics();
        InitializeFSM();
    }

    public virtual void Hide()
    {
        Instance?.Active = false;
        SetStaticsActive(false);
        _isFsmInitialized = false;
    }

    /// <summary>
    /// At NOT_BUILT_LEVEL or below, the static objects and the certificate stay hidden even while a
    /// look is on show.
    /// </summary>
    public void RefreshStatics() => SetStaticsActive(_level > ZoneModel.NOT_BUILT_LEVEL);

    /// <summary>Starts the look's behaviour, once each time that the look comes on show.</summary>
    public void InitializeFSM()
    {
        // While the node is inactive in the tree nothing starts and the flag stays false, so a
        // later call can still do it.
        if (_isFsmInitialized || Fsm is null || !Node.IsActiveInTree)
            return;

        Fsm.Initialize();
        Fsm.Enable();
        _isFsmInitialized = true;
    }

    public void OnStartUsing() => Fsm?.SendEvent("USING_STARTED");

    public void OnFinishUsing() => Fsm?.SendEvent("USING_FINISHED");

    public void HidePlaceholder() => ShowLevel(ZoneModel.NOT_BUILT_LEVEL);

    public void ShowStalled(bool isStalled) => Rig.StalledFloor?.Active = isStalled;

    public void SetRoofVisibility(bool visible) => Rig.Roof.Active = visible;

    /// <summary>Marks the room as one that the selected skill can be aimed at.</summary>
    public void ShowSkillTargetIndicator() => Rig.SkillMarker.Active = true;

    public void HideSkillTargetIndicator() => Rig.SkillMarker.Active = false;

    /// <summary>
    /// Null or an empty array is stored as the single level 1, so the service never receives an
    /// empty list from here.
    /// </summary>
    public void SetVisualOverrides(int[]? levels) => _visualLevels.Add(levels is { Length: > 0 } ? levels : [1]);

    public void ClearVisualOverrides() => _visualLevels.Clear();

    public int GetVisualLevel(int level) => _visualLevels.FindFinalLevel(level);

    /// <summary>
    /// Rebuilds the whole list. Chairs come last, so a change in their number does not shift the
    /// places before them.
    /// </summary>
    public virtual void RefreshSlots()
    {
        _slots.Clear();
        RegisterSlotsFromView();
        RegisterSlotsFromLevelInstance();
        RegisterChairSlots();
    }

    public void UpdateChairs(int count)
    {
        // With four chairs and a count of 2, chairs 0 and 1 are active; a count above four
        // activates all of them.
        foreach (var (index, chair) in (Rig.Chairs?.Children ?? []).Index())
            chair.Active = index < count;
        // Slots of inactive chairs are left out, so the list must be rebuilt after the switch.
        RefreshSlots();
    }

    // The site's progress is shown by a marker, and a look hears of its use from the people in it.
    void IZoneView.ShowBuildingProgress(float progress) { }

    void IZoneView.OnUseStarted() { }

    void IZoneView.OnUseFinished() { }

    protected Transform PointOf(ZoneAnchor anchor) => Rig.Anchors[anchor].Transform;

    /// <summary>
    /// An anchor for which the kit gives no scale uses 1.
    /// </summary>
    private float ScaleOf(ZoneAnchor anchor) => Rig.Plan.Kit.MarkerScales.GetValueOrDefault(anchor, 1);

    private void ShowLook(int level, string state)
    {
        _level = level;
        // The vehicle shows look 0 until the room is built, then follows the same visual level as
        // the room.
        Rig.Vehicle?.ShowLook(level > ZoneModel.NOT_BUILT_LEVEL ? GetVisualLevel(level) : 0);
        var previous = Instance;
        // The name is the visual level in two digits plus the state: level 3 on a building site
        // gives "03_Building". If the loader returns the instance already there, behaviour, slots
        // and clock entries are kept.
        if (_looks?.Load(FormattableString.Invariant($"{GetVisualLevel(level):00}{state}")) != previous)
        {
            Fsm = Instance?.Get<IFsm>();
            _isFsmInitialized = false;
            RefreshSlots();
            RegisterScheduled();
        }

        // Runs even when the look is unchanged, which brings a hidden room back.
        Show();
    }

    /// <summary>Hands the game's clock the parts of the look that follow it, in place of the last look's.</summary>
    private void RegisterScheduled()
    {
        // The old elements must be released first, or they would stay registered after their look
        // is gone.
        ReleaseScheduled();
        _scheduled.AddRange(Instance?.FindAll<ITimeScheduled>(includeInactive: true) ?? []);
        foreach (var element in _scheduled)
        {
            element.Initialize();
            _time.Register(element);
        }
    }

    private void ReleaseScheduled()
    {
        foreach (var element in _scheduled)
        {
            // Each element leaves the clock before it is disposed, so the clock holds no disposed
            // part.
            _time.Unregister(element);
            element.Dispose();
        }

        _scheduled.Clear();
    }

    /// <summary>
    /// Looks at direct children only; slots deeper down are found through the look or the chairs.
    /// </summary>
    private void RegisterSlotsFromView() =>
        _slots.AddRange(Node.Children.Select(child => child.Get<ISlotView>()).OfType<ISlotView>());

    private void RegisterSlotsFromLevelInstance() => _slots.AddRange(Instance?.FindAll<ISlotView>(includeInactive: true) ?? []);

    private void RegisterChairSlots()
    {
        foreach (var chair in Rig.Chairs?.Children ?? [])
        {
            // An inactive chair gives no slots, but within an active one even inactive parts are
            // searched.
            if (chair.Active)
                _slots.AddRange(chair.FindAll<ISlotView>(includeInactive: true));
        }
    }

    private void SetStaticsActive(bool active)
    {
        foreach (var node in Rig.StaticObjects)
            node.Active = active;
        Certificate?.Node.Active = active;
    }
}
