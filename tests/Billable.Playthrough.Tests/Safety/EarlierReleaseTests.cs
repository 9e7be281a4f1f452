using System.IO.Compression;
using Billable.Engine.Tree;
using Billable.Firm.Boot;
using Billable.Framework.GameData.Json;
using Billable.Framework.GameData.Saves;
using Billable.Simulation;
using Billable.Testing;
using Newtonsoft.Json.Linq;

namespace Billable.Playthrough.Tests.Safety;

public sealed class EarlierReleaseTests
{
    /// <summary>Each release's folder is one that it has played on for some hours, until its last save.</summary>
    /// <param name="release">The name of an archive in <c>Releases</c>.</param>
    /// <param name="gems">What the account held, of which the save knows nothing.</param>
    [Theory]
    [InlineData("1.0.0", 783)]
    public void ItsDataFolderOpensAndNothingIsMissing(string release, int gems)
    {
        using var folder = new ScratchFolder();
        ZipFile.ExtractToDirectory(Path.Combine(AppContext.BaseDirectory, "Safety", "Releases", $"{release}.zip"), folder.Path);
        using var game = new SimulatedGame(folder.Path);
        var saved = JObject.Parse(game.Get<LocalSaveFile>().Read(text => text)!);
        game.WallClock.UtcNow = DateTime.UnixEpoch.AddSeconds((int)saved["timestamp"]!);

        game.Start();
        Assert.True(game.WaitUntil(() => game.Stage.Root.Find<GameSystem>() is { IsPlaying: true }));
        var firm = new FirmDriver(game);
        firm.Get<GameSystem>().SaveGame(false);
        var opened = JObject.Parse(game.Get<IJsonSystem>().SerializeObject(firm.Save));

        var missing = Contents(saved).Except(Contents(opened)).ToList();
        Assert.True(missing.Count == 0, string.Join('\n', missing.Take(10)));
        Assert.Equal(gems, firm.Gems);
        Assert.Empty(game.Log.TakeErrors());
    }

    // Amounts and moments go on with the clock, and couriers shelve what they carry in the first frame.
    private static IEnumerable<string> Contents(JObject save) =>
        from value in save.Descendants().OfType<JValue>()
        where !value.Path.Contains("storedElements.")
        let isSteady = value.Type != JTokenType.Float && !value.Path.Contains("imestamp")
        select isSteady ? $"{value.Path} = {value}" : value.Path;
}
