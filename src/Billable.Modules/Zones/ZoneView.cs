/*
 * Keeps one visual in the scene at a time and everything hanging on it: its state machine, its
 * slots, its scheduled elements and its tints. Initialize must run first, since it makes the
 * loader that the other steps use. ShowLevel and ShowBuilding both end in ShowVisual, which
 * releases the old visual, loads the next by suffix and wires it up. Tick and the using events are
 * passed to the visual's state machine, if it has one.
 */
using System.Diagnostics.CodeAnalysis;
using Billable.Engine;
using Billable.Engine.Graphics;
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Modules.Behaviours;
using Billable.Modules.SceneParts;
using Billable.Modules.Schedules;

namespace Billable.Modules.Zones;

/// <summary>
/// Shows a zone by swapping one child, its visual, for the resource of the zone's level or its building site.
/// The game does not use it.
/// </summary>
[SuppressMessage("Design", "CA1001", Justification = "What it owns are nodes, which are destroyed with their parent.")]
public sealed class ZoneView : Component, IZoneView
{
    private const string BuildingSuffix = "Building";

    /// <summary>
    /// Without this service, scheduled elements are still initialized and disposed, but nothing
    /// registers them.
    /// </summary>
    [Inject(Optional = true)]
    private readonly ITimeService? _timeService = null;

    private readonly List<ISlotView> _slots = [];
    private readonly ZoneLevelOverrideService _levelOverrideService = new();
    /// <summary>
    /// The tint that each mesh had before the view first changed it; empty while no tint is
    /// applied.
    /// </summary>
    private readonly Dictionary<MeshView, Rgba> _ownTints = [];
    private PrefabCollectionLoader _prefabLoader = null!;
    private IFsm? _fsm;

    public string Id { get; set; } = "";

    public string TemplateId { get; set; } = "";

    public int InitialLevel { get; set; }

    public string PrefabFolder { get; set; } = "";

    public string PrefabPrefix { get; set; } = "";

    public ZoneZoomPoint? ZoomPoint { get; set; }

    public bool HasZoomPoint => ZoomPoint is not null;

    public Transform? BuildIndicatorPivot { get; set; }

    public Rgba PlaceholderTint { get; set; } = new(0.6f, 0.8f, 1f, 0.5f);

    public Rgba HighlightTint { get; set; } = new(1f, 0.9f, 0.5f);

    public IZoneView? ParentZoneView { get; private set; }

    /// <summary>The view's own slot children first, then those of the visual.</summary>
    public IReadOnlyList<ISlotView> Slots => _slots;

    /// <summary>The level last shown.</summary>
    public int Level { get; private set; }

    public Node? Visual => _prefabLoader?.InstanceInScene;

    public void Initialize()
    {
        _prefabLoader = new PrefabCollectionLoader(PrefabFolder, PrefabPrefix, Node);
        // The search starts at the parent node, so that the view can't find itself as its own
        // parent.
        ParentZoneView = Node.Parent?.FindAbove<IZoneView>();
        ClearVisualOverrides();
        RefreshSlots();
    }

    public void Dispose()
    {
        ReleaseVisual();
        _prefabLoader.Unload();
    }

    public void Tick(float deltaTime) => _fsm?.Tick(deltaTime);

    /// <summary>
    /// Level keeps the level asked for, even when an override makes the visual of another level
    /// appear. The suffix has at least two digits: 3 gives "03" and 12 gives "12".
    /// </summary>
    public void ShowLevel(int level)
    {
        Level = level;
        ShowVisual(FormattableString.Invariant($"{GetVisualLevel(level):00}"));
    }

    /// <summary>
    /// Leaves Level as it was, so it still tells the last level shown.
    /// </summary>
    public void ShowBuilding() => ShowVisual(BuildingSuffix);

    public void ShowBuildingForLevel(int level) => ShowBuilding();

    public void ShowBuildingProgress(float progress) { }

    public void Show() => Node.Active = true;

    public void Hide() => Node.Active = false;

    public void OnUseStarted() { }

    public void OnUseFinished() { }

    public void OnStartUsing() => _fsm?.SendEvent("USING_STARTED");

    public void OnFinishUsing() => _fsm?.SendEvent("USING_FINISHED");

    /// <summary>
    /// Null or an empty array counts as an override to level 1 and does not clear the overrides;
    /// ClearVisualOverrides does that.
    /// </summary>
    public void SetVisualOverrides(int[]? levels) => _levelOverrideService.Add(levels is { Length: > 0 } ? levels : [1]);

    public void ClearVisualOverrides() => _levelOverrideService.Clear();

    public int GetVisualLevel(int level) => _levelOverrideService.FindFinalLevel(level);

    /// <summary>
    /// The visual is left out of the first pass because the second one searches it; otherwise a
    /// slot on its root could be listed twice. Inactive children are skipped.
    /// </summary>
    public void RefreshSlots()
    {
        _slots.Clear();
        _slots.AddRange(
            Node.Children.Where(child => child != Visual && child.Active)
                .Select(child => child.Get<ISlotView>())
                .OfType<ISlotView>()
        );
        _slots.AddRange(InVisual<ISlotView>());
    }

    /// <summary>
    /// The level comes first, because Tint reaches only the meshes of the visual now in the scene.
    /// </summary>
    public void ShowPlaceholder()
    {
        ShowLevel(1);
        Tint(PlaceholderTint);
    }

    public void HidePlaceholder() => ShowLevel(ZoneModel.NOT_BUILT_LEVEL);

    public void ShowSelectionHighlight() => Tint(HighlightTint);

    public void HideSelectionHighlight() => RestoreTints();

    private IEnumerable<T> InVisual<T>()
        where T : class => Visual?.FindAll<T>() ?? [];

    /// <summary>
    /// The old visual is released before Load, while Visual still leads to its elements. If nothing
    /// is loaded, the state machine stays null and later ticks and events do nothing.
    /// </summary>
    private void ShowVisual(string suffix)
    {
        ReleaseVisual();
        _fsm = _prefabLoader.Load(suffix)?.Get<IFsm>();
        _fsm?.Initialize();
        _fsm?.Enable();
        RefreshSlots();
        foreach (var element in InVisual<ITimeScheduled>())
        {
            element.Initialize();
            _timeService?.Register(element);
        }
    }

    private void ReleaseVisual()
    {
        _fsm = null;
        RestoreTints();
        foreach (var element in InVisual<ITimeScheduled>())
        {
            // Leaves the time service before it is disposed, so that the service doesn't hold a
            // disposed element.
            _timeService?.Unregister(element);
            element.Dispose();
        }
    }

    private void Tint(Rgba tint)
    {
        foreach (var mesh in InVisual<MeshView>())
        {
            // TryAdd keeps the first tint stored, so a highlight laid over a placeholder doesn't
            // record the placeholder's tint as the mesh's own.
            _ownTints.TryAdd(mesh, mesh.Tint);
            mesh.Tint = tint;
        }
    }

    private void RestoreTints()
    {
        foreach (var (mesh, tint) in _ownTints)
            mesh.Tint = tint;
        _ownTints.Clear();
    }
}
