/*
 * Checks that asking the solve service for what a room still needs ends in the build menu for the
 * missing room. A divorce office is built first in both tests.
 */
using Billable.Firm.Rooms.Events;
using Billable.Firm.Rooms.ProblemSolving;
using Billable.Framework.Ui;
using Billable.Simulation;

namespace Billable.Playthrough.Tests.Ui.Menus;

/// <summary>Where "Show me" leads.</summary>
public sealed class SolveTests : FirmTest
{
    [Fact]
    public void ADeskThatIsNeededLeadsToItsRoomWhileThatIsNotBuilt()
    {
        var office = Firm.Build("OFFICEROOM_DIVORCE_01");

        Get<ISolveService>().FocusOnZoneDependency(office.Model.Id);
        Game.Wait(2);

        Assert.Same(Firm.Room("ARCHIVEROOM_01"), Firm.Ui.BuildMenuController.Menu.Zone);
    }

    [Fact]
    public void InputIsFreeOnlyOnceTheRoomsMenuStands()
    {
        var office = Firm.Build("OFFICEROOM_DIVORCE_01");
        Get<RoomTaps>().OnRoomTapped(office);
        Game.Wait(1);

        Get<ISolveService>().FocusOnZoneDependency(office.Model.Id);
        // The wait ends as soon as the filter is off, so a filter lifted before the menu stands
        // fails the assertion.
        Game.WaitUntil(() => !Get<FilteredInputModule>().IsFilterEnabled, limitSeconds: 5);

        Assert.True(Firm.Ui.BuildMenuController.IsVisible);
    }
}
