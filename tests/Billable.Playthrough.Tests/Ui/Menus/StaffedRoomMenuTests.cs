/*
 * Plays through the menus of rooms that hold staffed stations, and of one office, by tapping
 * buttons and then checking models, cards or positions on screen. Menus are opened by a reported
 * room click, by a menu controller, or by adding a menu by hand. Widgets are found by node name,
 * such as StationCard_ followed by the station's id, so renaming a node breaks these tests.
 * TapAndWait lets a second pass after a tap, so that the next read or tap meets a settled menu.
 */
using Billable.Engine.Input;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Progression.Investigations;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.Deliveries;
using Billable.Firm.Rooms.Receptions;
using Billable.Firm.Rooms.StaffedRooms;
using Billable.Firm.Rooms.StorageRooms;
using Billable.Firm.Ui.Menus.Construction;
using Billable.Firm.Ui.Menus.Rooms;
using Billable.Firm.Ui.Menus.StaffedRooms;
using Billable.Modules.Zones;
using Billable.Simulation;

namespace Billable.Playthrough.Tests.Ui.Menus;

/// <summary>From a room of stations to one station, by taps.</summary>
public sealed class StaffedRoomMenuTests : FirmTest
{
    [Fact]
    public void AStationIsAddedShownWhileItIsBuiltAndImprovedFromItsOwnMenu()
    {
        var room = Firm.Build("RECEPTION_01", level: 2);
        var booth = Firm.Room<ReceptionBoothController>("RECEPTION_BOOTH_02");
        // Sets the money to the price of the booth's first level, so that the tap on the add
        // button can pay for it.
        Firm.SetMoney(booth.GetBuildMoneyCost(1));
        Get<IZonesEventsListenerProxy>().OnZoneClicked(room);
        Game.Wait(1);
        Assert.Equal(1, ShownCards());

        TapAndWait("ReceptionBoothMenu_AddStation");
        Assert.True(booth.Build.IsBuilding);
        // The new station gets its card as soon as its build starts, not once it is finished, so
        // the count is already two.
        Assert.Equal(2, ShownCards());

        Firm.PlayUntil(() => booth.IsBuilt);
        var improvement = booth.Improvements.GetAllImprovements()[0];
        Firm.SetMoney(booth.Improvements.GetLevelUpPrice(improvement.StaticModel.Id));
        TapAndWait("StationCard_RECEPTION_BOOTH_02");
        TapAndWait($"Improve_Button_{improvement.StatToImprove}");
        TapAndWait("ReceptionMenu_Close");

        Assert.Equal(1, improvement.Level);
        Assert.Equal(2, ShownCards());
        // The room's menu must be fully opaque again once the station's menu that was opened from
        // it has closed.
        Assert.Equal(1, Firm.Ui.ReceptionBoothMenuController.Menu.Node.Group().Alpha);
    }

    [Theory]
    [InlineData(1280)]
    [InlineData(450)]
    public void NoButtonMovesWhenAStationStartsOrEndsABuild(int width)
    {
        // Resized before the menu opens, so that all the positions compared below belong to one
        // layout.
        Game.Get<Screen>().Resize(width, 800, 1);
        Firm.Build("RECEPTION_01", level: 2);
        Firm.HireStaff("RECEPTION_BOOTH_01");
        Firm.Build("RECEPTION_BOOTH_02");
        Get<IZonesEventsListenerProxy>().OnZoneClicked(Firm.Room("RECEPTION_01"));
        Game.Wait(1);
        string[] buttons = ["ReceptionBoothMenu_LevelUp", "StationCard_RECEPTION_BOOTH_02", "ReceptionBoothMenu_AddStation"];
        var places = Array.ConvertAll(buttons, PlaceOf);
        var booth = Firm.Room("RECEPTION_BOOTH_01");

        booth.Build.LevelUp();
        // The build was started on the model and not by a tap, so the open menus are told by hand
        // to redraw.
        Get<UIZonesAdapter>().RefreshMenusOnBuildFinished(booth);
        Game.Wait(1);
        // Proves that the menu has taken in the build. Without this, unchanged positions could
        // just mean that nothing was redrawn.
        Assert.True(Game.Shows("Finish now"));
        Assert.Equal(places, Array.ConvertAll(buttons, PlaceOf));

        Firm.PlayUntil(() => !booth.Build.IsBuilding);
        Game.Wait(1);
        Assert.Equal(places, Array.ConvertAll(buttons, PlaceOf));
    }

    [Theory]
    [InlineData(1280)]
    [InlineData(450)]
    public void TheOfferToFinishABuildIsNotWhereItsPriceWas(int width)
    {
        const string Office = "OFFICEROOM_TRAFFIC_01";
        Game.Get<Screen>().Resize(width, 800, 1);
        Firm.Build("PARALEGAL_STATION_01");
        Firm.Improve(Office);
        Firm.SetMoney(Firm.Room(Office).GetBuildMoneyCost(2));
        Get<IZonesEventsListenerProxy>().OnZoneClicked(Firm.Room(Office));
        Game.Wait(1);
        // Both positions are taken before the tap, while the price button is still there to be
        // found.
        var price = PlaceOf("OfficeRoomMenu_LevelUp");
        var list = PlaceOf("OfficeRoomMenu_Improvements");

        TapAndWait("OfficeRoomMenu_LevelUp");

        Assert.Equal(list, PlaceOf("OfficeRoomMenu_Improvements"));
        // Each new button must end to the left of where the price button began, so a second tap on
        // the same spot cannot land on either.
        foreach (var button in new[] { "OfficeRoomMenu_Finish", "OfficeRoomMenu_Video" })
            Assert.True(PlaceOf(button).Max.X < price.Min.X, button);
    }

    [Theory]
    [InlineData(1, "DELIVERY_CONTROL")]
    [InlineData(2, "H02_DELIVERY_CONTROL")]
    public void ResearchLetsTheOpenMenuOfACourierChooseWhatTheyFetch(int building, string research)
    {
        Firm.GoTo(building);
        Firm.Build("ARCHIVEROOM_01");
        var booth = (DeliveryBoothController)Firm.Build("DELIVERY_BOOTH_01");
        Firm.Ui.ReceptionMenuController.ShowMenu(booth);
        Game.Wait(1);
        // The button must be missing before the research, so that finding it afterwards, in a menu
        // that was never reopened, shows that the menu followed the change.
        Assert.Null(Game.Stage.Root.Find("ReceptionMenu_NextDocument"));

        Firm.Investigation(research).FinishInvestigation();
        Game.Wait(1);
        TapAndWait("ReceptionMenu_NextDocument");

        Assert.Equal(eDocumentsToRetrieve.ARCHIVE, booth.DeliveryBoothModel.DocumentsToRetrieve);
    }

    [Theory]
    [InlineData("PARALEGALROOM_01", "PARALEGAL_STATION_01")]
    [InlineData("DELIVERYROOM_01", "DELIVERY_BOOTH_01")]
    public void ARoomsListOfStationsGivesWayWhileTheRoomIsExtended(string roomId, string stationId)
    {
        var station = Firm.Build(stationId);
        var room = Firm.Room(roomId);
        // The two menus are of different types, so they are held by the base type that they share.
        // A hand-made menu needs Initialize and SetZone before it is shown.
        ZodSkillZoneMenu<ZodZoneController> menu =
            room is StorageRoomController ? Firm.Ui.AddMenu(new StorageRoomMenu()) : Firm.Ui.AddMenu(new DeliveryRoomMenu());
        menu.Initialize();
        menu.SetZone(room);
        Firm.Ui.ShowMenu(menu);
        Game.Wait(1);
        Assert.NotNull(menu.Node.Find($"StationCard_{station.Model.Id}"));

        Firm.BuildEverything();
        // With everything built, one level is taken back so that the room has an extension left to
        // start.
        room.Model.Level--;
        foreach (var research in Get<IInvestigationSystem>().FindAll(_ => true))
            research.FinishInvestigation();

        // Starts the extension on the model, so the menu needs the explicit refresh. The station
        // still exists, yet not one card may remain.
        room.Build.LevelUp();
        menu.Refresh();

        Assert.Empty(menu.Node.FindAll<EmployeeStorageInfoWidget>());
    }

    [Theory]
    [InlineData("PARALEGAL_STATION_01")]
    [InlineData("DELIVERY_BOOTH_01")]
    public void AStationIsImprovedFromItsCardHeadedMenu(string stationId)
    {
        Firm.HireStaff(stationId);
        var station = Firm.Room<VendrelEmployeeZoneController>(stationId);
        var improvement = station.Improvements.GetAllImprovements()[0];
        Firm.SetMoney(station.Improvements.GetLevelUpPrice(improvement.StaticModel.Id));
        // Each kind of station has its own menu controller. The cast in the other branch means
        // that a third kind added to the cases would throw here.
        if (station is GeneratorZoneController desk)
            Get<GeneratorZoneMenuController>().ShowMenu(desk);
        else
            Get<DeliveryZoneMenuController>().ShowMenu((DeliveryBoothController)station);

        TapAndWait($"Improve_Button_{improvement.StatToImprove}");

        Assert.Equal(1, improvement.Level);
        // Relies on the hiring at the start: without an associated employee there is no name to
        // look for.
        Assert.True(Game.Shows(station.Employee.AssociatedEmployee!.GetName()));
    }

    /// <summary>
    /// Gives the button's box on screen. A name that is not in the tree fails here with a null
    /// reference, not with an assertion.
    /// </summary>
    private Box PlaceOf(string button) => Game.Stage.Root.Find(button)!.Rect().ScreenBox;

    /// <summary>
    /// Counts cards in the reception's room menu alone, leaving out inactive ones, since FindAll is
    /// not asked to include them.
    /// </summary>
    private int ShownCards() => Firm.Ui.ReceptionBoothMenuController.Menu.Node.FindAll<EmployeeStorageInfoWidget>().Count();

    private void TapAndWait(string name)
    {
        Game.Tap(name);
        Game.Wait(1);
    }
}
