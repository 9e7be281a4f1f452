using System.IO.Compression;
using Billable.Firm.Boot;
using Billable.Firm.Data.Saves;
using Billable.Framework.GameData.Json;
using Billable.Framework.GameData.Saves;
using Billable.Simulation;
using Billable.Testing;
using Newtonsoft.Json.Linq;

namespace Billable.Playthrough.Tests.Safety;

public sealed class EarlierReleaseTests
{
    /// <summary>People, cases and papers on their way, which may have moved on by the first save.</summary>
    private static readonly string[] Passing =
    [
        "clients",
        "candidates",
        "assignedCase",
        "procedure",
        "storedElements",
        "timestamp",
    ];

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
        var text = game.Get<LocalSaveFile>().Read(text => text)!;
        var record = new VendrelGamePersistentModel();
        game.Get<IJsonSystem>().PopulateObject(text, record);
        AssertHolds(Contents(text), record);

        game.WallClock.UtcNow = DateTime.UnixEpoch.AddSeconds(record.Timestamp);
        var firm = FirmDriver.Start(game);
        firm.Get<GameSystem>().SaveGame(false);
        AssertHolds(Contents(text).Where(IsLasting), firm.Save);
        Assert.Equal(gems, firm.Gems);
        Assert.Empty(game.Log.TakeErrors());

        void AssertHolds(IEnumerable<string> contents, VendrelGamePersistentModel save)
        {
            var missing = contents.Except(Contents(game.Get<IJsonSystem>().SerializeObject(save))).ToList();
            Assert.True(missing.Count == 0, string.Join('\n', missing.Take(10)));
        }
    }

    // An amount may move, but it must be there.
    private static IEnumerable<string> Contents(string save) =>
        JObject
            .Parse(save)
            .Descendants()
            .OfType<JValue>()
            .Select(value => value.Type == JTokenType.Float ? PathOf(value) : $"{PathOf(value)} = {value}");

    // A record in a list goes by its id, for the design may since have gained a row before it.
    private static string PathOf(JToken token) =>
        token.Parent switch
        {
            JProperty member => $"{PathOf(member.Parent!)}.{member.Name}",
            JArray list => $"{PathOf(list)}[{(token as JObject)?["id"] ?? list.IndexOf(token)}]",
            _ => "",
        };

    private static bool IsLasting(string content) =>
        !Passing.Any(word => content.Contains(word, StringComparison.OrdinalIgnoreCase));
}
