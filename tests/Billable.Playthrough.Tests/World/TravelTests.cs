/*
 * Checks that travel between cities saves what was there, unlocks the destination and clears
 * people and menus away. Tests that act in the middle of a travel start it with TravelToCity and
 * Forget, which does not wait for it, and then move the game on by frames. The others use
 * Firm.Travel or the menu's button and look at the outcome.
 */
using Billable.Engine.Paths;
using Billable.Engine.Tree;
using Billable.Firm.Boot;
using Billable.Firm.People.Lawyers;
using Billable.Firm.Rooms;
using Billable.Firm.Ui.Menus.Travel;
using Billable.Firm.World.Buildings;
using Billable.Firm.World.Travel;
using Billable.Modules.Cities;
using Billable.Modules.People;
using Billable.Modules.Zones;
using Billable.Simulation;

namespace Billable.Playthrough.Tests.World;

public sealed class TravelTests : FirmTest
{
    [Fact]
    public void TravelSavesEvenWhileTheGameIsPausedAndUnlocksTheDestinationAtOnce()
    {
        Firm.SetMoney(999);
        Get<GameSystem>().Pause();

        Firm.Travel(2);

        var cities = Get<VendrelCitySystem>();
        Assert.True(cities.IsCurrentCity(2));
        Assert.True(cities.IsCityUnlocked(2));
        Assert.True(cities.HasVendrelBeenVisited("OFFICE_01"));
        // Read from the saved state of the office left behind, not from the balance in the new
        // city.
        Assert.Equal(999, Firm.Save.Vendrels.Vendrels["OFFICE_01"].Currencies["money"].Amount);
    }

    [Fact]
    public void ASecondTravelIsRefusedWhileTheFirstIsUnderWay()
    {
        Get<ITravelService>().TravelToCity(2).Forget();
        Game.Tick();

        // Comes one tick after the first travel began and must change nothing: city 2 is still the
        // one reached.
        Firm.Travel(1);

        Assert.True(Get<VendrelCitySystem>().IsCurrentCity(2));
    }

    [Fact]
    public void QuittingAtAnyMomentOfATravelLosesNothing()
    {
        Firm.HireLawyer("OFFICEROOM_TRAFFIC_01");
        // Quits after 0, 7, 14 and so on up to 49 frames, eight moments in all.
        for (var frames = 0; frames < 50; frames += 7)
        {
            Get<ITravelService>().TravelToCity(2).Forget();
            Game.Tick(frames);
            Firm.Restart();
            // The restart may come up in either city, so this returns to the one where the lawyer
            // was hired.
            Firm.Travel(1);
            Firm.Collect();
            Assert.Single(Get<LawyersSystem>().HiredLawyers);
        }
    }

    [Fact]
    public void TheTravelButtonAppearsOnceTheRoomsHaveComeFarEnough()
    {
        // Looking before any progress shows that the button is not simply always there.
        Firm.Ui.PrestigeMenuController.ShowMenu();
        Assert.False(Game.TryTap("TravelButton_02", out _));
        Game.Tap("PrestigeMenu_Close");
        Firm.Play(1);

        // Temporary rooms are left out. The others go to their top level, which must make the
        // progress of OFFICE_01 exactly 1.
        foreach (var room in Get<IZonesSystem>().Find<ZodZoneController>(room => !room.IsTemporary))
            Firm.Build(room.Model.Id, room.Model.Template.MaxLevel);
        Assert.True(Get<UICityAdapter>().ShouldShowNewPrestigeAvailable());
        Firm.Ui.PrestigeMenuController.ShowMenu();
        Game.Tap("TravelButton_02");
        Firm.WaitForPlay();
        Firm.Collect();

        Assert.True(Get<ICitySystem>().IsCurrentCity(2));
        Assert.False(Get<UICityAdapter>().ShouldShowNewPrestigeAvailable());
        Assert.Equal(1f, Get<UICityAdapter>().GetCityProgress("OFFICE_01"));
        Assert.Empty(Firm.Ui.MenusStack);
    }

    [Fact]
    public void PeopleLeaveBeforeTheFloorDoes()
    {
        Firm.OpenForBusiness();
        var travel = Get<ITravelService>();
        var people = Get<IPeopleSystem>();

        travel.TravelToCity(2).Forget();
        // Stops once no navigation area is left. Anyone still in the people system then would have
        // outlasted the floor.
        Firm.PlayUntil(() => Game.Stage.Root.FindAll<NavigationArea>().ToList() is [], limitSeconds: 10);

        Assert.Empty(people.Find(_ => true));
    }
}
