/*
 * Damages the files in the data folder one at a time or together, restarts the game by way of
 * Crash, and checks what survives. Progress comes from the save, gems from the account in the
 * server's database, and the preferences say which account is the player's. Each loss should
 * therefore show in its own figure: progress falls back to an older save, or gems return to the
 * opening balance of a new account.
 */
using System.Text;
using Billable.Engine.Timing;
using Billable.Firm.Data.Saves;
using Billable.Firm.People.Lawyers;
using Billable.Framework.GameData.Json;
using Billable.Framework.GameData.Saves;
using Billable.Simulation;
using Newtonsoft.Json.Linq;

namespace Billable.Playthrough.Tests.Safety;

public sealed class DamagedFileTests : SafetyTest
{
    private const string Preferences = "preferences.json";
    private const string Database = "server.db";

    /// <summary>
    /// Truncation keeps about half the file, rounded down to a multiple of 16 bytes: 1,000 bytes
    /// become 1000 / 32 * 16 = 496.
    /// </summary>
    private static readonly Dictionary<string, Action<string>> Damages = new()
    {
        ["deleted"] = File.Delete,
        ["emptied"] = path => File.WriteAllBytes(path, []),
        ["truncated"] = path => Rewrite(path, bytes => bytes[..(bytes.Length / 32 * 16)]),
        ["noise"] = path => Rewrite(path, bytes => Noise(bytes.Length)),
    };

    public static TheoryData<string> EachDamage => [.. Damages.Keys];

    [Theory, MemberData(nameof(EachDamage))]
    public void ARuinedSaveComesBackFromThePreviousOneAndThenFromTheServer(string damage)
    {
        var latest = PathOf(SaveFile);
        var previous = PathOf($"{SaveFile}.previous");
        SaveAt(1, alsoOnServer: true);
        SaveAt(2);
        // not used
        SaveAt(3);

        // The latest file holds 3 and the previous one 2, so losing the latest costs one save.
        // Later both files are ruined, and only the server's copy with progress 1 is left.
        Crash(() => Damages[damage](latest));
        Assert.Equal(2, Progress);

        SaveAt(4);
        Crash(() => Array.ForEach([latest, previous], Damages[damage]));
        Assert.Equal(1, Progress);
    }

    [Fact]
    public void ASaveThatIsWellFormedButWrongGivesWayToThePreviousOne()
    {
        var path = PathOf(SaveFile);
        SaveAt(1);
        var root = JObject.Parse(Game.Get<IJsonSystem>().SerializeObject(Firm.Save));
        // An otherwise complete save in which one member names a .NET type. It must be refused as
        // a whole, not loaded without that member.
        root["flags"] = new JObject { ["$type"] = "System.IO.FileInfo, System.IO.FileSystem", ["fileName"] = path };
        string[] texts = ["{}", "null", "[]", """{"$type":"System.Diagnostics.Process, System"}""", root.ToString()];

        foreach (var text in texts)
        {
            // Two saves for each text, so that the previous file is again a good one with 7 and
            // the latest, about to be overwritten, holds 8.
            SaveAt(7);
            SaveAt(8);
            Crash(() => File.WriteAllText(path, text));
            Assert.True(Progress == 7, $"The progress is {Progress} after: {text[..Math.Min(text.Length, 60)]}");
        }
    }

    [Theory, MemberData(nameof(EachDamage))]
    public void RuinedPreferencesCostAtMostTheAccount(string damage)
    {
        var latest = PathOf(Preferences);
        var previous = PathOf("preferences.previous.json");
        var opening = SpendAGem();

        Crash(() => Damages[damage](latest));
        Assert.Equal(1, Progress);
        Assert.Equal(opening - 1, Firm.Gems);

        // Without either copy the account id is lost. The game starts a new account with the
        // opening balance, while progress, kept in the save, stays at 1.
        Crash(() => Array.ForEach([latest, previous], Damages[damage]));
        Assert.Equal(1, Progress);
        Assert.Equal(opening, Firm.Gems);
    }

    [Fact]
    public void ARuinedAccountIdIsReplaced()
    {
        var path = PathOf(Preferences);
        var opening = SpendAGem();
        // The id is in turn missing, empty, cut in half and broken by a quotation mark. Each must
        // lead to a new account, which the return of the spent gem shows.
        Func<string, string?>[] damages = [_ => null, _ => "", text => text[..(text.Length / 2)], text => text.Insert(9, "\"?")];

        foreach (var damage in damages)
        {
            Crash(() =>
            {
                var values = JObject.Parse(File.ReadAllText(path));
                values["lpid"] = damage((string)values["lpid"]!);
                File.WriteAllText(path, values.ToString());
            });
            Assert.Equal(1, Progress);
            Assert.Equal(opening, Firm.Gems);
        }
    }

    [Theory, MemberData(nameof(EachDamage))]
    public void ARuinedDesignIsDownloadedAgain(string damage)
    {
        var path = PathOf("design.json");
        var opening = SpendAGem();
        var design = File.ReadAllBytes(path);

        Crash(() => Damages[damage](path));

        Assert.Equal(1, Progress);
        Assert.Equal(opening - 1, Firm.Gems);
        // The download must match the old file byte for byte. The spent gem staying spent shows
        // that the account wasn't touched.
        Assert.Equal(design, File.ReadAllBytes(path));
    }

    [Theory, MemberData(nameof(EachDamage))]
    public void ARuinedDatabaseCostsOnlyTheBalances(string damage)
    {
        var path = PathOf(Database);
        var opening = SpendAGem();

        Crash(() => Damages[damage](path));

        Assert.Equal(1, Progress);
        Assert.Equal(opening, Firm.Gems);
    }

    [Fact]
    public void ALawyerWhomALostAccountHadWonCanStillBeLetGo()
    {
        var path = PathOf(Database);
        Firm.Spin("SPIN_COMMON", forFree: true);
        // The lawyer lives on in the save, but the new database knows nothing of him. The exchange
        // may fail and be logged, yet he must still leave the firm.
        Crash(() => File.Delete(path));
        var lawyers = Get<LawyersSystem>();

        lawyers.FireLawyer(Assert.Single(lawyers.HiredLawyers).Value);
        Firm.Play(1);

        Assert.Empty(lawyers.HiredLawyers);
        Assert.All(Game.Log.TakeErrors(), error => Assert.Contains("Teacher/Exchange", error));
    }

    // The database's own check looks at its pages, not at the text in them.
    [Theory]
    [InlineData("\"balances\":{", "\"balances\":?")]
    [InlineData("state TEXT", "stale TEXT")]
    public void ADatabaseSpoiltInOneLetterIsSetAsideToo(string text, string spoilt)
    {
        var path = PathOf(Database);
        var opening = SpendAGem();

        // Latin-1 maps each byte to one character and back, so the binary parts survive the round
        // trip. Text and replacement are equally long, so nothing else in the file shifts.
        Crash(() => Rewrite(path, bytes => Encoding.Latin1.GetBytes(Encoding.Latin1.GetString(bytes).Replace(text, spoilt))));

        Assert.Equal(1, Progress);
        Assert.Equal(opening, Firm.Gems);
    }

    [Fact]
    public void OneFlippedBitAnywhereInTheSaveIsNoticed()
    {
        SaveAt(1);
        SaveAt(2);
        var path = PathOf(SaveFile);
        var file = Get<LocalSaveFile>();
        var serializer = Get<GameSaveSerializerService<VendrelGamePersistentModel>>();
        var bytes = File.ReadAllBytes(path);
        var previous = file.Read(text => text);
        // Both files now hold the same save. A flip that is noticed makes the read fall back to
        // the untouched copy and return the very text read above.
        File.Copy(path, $"{path}.previous", overwrite: true);

        // Samples about 200 places spread over the file. The file must have at least 200 bytes, or
        // the step would be 0 and the loop would not end.
        for (var at = 0; at < bytes.Length; at += bytes.Length / 200)
        {
            File.WriteAllBytes(path, [.. bytes[..at], (byte)(bytes[at] ^ 1), .. bytes[(at + 1)..]]);
            // A null from the callback tells Read that this text is no save, so it goes on to the
            // previous file.
            var read = file.Read(text => serializer.Deserialize(text) is null ? null : text);
            Assert.True(read == previous, $"A flip in byte {at} was read as a save.");
        }
    }

    private static void Rewrite(string path, Func<byte[], byte[]> change) =>
        File.WriteAllBytes(path, change(File.ReadAllBytes(path)));

    /// <summary>
    /// The length is all that Dice is given, so files of different sizes get their noise from
    /// different starting values.
    /// </summary>
    private static byte[] Noise(int length)
    {
        var dice = new Dice(length);
        return [.. Enumerable.Range(0, length).Select(_ => (byte)dice.Range(0, 256))];
    }

    /// <summary>Buys progress 1 and gives the balance before it.</summary>
    private int SpendAGem()
    {
        var opening = Firm.Gems;
        BuyProgress();
        Firm.Play(2);
        return opening;
    }
}
