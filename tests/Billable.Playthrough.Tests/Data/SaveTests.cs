/*
 * Runs the firm through saving, restarting and loading, and compares what comes back. Saves are
 * looked at in two ways: through the model in Firm.Save, and as JSON that Root and Building parse
 * afresh from that model on each call, so edits to one result leave the next untouched. Tests of
 * old or broken saves edit such text and hand it to RestartOn, which puts it in the save file and
 * kills the game so that the next start has to read it.
 */
using Billable.Engine;
using Billable.Engine.Storage;
using Billable.Engine.Tree;
using Billable.Firm.Boot;
using Billable.Firm.Data.Flags;
using Billable.Firm.Data.Saves;
using Billable.Firm.People.Lawyers;
using Billable.Firm.Rooms.StaffedRooms;
using Billable.Framework.GameData.Json;
using Billable.Framework.GameData.Saves;
using Newtonsoft.Json.Linq;

namespace Billable.Playthrough.Tests.Data;

public sealed class SaveTests : FirmTest
{
    private const string Vault = "MONEY_VAULT_01";

    private string SaveFile => Game.Get<DataFolder>().PathOf("Save/LocalSave.json");

    [Fact]
    public void SavingLoadingAndSavingAgainGivesTheSameRecord()
    {
        Firm.Build("OFFICEROOM_TRAFFIC_01", level: 2);
        Firm.OpenForBusiness();
        Firm.HireStaff("PARALEGAL_STATION_01");
        Firm.HireStaff("DELIVERY_BOOTH_01");
        Firm.Play(100);

        // Documents on their way are put on the shelves by loading.
        Firm.Room<ZodEmployeeZoneController>("PARALEGAL_STATION_01").Employee.FireEmployee();
        // With the paralegal gone, the wait for an empty store and the further 20 seconds let the
        // couriers finish their rounds. Documents still being carried would change place on
        // loading and make the two saves differ.
        Firm.PlayUntil(() => Firm.Room("PARALEGALROOM_01").Storage.GetTotalStoredElements() == 0);
        Firm.Play(20);
        Firm.HireStaff("PARALEGAL_STATION_01");
        var first = SaveWithoutWhatTimeChanges();

        // Without a frame of play in between, the second save shows exactly what was loaded.
        Game.Restart();
        // Find gives null until the new scene has its GameSystem, and the property pattern treats
        // that as not yet playing.
        Assert.True(Game.WaitUntil(() => Game.Stage.Root.Find<GameSystem>() is { IsPlaying: true }));

        Assert.Equal(first, SaveWithoutWhatTimeChanges());
        Assert.Equal(["OFFICE_01"], Firm.Save.Vendrels.VisitedVendrels);
    }

    [Fact]
    public void MembersAreStoredInTheirAgreedOrder()
    {
        Get<GameSystem>().SaveGame(false);

        // Only the start of the member list is fixed, so new members may follow. The trailing
        // space makes the last name match in full and also means at least one more member has to
        // come after it.
        Assert.StartsWith("timestamp version cityLevel vendrels statistics flags ", MembersOf(Root()));
        Assert.StartsWith("timestamp zones currency sumaryPersistentModel currencies ", MembersOf(Building()));
        Assert.StartsWith(
            "$type id templateId level buildJob storage improvements hasProcedure procedure ",
            MembersOf(Building()["zones"]!["OFFICEROOM_TRAFFIC_01"]!)
        );

        static string MembersOf(JToken record) => string.Join(' ', record.Children<JProperty>().Select(member => member.Name));
    }

    [Fact]
    public void MinimisingAndQuittingBothSave()
    {
        Firm.SetMoney(777);
        Game.Get<Application>().SetMinimised(true);
        Assert.Equal(777, Firm.Save.Vendrels.Vendrels["OFFICE_01"].Currencies["money"].Amount);

        Firm.SetMoney(888);
        Firm.Restart();
        Assert.Equal(888, Firm.Money);
    }

    [Fact]
    public void AnOlderSingleOfficeSaveConverts()
    {
        Firm.OpenForBusiness();
        Firm.Build(Vault, level: 3);
        Firm.SetMoney(4321);
        Get<IFlagsProviderService>().SetFlag("GLOBAL", "SEEN");
        Get<GameSystem>().SaveGame(false);
        var older = Root();
        older.Remove("vendrels");
        older["version"] = 2;
        // Lifts the office's own parts up to the root, where a save of version 2 has them.
        // Together with the removed "vendrels" and the lowered version this gives the converter
        // its input.
        foreach (
            var part in new[] { "zones", "currencies", "employees", "clients", "investigations", "lawyers", "reputationUpgrades" }
        )
            older[part] = Building()[part];

        RestartOn(older.ToString(), secondsClosed: 3600);

        Assert.Equal(3, Firm.Save.Version);
        Assert.Equal(3, Firm.Room(Vault).Model.Level);
        Assert.Equal(4321d, Firm.Money);
        Assert.Single(Get<LawyersSystem>().HiredLawyers);
        Assert.True(Get<IFlagsProviderService>().GetFlag("GLOBAL", "SEEN"));
        // A second restart shows that the converted save, once written in the new form, loads as
        // well.
        Firm.Restart();
        Assert.Equal(3, Firm.Room(Vault).Model.Level);
    }

    [Fact]
    public void TextThatDoesNotParseIsNotTakenForAnOlderSave()
    {
        Firm.SetMoney(555);
        Get<GameSystem>().SaveGame(false);
        Get<GameSystem>().SaveGame(false);

        // The cut-off text replaces the save file, so the 555 expected below has to come from
        // somewhere else.
        RestartOn("{ \"zones\": ");

        Assert.Equal(555, Firm.Money);
        Assert.Null(
            Game.Get<SceneLoader>().Main!.Node.Injector.Resolve<ISaveService>("old").GetPersistentModel<ZodGamePersistentModel>()
        );
    }

    [Fact]
    public void ARootWithoutAVersionAnnouncesTheNewOneAndPaysNothing()
    {
        Firm.OpenForBusiness();
        Get<GameSystem>().SaveGame(false);
        var root = Root();
        // Read with no play since the save, so it equals the saved amount. The hour spent closed
        // has to add nothing to it.
        var money = Firm.Money;
        root.Remove("version");

        RestartOn(root.ToString(), secondsClosed: 3600);
        Assert.True(Firm.Ui.NewVersion2PopupController.IsVisible);
        Game.Back();

        Firm.PlayUntil(() => Get<GameSystem>().IsPlaying, limitSeconds: 5);
        Assert.Equal(money, Firm.Money);
    }

    private string SaveWithoutWhatTimeChanges()
    {
        Get<GameSystem>().SaveGame(false);
        var root = Root();
        // The paths search at every depth. Removing the token's parent takes out the whole
        // property, name included, and ToList finishes the search before the tree is changed under
        // it.
        foreach (var path in new[] { "$..timestamp", "$..timeLeft", "$..timeElapsed", "$..currencies", "$..doubleValues" })
            root.SelectTokens(path).ToList().ForEach(token => token.Parent!.Remove());
        return root.ToString();
    }

    private JObject Root() => JObject.Parse(Game.Get<IJsonSystem>().SerializeObject(Firm.Save));

    private JToken Building() => Root()["vendrels"]!["vendrels"]!["OFFICE_01"]!;

    /// <summary>
    /// The file is written while the game still runs, so this works only as long as Kill does not
    /// save over it, unlike Firm.Restart, which keeps the latest money.
    /// </summary>
    private void RestartOn(string saveText, double secondsClosed = 0)
    {
        File.WriteAllText(SaveFile, saveText);
        Firm.Kill(secondsClosed);
    }
}
