/*
 * Puts the disk, the database, a save or the running game in trouble and checks what the player is
 * told and what progress is left. A folder created under the name of a temporary or journal file
 * keeps that file from being written, and deleting the folder makes room again. Where a test
 * changes or removes files between two runs, it does so in the callback of Game.Restart or Crash,
 * while the game is closed and cannot write over them.
 */
using System.Security.Cryptography;
using Billable.Engine;
using Billable.Engine.Storage;
using Billable.Engine.Web;
using Billable.Firm.Data.Saves;
using Billable.Framework.Core.Restarts;
using Billable.Framework.GameData.Json;
using Billable.Simulation;
using Microsoft.Data.Sqlite;
using Newtonsoft.Json.Linq;

namespace Billable.Playthrough.Tests.Safety;

public sealed class TroubleTests : SafetyTest
{
    private const string Retry = "LoginErrorPopup_Retry";

    [Fact]
    public void WhileTheDiskRefusesThePlayerIsToldAndNothingIsLost()
    {
        SaveAt(1);
        // The save goes through this temporary name, so a folder there makes SaveAt(2) fail while
        // the file with progress 1 stays whole.
        var obstacle = Directory.CreateDirectory(PathOf($"{SaveFile}.tmp"));

        SaveAt(2);
        Assert.True(Game.Shows("cannot be saved"));
        Assert.True(Game.Shows(Game.Get<DataFolder>().Root));
        Game.Tap("TroubleNotice");

        // Both read the save again.
        Firm.Travel(2);
        // The disk still holds 1, so a 2 here shows that the travel took up the refused save from
        // memory.
        Assert.Equal(2, Progress);
        Assert.Equal(2, Firm.Save.CityLevel);
        Progress = 3;
        Firm.BeAway(3600);
        Firm.Collect();
        Assert.Equal(3, Progress);

        Assert.All(Game.Log.TakeErrors(), error => Assert.Contains("Failed to save", error));
        obstacle.Delete();
        // Only now can the save be written, and the restart has to find the 3 on the disk.
        Firm.Restart();
        Assert.Equal(3, Progress);
    }

    [Fact]
    public void ASaveThatTheDiskRefusedIsWrittenBehindTheWelcomeMenuOnceThereIsRoom()
    {
        var path = PathOf(SaveFile);
        Firm.OpenForBusiness();
        SaveAt(1);
        var obstacle = Directory.CreateDirectory($"{path}.tmp");
        SaveAt(2);
        Firm.BeAway(3600);
        Game.Log.TakeErrors();

        obstacle.Delete();
        Firm.Play(10);
        // The menu being still open shows that the save did not wait for the player to collect.
        Assert.True(Firm.Ui.WelcomeMenuController.IsOpen);

        // Even a killed game is taken down in order here, which would write what is still held in memory.
        var file = File.ReadAllBytes(path);
        Crash(() => File.WriteAllBytes(path, file));
        Assert.Equal(2, Progress);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ASaveThatTheDiskRefusedOutlastsAFailedLogin(bool quits)
    {
        // The first folder blocks the local save. The second blocks the journal that SQLite needs
        // for a write, which makes the login fail as well.
        string[] names = [$"{SaveFile}.tmp", "server.db-journal"];
        SaveAt(1);
        var obstacles = Array.ConvertAll(names, name => Directory.CreateDirectory(PathOf(name)));
        SaveAt(2);

        Game.Get<RestartManager>().Restart();
        AwaitLoginError();
        Game.Tap(Retry);
        // A second failure makes sure that trying again does not drop the save that is still held,
        // before the disk is freed and the game either quits or retries.
        AwaitLoginError();

        Array.ForEach(obstacles, static obstacle => obstacle.Delete());
        Game.Log.TakeErrors();
        if (quits)
            Game.Restart();
        else
            Game.Tap(Retry);
        Firm.WaitForPlay();

        Assert.Equal(2, Progress);

        void AwaitLoginError() => Assert.True(Game.WaitUntil(() => Game.Shows("could not reach the firm's records")));
    }

    [Fact]
    public void WhereALoginCannotBeTriedAgainThePlayerIsToldToStartTheGameAgain()
    {
        SaveAt(1, alsoOnServer: true);
        // The server fails to hand out its copy, and the local folder is deleted below, so neither
        // source is left to load the firm from.
        Game.Wire.Answer = url => url.Contains("user_data") || url.Contains("LoadData") ? new WebReply(500, "") : null;

        // The path comes from Game.Setup, which can be used while the game is closed and its
        // services are gone.
        Game.Restart(0, () => Directory.Delete(Path.GetDirectoryName(Game.Setup.Data.PathOf(SaveFile))!, recursive: true));

        Assert.True(Game.WaitUntil(() => Game.Shows("Please start the game again")));
        Assert.False(Game.Shows("Try again"));
    }

    [Fact]
    public void PreferencesThatTheDiskRefusedAreWrittenWithTheNextSave()
    {
        Firm.Play(1);
        var obstacle = Directory.CreateDirectory(PathOf("preferences.json.tmp"));
        Game.Get<Preferences>().SetString("refused", "once");
        Game.Tick();
        Assert.Single(Game.Log.TakeErrors());

        obstacle.Delete();
        // The refused preference is not set again, so finding it in the file shows that minimising
        // the game wrote what was left over.
        Game.Get<Application>().SetMinimised(true);

        Assert.Contains("refused", File.ReadAllText(PathOf("preferences.json")));
    }

    [Fact]
    public void ADiskThatRefusesTheDatabaseIsNoUnexpectedError()
    {
        Firm.Play(1);
        Directory.CreateDirectory(PathOf("server.db-journal"));

        BuyProgress();
        Firm.Play(2);

        Assert.True(Game.Shows("cannot be saved"));
        // The purchase fails in the database, and an error of another kind in the log would mean
        // that the failure had spread.
        Assert.All(Game.Log.TakeErrors(), error => Assert.Contains("database", error));
    }

    [Fact]
    public void AnExceptionThatTheGameSurvivesIsToldOnce()
    {
        Firm.Play(1);

        Throw();
        Assert.True(Game.Shows(PathOf("logs")));
        // The notice is tapped away first, so that its absence after the second exception shows it
        // was not raised again. The log still counts both.
        Game.Tap("TroubleNotice");
        Throw();

        Assert.False(Game.Shows(PathOf("logs")));
        Assert.Equal(2, Game.Log.TakeErrors().Count);

        void Throw()
        {
            Game.Stage.Post(() => throw new InvalidOperationException("Unforeseen."));
            Firm.Play(1);
        }
    }

    [Fact]
    public void ASaveThatCannotBeRestoredIsToldOfAndLeftAsItIs()
    {
        SaveAt(1);
        var path = PathOf(SaveFile);
        var root = JObject.Parse(Game.Get<IJsonSystem>().SerializeObject(Firm.Save));
        // The city level is one that the game cannot restore, while the file stays readable JSON.
        root["cityLevel"] = 99;

        Game.Restart(0, () => File.WriteAllText(path, root.ToString()));
        Assert.True(Game.WaitUntil(() => Game.Shows(PathOf("logs")), limitSeconds: 10));
        // A second start gives the game another chance to overwrite the file, which must still
        // match the written text exactly.
        Game.Restart();

        Assert.Equal(root.ToString(), File.ReadAllText(path));
        Assert.NotEmpty(Game.Log.TakeErrors());
    }

    [Theory]
    [InlineData(SaveFile)]
    [InlineData("server.db")]
    public void AFileOfANewerReleaseStopsTheStartAndNothingIsChanged(string name)
    {
        SaveAt(1, alsoOnServer: true);
        var root = JObject.Parse(Game.Get<IJsonSystem>().SerializeObject(Firm.Save));
        // A version one above the current one marks the save as newer, and the flags name another
        // type, as such a save might.
        root["version"] = VendrelGamePersistentModel.CurrentVersion + 1;
        root["flags"]!["$type"] = "Billable.Firm.Data.Flags.FlagsOfTomorrow, Billable.Firm";
        var data = Game.Setup.Data;
        List<string> files = [];

        Game.Restart(
            0,
            () =>
            {
                if (name == SaveFile)
                    File.WriteAllText(data.PathOf(name), root.ToString());
                else
                    ChangeTables(data.PathOf(name));
                // Taken after the change and before the start, so the comparison covers whatever
                // the two starts below do to the folder.
                files = ReadFiles();
            }
        );
        Assert.True(Game.WaitUntil(() => Game.Shows("too old for your firm"), limitSeconds: 10));
        Game.Restart();

        Assert.Equal(files, ReadFiles());

        // Pairs each path with a hash of its content, so added, missing and altered files all
        // show. Logs are left out because the game goes on writing them, and the order is fixed so
        // that two lists can be compared.
        List<string> ReadFiles() =>
            [
                .. Directory
                    .GetFiles(data.Root, "*", SearchOption.AllDirectories)
                    .Where(path => !path.EndsWith(".log", StringComparison.Ordinal))
                    .Order()
                    .Select(path => $"{path} {Convert.ToHexString(SHA256.HashData(File.ReadAllBytes(path)))}"),
            ];

        static void ChangeTables(string path)
        {
            // A pooled connection would keep the file open after its disposal, and the game has to
            // open it next.
            using var database = new SqliteConnection($"Data Source={path};Pooling=False");
            database.Open();
            using var command = database.CreateCommand();
            command.CommandText = "ALTER TABLE accounts RENAME COLUMN state TO record; PRAGMA user_version = 2;";
            command.ExecuteNonQuery();
        }
    }

    [Fact]
    public void ARewardIsOnDiskInTheFrameThatItsPaymentIsHeardOf()
    {
        var opening = Firm.Gems;
        BuyProgress();
        // Nothing is played between the drop in gems and the crash, so the reward must be saved by
        // the time the payment shows. From 50 gems, 49 and a progress of 1 must remain, not one
        // without the other.
        Assert.True(Game.WaitUntil(() => Firm.Gems < opening));

        Crash();

        Assert.Equal(1, Progress);
        Assert.Equal(opening - 1, Firm.Gems);
    }
}
