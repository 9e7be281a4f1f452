/*
 * Takes one city's scene through its life: InitializeScene loads it, creates the zones, prepares
 * the view and then applies the saved data, while DisposeScene detaches the scheduled elements and
 * zones before unloading. CitySystem awaits one before it starts the other, and passes its ticks
 * to the current city. View links the two halves, since teardown reads the scheduled elements from
 * it again.
 */
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Engine.Routines;
using Billable.Modules.SceneParts;
using Billable.Modules.Schedules;

namespace Billable.Modules.Cities;

/// <summary>One city: sets its scene up and takes it down again, through the game's ports.</summary>
public sealed class CityController(CityModel model)
{
    public const string CITY_TAG = "CityView";

    [Inject]
    private readonly ICitySceneService _scenes = null!;

    [Inject]
    private readonly ICityPersistentDataService _persistentData = null!;

    [Inject(Optional = true)]
    private readonly ITimeService? _time = null;

    [Inject]
    private readonly ISceneFinderService _finder = null!;

    [Inject]
    private readonly ICityZonesService _zones = null!;

    [Inject(Optional = true)]
    private readonly ICityEventListener? _listener = null;

    public CityModel Model => model;

    public ICityView? View { get; private set; }

    /// <summary>
    /// Pads the level to two digits: 3 gives C03 and 12 gives C12.
    /// </summary>
    public string CityCode => $"C{model.Level:00}";

    /// <summary>
    /// OfType drops the array's null slots, and a missing view gives an empty sequence, so both
    /// loops run unguarded.
    /// </summary>
    private IEnumerable<ITimeScheduled> ScheduledElements => View?.TimeScheduledElements.OfType<ITimeScheduled>() ?? [];

    public void Tick(float deltaTime) => _listener?.OnCitySceneTick(deltaTime);

    public async Future InitializeScene()
    {
        _listener?.BeforeCitySceneLoaded(this);
        await _scenes.LoadScene(model.StaticModel.SceneName);
        _zones.InitializeScene();

        View = _finder.FindImplementationWithTag<ICityView>(CITY_TAG, inject: true);
        View?.Initialize();
        View?.SetupCameraBounds();
        foreach (var element in ScheduledElements)
            _time?.Register(element);

        // Saved data needs the zones and view made above; a failed load is only logged, and the
        // listener still hears that the city is loaded.
        Log.Info(_persistentData.TryLoadPersistentModel() ? "#CITY# Loaded successfully!" : "#CITY# Load failed!");
        _listener?.OnCitySceneLoaded(this);
    }

    public async Future DisposeScene()
    {
        foreach (var element in ScheduledElements)
            _time?.Unregister(element);
        _listener?.BeforeCitySceneUnloaded(this);
        _zones.DisposeScene();
        await _scenes.UnloadScene();
        _listener?.OnCitySceneUnloaded(this);
    }
}
