using Billable.Firm.Rooms.ProblemSolving;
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
}
