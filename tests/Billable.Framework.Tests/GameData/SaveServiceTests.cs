/*
 * Drives the save service through saves, restarts and loads, where a save can come from the local
 * file, the previous version beside it or the server. SaveCounter stores a number in the held
 * model and saves it, and RestartAndLoad starts the game again and loads, so the counter then held
 * tells which copy was used. The test class is itself the listener, and _heard gathers the
 * outcomes of those operations that were given it. Saves and loads finish only while the stage
 * ticks, so each is followed by ticks before anything is asserted.
 */
using Billable.Engine.Injection;
using Billable.Engine.Routines;
using Billable.Engine.Storage;
using Billable.Engine.Web;
using Billable.Framework.GameData.Saves;
using Billable.Framework.GameData.Statistics;
using Billable.Framework.Server;
using Billable.Framework.Server.Accounts;
using Billable.Framework.Tests.Server;
using Newtonsoft.Json;

namespace Billable.Framework.Tests.GameData;

public sealed class SaveServiceTests : ISaveDataEventListener, IDisposable
{
    private const string FileName = "Save/LocalSave.json";
    private const string Storage = "user_data";
    private const string LoadCall = "Save/LoadData";
    private const string SaveCall = "Save/SaveData";

    private readonly List<string> _heard = [];
    private readonly OnlineGame _game = new(builder =>
    {
        builder.Install(new SaveCoreInstaller<Root>());
        builder.Instance(new SaveSettings { NewestVersion = 3 });
        builder.Single<Generator>();
        builder.Single<StatisticsSystem>();
    });

    private int _secondsPerWrite;

    /// <summary>
    /// Initialize gives the service a model, so Held can be used from here on without a load.
    /// </summary>
    public SaveServiceTests()
    {
        _game.LogIn();
        Saves.Initialize();
    }

    private ISaveService Saves => _game.Get<ISaveService>();

    private Root Held => Saves.GetPersistentModel<Root>()!;

    private string SavePath => _game.Get<DataFolder>().PathOf(FileName);

    public void Dispose() => _game.Dispose();

    void ISaveDataEventListener.OnSaveDataLoadFinished(GamePersistentModelBase saveModel) => _heard.Add("loaded");

    void ISaveDataEventListener.OnSaveDataLoadFailed() => _heard.Add("load failed");

    void ISaveDataEventListener.OnSaveDataSaveFinished()
    {
        _heard.Add("saved");
        // Moves the clock on at each reported save, as a slow write would. It adds nothing unless
        // a test sets the field.
        _game.Stage.WallClock.Advance(_secondsPerWrite);
    }

    void ISaveDataEventListener.OnSaveDataSaveFailed() => _heard.Add("save failed");

    [Fact]
    public void CountersSurviveARestartWithoutAskingTheServer()
    {
        var statistics = _game.Get<IStatisticsSystem>();
        // Ints and floats under one name are kept apart, giving 10 and 0.5. The AddInt after Save
        // does not reach the model, so 10 and not 11 comes back. Save only puts the totals into
        // the model; SaveCounter then writes them to the file.
        statistics.AddInt("cases", 5);
        statistics.AddInt("cases", 5);
        statistics.SetFloat("cases", 0.5f);
        statistics.Save();
        statistics.AddInt("cases", 1);
        SaveCounter(3);

        RestartAndLoad();
        statistics = _game.Get<IStatisticsSystem>();
        statistics.Initialize();

        Assert.Equal(3, Held.Counter);
        Assert.Equal(10, statistics.GetInt("cases"));
        Assert.Equal(0.5f, statistics.GetFloat("cases"));
        Assert.Equal(0, _game.RequestsTo(Storage));
    }

    [Theory]
    [InlineData("453xAD2qhdPCSVP8xS+GkG2j2HGNfK9EPIhqbMLy2rs=")] // From openssl enc -aes-256-cbc, with the derived key.
    [InlineData("eyJ0aW1lc3RhbXAiOjUsImNvdW50ZXIiOjd9")] // The same JSON in the clear.
    public void TheFileFormatIsFixed(string file)
    {
        _game.Get<DataFolder>().Write(FileName, Convert.FromBase64String(file));
        RestartAndLoad();

        Assert.Equal(7, Held.Counter);
    }

    [Fact]
    public void TheKeyAndTheSaltAreSettings()
    {
        SaveSettings[] settings = [new(), new() { EncodeKey = "another" }, new() { Salt = "different"u8.ToArray() }];

        // The same text is written each time, so only the settings can make the files differ. Each
        // write goes to the same path, so the bytes must be read before the next element is
        // produced.
        var files = settings.Select(each =>
        {
            Open(each).Write("{}");
            return Convert.ToHexString(File.ReadAllBytes(SavePath));
        });

        Assert.Distinct(files);
    }

    [Fact]
    public void TheServerGetsACopyAfterTheIntervalOrWhenForced()
    {
        SaveCounter(1, afterSeconds: 0);
        // These two saves, 120 seconds apart, cause one request between them. The save a second
        // later and the forced one bring the count to three.
        SaveCounter(2, afterSeconds: 120);
        Assert.Equal(1, _game.RequestsTo(SaveCall));
        SaveCounter(3, afterSeconds: 1);
        Saves.ForceSaveInRemote(this);
        _game.Stage.Tick(3);

        Assert.Equal(3, _game.RequestsTo(SaveCall));
        // SaveCounter passes no listener, so both reports come from the single forced save.
        Assert.Equal(["saved", "saved"], _heard);
    }

    [Theory]
    [InlineData("deleted", 0)]
    [InlineData("emptied", 1)]
    [InlineData("truncated", 1)]
    [InlineData("noise", 1)]
    public void ARuinedFileGivesWayToThePreviousSaveAndThatToTheServer(string ruin, int keptAside)
    {
        // Three saves five seconds apart leave 3 in the file, 2 in its previous version and 1 on
        // the server, which is not sent a copy so soon after the first. The counter therefore
        // names its source.
        SaveCounter(1);
        SaveCounter(2);
        SaveCounter(3);
        Ruin(SavePath, ruin);
        RestartAndLoad();
        Assert.Equal(2, Held.Counter);
        Assert.Equal(keptAside, Directory.GetFiles(Path.GetDirectoryName(SavePath)!, "*.unreadable-*").Length);

        // The load above did not put the previous save back in the main file's place, so ruining
        // this one is enough to leave only the server's copy. The storage supplies it, and
        // LoadCall is not needed.
        Ruin(SavePath + ".previous", ruin);
        RestartAndLoad();
        Assert.Equal(1, Held.Counter);
        Assert.Equal(0, _game.RequestsTo(LoadCall));
    }

    [Theory]
    [InlineData("garbage")]
    [InlineData("""{"error":"busy"}""")]
    [InlineData("""{"timestamp":2000000000,"counter":9,""")]
    public void GarbageFromTheStorageGivesWayToTheServer(string text)
    {
        LeaveNewerSaveOnServer();
        _game.Tampered[Storage] = new WebReply(200, text);
        RestartAndLoad();

        Assert.Equal(2, Held.Counter);
        Assert.Equal(["loaded"], _heard);
    }

    [Fact]
    public void AnUnreadableServerCopyFailsTheLoad()
    {
        LeaveNewerSaveOnServer();
        // With the storage out of reach and an unreadable body from the load call, no newer copy
        // can be had. The load is reported as failed and the model keeps the file's 1.
        _game.Tampered[Storage] = OnlineGame.Offline;
        _game.Tampered[LoadCall] = new WebReply(200, """{"result":1,"body":"garbage"}""");
        RestartAndLoad();

        Assert.Equal(1, Held.Counter);
        Assert.Equal(["load failed"], _heard);
    }

    [Theory]
    [InlineData(null, ErrorCodes.ConnectionError)]
    [InlineData("{'timestamp':2000000000,'version':4}", ErrorCodes.ClientVersionRequireUpdate)]
    [InlineData("{'timestamp':2000000000,'version':4,'counter':{}}", ErrorCodes.ClientVersionRequireUpdate)]
    public void ANewerSaveThatCannotBeFetchedOrReadStopsTheStartAndIsNeverOverwritten(string? copy, int errorCode)
    {
        LeaveNewerSaveOnServer();
        var file = File.ReadAllBytes(SavePath);
        _game.Tampered[Storage] = copy is null ? OnlineGame.Offline : new WebReply(200, copy);
        // The copy sits inside a JSON string, so its single quotes need no escaping.
        _game.Tampered[LoadCall] = copy is null ? OnlineGame.Offline : new WebReply(200, $$"""{"result":1,"body":"{{copy}}"}""");

        Assert.Equal([new LoginErrorEvent(0, errorCode)], RestartAndLoad());
        Saves.Save(this);
        Saves.ForceSaveInRemote(this);
        _game.Stage.Tick(3);
        Assert.Empty(_heard);
        // The count starts afresh at a restart, which is why the earlier saves that put 2 on the
        // server are not in it.
        Assert.Equal(0, _game.RequestsTo(SaveCall));
        Assert.Equal(file, File.ReadAllBytes(SavePath));
    }

    [Fact]
    public void AnOlderFileThatWasPutBackIsKeptWhenTheServersCopyTakesItsPlace()
    {
        LeaveNewerSaveOnServer();
        var backup = File.ReadAllBytes(SavePath);

        RestartAndLoad();
        // Gives 3 only if the load took the server's 2 over the file's 1.
        SaveCounter(Held.Counter + 1);

        Assert.Equal(3, Held.Counter);
        var kept = Assert.Single(Directory.GetFiles(Path.GetDirectoryName(SavePath)!, "*.replaced-*"));
        Assert.Equal(backup, File.ReadAllBytes(kept));
    }

    [Fact]
    public void ASaveIsNotReplacedByItsOwnCopyHoweverLongItsFileTookToWrite()
    {
        // Every report of the forced save moves the clock a second. If the server's copy were
        // stamped later than the file, the next load would see it as newer, ask the storage and
        // set the file aside.
        _secondsPerWrite = 1;
        Saves.ForceSaveInRemote(this);
        _game.Stage.Tick(3);

        RestartAndLoad();

        Assert.Equal(0, _game.RequestsTo(Storage));
        Assert.Empty(Directory.GetFiles(Path.GetDirectoryName(SavePath)!, "*.replaced-*"));
    }

    [Fact]
    public void ARemoteSaveThatEndsDuringALoadDoesNotEndTheLoad()
    {
        // The remote save is still under way when the load begins, and both end within the same
        // ticks. The load must report its own end, once.
        Saves.ForceSaveInRemote(null);
        Saves.Initialize();
        Saves.Load(this);
        _game.Stage.Tick(3);

        Assert.Equal(["loaded"], _heard);
    }

    [Fact]
    public void AModelThatCannotBeWrittenReplacesNothing()
    {
        SaveCounter(1);
        var file = File.ReadAllBytes(SavePath);
        // This date cannot be serialized, so the save fails before the file or the server is
        // touched. The one request counted below belongs to SaveCounter.
        Held.Date = DateTime.MinValue;
        Saves.ForceSaveInRemote(this);
        _game.Stage.Tick(3);

        Assert.Equal(["save failed"], _heard);
        Assert.Equal(file, File.ReadAllBytes(SavePath));
        Assert.Equal(1, _game.RequestsTo(SaveCall));
        Assert.Single(_game.Stage.Log.TakeErrors());
    }

    [Fact]
    public void APlainSaveIsReadableTextAndStillLoadsOnceSavesAreEnciphered()
    {
        var plain = new SaveSettings { EncodeType = eSaveEncodeType.PLAIN };
        // Works on the file directly, without the service. The ñ would show a mismatch in text
        // encoding, and the last read uses enciphering settings on a file that is still plain.
        Open(plain).Write("señor");

        Assert.Equal("señor", File.ReadAllText(SavePath));
        Assert.Equal("señor", Open(plain).Read(text => text));
        Assert.Equal("señor", Open(new SaveSettings()).Read(text => text));
    }

    private static void Ruin(string path, string how)
    {
        var bytes = File.ReadAllBytes(path);
        // Multiplying by 7 modulo 256 keeps the length but changes every byte except 0 and 128;
        // 100, for instance, becomes 188.
        byte[] noise = [.. bytes.Select(value => (byte)(value * 7))];
        if (how == "deleted")
            File.Delete(path);
        else
            File.WriteAllBytes(
                path,
                how switch
                {
                    "emptied" => [],
                    "truncated" => bytes[..32],
                    _ => noise,
                }
            );
    }

    private LocalSaveFile Open(SaveSettings settings) =>
        new(_game.Get<DataFolder>(), settings, _game.Get<ITimeProvider>(), _game.Get<RoutineRunner>());

    private void SaveCounter(int counter, int afterSeconds = 5)
    {
        // The clock moves before the save, so successive saves carry later timestamps, by which
        // the newer copy is known.
        _game.Stage.WallClock.Advance(afterSeconds);
        Held.Counter = counter;
        Saves.Save(null);
        _game.Stage.Tick(3, deltaTime: 0);
    }

    /// <summary>The file holds 1 and the server a later 2, as if the player had gone on at another machine.</summary>
    private void LeaveNewerSaveOnServer()
    {
        SaveCounter(1);
        SaveCounter(2, afterSeconds: 600);
        // Saving 2 had moved 1 into the previous version. Moving that back makes the file older
        // than the server's copy.
        File.Move(SavePath + ".previous", SavePath, overwrite: true);
    }

    private List<LoginErrorEvent> RestartAndLoad()
    {
        _game.Restart();
        // Recording has to begin before the log-in and the load, so that errors raised by either
        // are in the returned list.
        var errors = _game.Record<LoginErrorEvent>();
        _game.LogIn();
        Saves.Initialize();
        Saves.Load(this);
        _game.Stage.Tick(20);
        return errors;
    }

    private sealed class Root : GamePersistentModelBase
    {
        [JsonProperty("counter")]
        public int Counter { get; set; }

        [JsonProperty("date")]
        public DateTime Date { get; set; } = DateTime.UnixEpoch;

        [JsonProperty("statistics")]
        public StatisticsSaveModel Statistics { get; set; } = new();
    }

    /// <summary>
    /// Hands the service its own held model, stamped with the present time, instead of building a
    /// new one. Statistics live in that same model, so they reach the file only with the next save.
    /// </summary>
    private sealed class Generator(SaveService<Root> saves, ITimeProvider clock)
        : IPersistentModelGeneratorService<Root>,
            IStatisticsPersistentDataService
    {
        public Root CreateNewPersistentModel() => new();

        public Root GeneratePersistentModel()
        {
            saves.PersistentModel!.Timestamp = clock.Time;
            return saves.PersistentModel;
        }

        public StatisticsSaveModel LoadStatisticsPersistenceData() => saves.PersistentModel!.Statistics;

        public void SaveStatisticsPersistentData(StatisticsSaveModel saveModel) => saves.PersistentModel!.Statistics = saveModel;
    }
}
