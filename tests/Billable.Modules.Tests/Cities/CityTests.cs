/*
 * Runs the city system on a stage where Ports plays the data, scene, event, progress and path
 * services and records each call in one list. The view of a loaded scene writes to the same list,
 * so the tests can compare the whole order of loading and unloading as one line of text. Scene
 * work finishes on later frames, which is why Await ticks the stage until a future is done.
 */
using Billable.Engine.Injection;
using Billable.Engine.Routines;
using Billable.Engine.Tree;
using Billable.Modules.Cities;
using Billable.Modules.SceneParts;
using Billable.Modules.Schedules;
using Billable.Modules.Tests.Zones;
using Billable.Modules.Zones;
using Billable.Testing;
using Newtonsoft.Json;

namespace Billable.Modules.Tests.Cities;

public sealed class CityTests : IDisposable
{
    private readonly TestStage _game = new(builder =>
    {
        builder.Install(new SmallBuilding(), new CityModuleInstaller<CitySystem>(), new SceneFinderModuleInstaller());
        // A single instance, so the list the tests read is the one the city system's calls are
        // written to.
        builder.Single<Ports>();
    });

    private readonly ICitySystem _cities;

    public CityTests()
    {
        _cities = _game.Get<ICitySystem>();
        _cities.Initialize();
        // Initialize logs two errors for city 2, which has no static model. Taking them here
        // empties the log, so later tests count just their own errors.
        Assert.Equal(2, _game.Log.TakeErrors().Count(error => error.Contains("for city 2")));
    }

    private List<string> Calls => _game.Get<Ports>().Calls;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void LoadingACityTakesTheLastOneDownFirst()
    {
        Await(_cities.LoadCity(1));
        // The view is set up after the scene exists but before saved data is read, and paths are
        // rebuilt last.
        Assert.Equal("before C01, load, view, camera, data, loaded, paths", string.Join(", ", Calls));
        Assert.Same(_game.Get<IZonesSystem>().Find("hall"), _game.Get<IZonesSystem>().Find("open")!.Hierarchy.ParentZone);
        Calls.Clear();

        // City 1 must be gone before city 3 starts. The scene of city 3 carries no tagged view, so
        // the view and camera steps drop out with one error, yet the rest runs and the city
        // becomes current.
        Await(_cities.LoadCity(3));

        Assert.Equal("leaving C01, unload, left, before C03, load, data, loaded, paths", string.Join(", ", Calls));
        Assert.Contains("tag CityView", Assert.Single(_game.Log.TakeErrors()));
        Assert.True(_cities.IsCurrentCity(3));
    }

    [Fact]
    public void UnknownCitiesChangeNothingAndADestinationOutlivesDisposal()
    {
        _cities.SetCityToLoad(3);
        // The unknown city is refused with an error and the destination stays at 3; loading it
        // yields null at once with a second error.
        _cities.SetCityToLoad(2);
        Assert.Null(_cities.LoadCity(2).Result);
        Assert.Equal(2, _game.Log.TakeErrors().Count);

        Await(_cities.Dispose());

        Assert.Empty(_cities.Cities);
        // No scene was loaded, so disposing must not announce or unload one.
        Assert.Empty(Calls);
        Assert.Equal(3, _cities.CityToLoad?.Model.Level);
    }

    [Fact]
    public void TheSavedRecordKeepsItsStoredNames()
    {
        // This text is the stored format, including the spelling of sumaryPersistentModel; a
        // renamed property would no longer match existing saves. The starting amount of 5 also
        // counts as accumulated and lifetime amount.
        const string Json = """
            {"timestamp":0,"zones":{"a":1},"currency":{"currencyType":"Money","amount":5.0,"amountPending":0.0,"accumulatedAmount":5.0,"lifetimeAmount":5.0},"sumaryPersistentModel":{"hourlyIncome":0.0,"totalProgress":0.0}}
            """;

        Assert.Equal(Json, JsonConvert.SerializeObject(new CityPersistentModel<int>(5) { Zones = { ["a"] = 1 } }));
        Assert.Equal(Json, JsonConvert.SerializeObject(JsonConvert.DeserializeObject<CityPersistentModel<int>>(Json)));
    }

    private void Await(Future future) => _game.RunUntil(() => future.IsDone);

    private sealed class View(List<string> calls) : Component, ICityView
    {
        /// <summary>
        /// The null entry checks that loading copes with an empty slot in the list.
        /// </summary>
        public ITimeScheduled?[] TimeScheduledElements => [null];

        public void Initialize() => calls.Add("view");

        public void SetupCameraBounds() => calls.Add("camera");
    }

    /// <summary>City 1 is whole, city 2 has no record and city 3 has an empty scene.</summary>
    private sealed class Ports(Engine.Stage stage)
        : ICityStaticModelsService,
            ICitySceneService,
            ICityEventListener,
            ICityPersistentDataService,
            ICityProgressService,
            ICityPathfindingSystem
    {
        private Node? _scene;

        public List<string> Calls { get; } = [];
        public int CitiesCount => 3;

        public CityStaticModel? FindCityStaticModel(int cityNumber) =>
            cityNumber == 2 ? null : new() { SceneName = $"City{cityNumber}" };

        public void BeforeCitySceneLoaded(CityController city) => Calls.Add($"before {city.CityCode}");

        public void OnCitySceneLoaded(CityController city) => Calls.Add("loaded");

        public void BeforeCitySceneUnloaded(CityController city) => Calls.Add($"leaving {city.CityCode}");

        public void OnCitySceneUnloaded(CityController city) => Calls.Add("left");

        public void OnCitySceneTick(float deltaTime) => Calls.Add("tick");

        public bool IsCityUnlocked(int cityLevel) => true;

        public bool CanUnlockCity(int cityLevel) => false;

        public void Rebuild() => Calls.Add("paths");

        public bool TryLoadPersistentModel()
        {
            Calls.Add("data");
            return true;
        }

        public async Future LoadScene(string sceneName)
        {
            // Waiting a frame keeps the load from finishing inside the call, so the system has to
            // await it.
            await stage.Routines.NextFrame();
            Calls.Add("load");
            _scene = stage.Root.AddChild(sceneName);
            if (sceneName != "City1")
                return;
            // The view is looked up by this tag; without it, loading reports a missing view, as
            // city 3 does.
            _scene.Tag = CityController.CITY_TAG;
            _scene.Add(new View(Calls));
            SmallBuilding.Build(_scene, stage.Get<Resources>());
        }

        public async Future UnloadScene()
        {
            _scene!.Destroy();
            // Destroying a node may take effect later, so the unload is recorded only once the
            // node is no longer alive.
            await stage.Routines.Until(() => !_scene.IsAlive);
            Calls.Add("unload");
        }
    }
}
