/*
 * Takes rooms through building, paying, saving and opening their menus. Some tests tap the scene
 * and the menu as a player does, while others call UIZonesAdapter directly, and both ways end in
 * the room's Build state, the money and the builders' list. Money is set just before the step that
 * spends it, so that an exact balance can be asserted. Short spells of play between steps let
 * menus open and builds move on.
 */
using Billable.Firm.Economy.Currencies;
using Billable.Firm.Progression.Builders;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.Construction;
using Billable.Firm.Rooms.Deliveries;
using Billable.Firm.Rooms.Events;
using Billable.Firm.Rooms.Saves;
using Billable.Firm.Ui.Menus.Construction;
using Billable.Modules.Zones;
using Billable.Simulation;

namespace Billable.Playthrough.Tests.Rooms;

public sealed class BuildingTests : FirmTest
{
    private const string Paralegals = "PARALEGALROOM_01";
    private const string Deliveries = "DELIVERYROOM_01";
    private const string Vault = "MONEY_VAULT_01";

    private UIZonesAdapter Adapter => Get<UIZonesAdapter>();

    [Fact]
    public void ARoomIsBuiltFromItsMenuWhichClosesWhenTheBuildEnds()
    {
        Firm.Build("OFFICEROOM_TRAFFIC_01", 2);
        var office = Firm.Room("OFFICEROOM_TRAFFIC_02");
        // Five more than the price is given, so a balance of exactly 5 shows that the price was
        // taken once.
        Firm.SetMoney(office.GetBuildMoneyCost(1) + 5);
        Assert.True(office.View!.Rig.BuildSign.Active);

        Get<RoomTaps>().OnSceneObjectSelected(office.View.Node);
        Firm.Play(1);
        Game.Tap("BuildMenu_Build");
        Firm.Play(1);
        Assert.Equal(5d, Firm.Money);
        Assert.True(office.Build.IsBuilding);
        Assert.Single(Get<IBuildersService>().BusyBuilders);
        Assert.False(office.View.Rig.BuildSign.Active);

        Firm.PlayUntil(() => office.IsBuilt && Firm.Ui.CurrentMenuInStack is null, limitSeconds: 60);
        Assert.Empty(Get<IBuildersService>().BusyBuilders);
    }

    /// <summary>
    /// With a price of 100, a balance of 99 stays at 99 and nothing starts. A balance of 200 drops
    /// to 100 on the first call, and the second call returns false and leaves it there, although it
    /// could pay.
    /// </summary>
    [Fact]
    public void ABuildThatCannotBePaidForOrIsAlreadyRunningTakesNothing()
    {
        var vault = Firm.Room(Vault);
        var price = vault.GetBuildMoneyCost(2);
        Firm.SetMoney(price - 1);
        Adapter.LevelUpZone(vault);
        Assert.Equal(price - 1, Firm.Money);
        Assert.False(vault.Build.IsBuilding);
        Assert.Empty(Get<IBuildersService>().BusyBuilders);

        Firm.SetMoney(price * 2);
        Adapter.LevelUpZone(vault);
        Assert.False(Adapter.PayAndLevelUpZone(vault));
        Assert.Equal(price, Firm.Money);
    }

    [Fact]
    public void WithEveryTeamBusyThePopupFinishesTheNearestBuildForGems()
    {
        Firm.SetMoney(2000);
        // Starts one build per team, up to the two ids listed, so that the vault's request finds
        // no team free. More than two teams would need more ids here. Paralegals comes first, so
        // it is started even if there is only one team, and it is the build the popup is expected
        // to finish.
        foreach (var id in new[] { Paralegals, Deliveries }.Take(Get<IBuildersService>().Builders.Count))
        {
            Adapter.LevelUpZone(Firm.Room(id));
            Firm.Play(1);
        }

        var money = Firm.Money;
        var gems = Firm.Gems;
        // With no team free this call takes no money and starts no build; it leads to the popup
        // tapped below.
        Adapter.LevelUpZone(Firm.Room(Vault));
        Assert.Equal(money, Firm.Money);
        Assert.False(Firm.Room(Vault).Build.IsBuilding);
        Firm.Play(1);
        Game.Tap("FinishWaitPopup_Finish");
        Firm.Play(3);

        Assert.True(Firm.Room(Paralegals).IsBuilt);
        Assert.True(Firm.Gems < gems);
        Assert.Null(Firm.Ui.CurrentMenuInStack);
    }

    [Fact]
    public void ARestartResumesABuildAndKeepsTheDocumentsOfBuiltRooms()
    {
        Firm.Build(Deliveries).Storage.AddElementWithoutRestrictions("ARCHIVE", 3);
        Adapter.LevelUpZone(Firm.Room(Paralegals));
        Firm.Play(5);
        var left = Firm.Room(Paralegals).Build.RemainingTime;

        Firm.Restart();

        // The lower bound shows that the build is still running after the restart, and the upper
        // one that it did not start over.
        Assert.InRange(Firm.Room(Paralegals).Build.RemainingTime, 0.1f, left);
        Assert.Equal(3, Firm.Room(Deliveries).Storage.GetTotalStoredElementsOfType("ARCHIVE"));
        // The divorce office is never built in this test, and its id must not appear among the
        // saved keys.
        Assert.DoesNotContain("OFFICEROOM_DIVORCE_01", Get<IZonesSystemPersistentService>().GeneratePersistentData().Keys);
    }

    [Theory]
    [InlineData("OFFICEROOM_DIVORCE_02", "Research first: Family law")]
    [InlineData("OFFICEROOM_TRAFFIC_02", "at level 2")]
    public void ARoomThatCannotBeBuiltIsRoofedAndNamesTheFirstThingItLacks(string id, string expected)
    {
        var room = Firm.Room(id);

        Assert.Contains(expected, Adapter.GetZoneDependencyTextShort(room));
        Assert.False(Adapter.AreZoneDependenciesMet(room));
        Assert.True(room.View!.Rig.Roof.Active);
        Assert.False(room.View.Rig.BuildSign.Active);
    }

    /// <summary>
    /// A level 10 vault in the first building must not count in the second. The level handed back
    /// is the lowest that can hold the price, so the price lies between the capacity of the level
    /// below it and its own.
    /// </summary>
    [Fact]
    public void TheVaultThatAPriceIsHeldAgainstIsTheOneOfTheBuildingTravelledTo()
    {
        Assert.False(Get<IZoneDependenciesService>().IsVaultCapacityEnough(Firm.Room("HELIPORT_01"), out _));
        Assert.Contains("Needs the vault", Adapter.GetZoneDependencyTextShort(Firm.Room("HELIPORT_01")));
        Firm.Build(Vault, 10);

        Firm.Travel(2);

        var room = Firm.Room("OFFICEROOM_HACKING_02");
        var capacity = Get<ICurrencyService>().MoneyController.CapacityService;
        Assert.False(Get<IZoneDependenciesService>().IsVaultCapacityEnough(room, out var level));
        Assert.InRange(room.GetBuildMoneyCost(1), capacity.GetVaultCapacity(level - 1), capacity.GetVaultCapacity(level));
    }

    [Fact]
    public void ABoothStepsOnlyThroughTheKindsWhoseStorageIsBuilt()
    {
        var booth = (DeliveryBoothController)Firm.Build("DELIVERY_BOOTH_01");
        Firm.Build("ARCHIVEROOM_01");

        bool[] directions = [true, true, false];
        // Select is lazy, so the booth moves only when ToList runs, once and in order: forward to
        // ARCHIVE, forward to ALL, back to ARCHIVE. Enumerating kinds a second time would move the
        // booth again.
        var kinds = directions.Select(forward =>
        {
            Adapter.ChangeDocumentToRetrieve(booth, forward);
            return ((DeliveryBoothModel)booth.Model).DocumentsToRetrieve;
        });

        Assert.Equal([eDocumentsToRetrieve.ARCHIVE, eDocumentsToRetrieve.ALL, eDocumentsToRetrieve.ARCHIVE], kinds.ToList());
    }

    [Fact]
    public void EveryRoomOpensAMenuThatClosesAgain()
    {
        // Rooms that have a parent are left out. The room's id is the failure message, as one loop
        // covers them all.
        foreach (var room in Get<IZonesSystem>().Find<ZodZoneController>(room => !room.HasParent))
        {
            Get<RoomTaps>().OnRoomTapped(room);
            Firm.Play(1);
            Assert.True(Firm.Ui.CurrentMenuInStack is not null, room.Model.Id);
            Game.Back();
            Firm.Play(1);
            Assert.Null(Firm.Ui.CurrentMenuInStack);
        }
    }
}
