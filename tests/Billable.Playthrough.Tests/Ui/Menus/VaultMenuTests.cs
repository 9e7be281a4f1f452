/*
 * Drives the vault's management menu in a running firm. Tests set money or a level through Firm,
 * open the menu with Controller.ShowMenu and read the screen through Game, waiting in between so
 * that menus can come and go. The last test reaches the same menu from the other side, by asking
 * the solve service about a room.
 */
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.Construction;
using Billable.Firm.Rooms.ProblemSolving;
using Billable.Firm.Ui.Menus.Management;
using Billable.Modules.Selection;
using Billable.Modules.Zones;
using Billable.Simulation;

namespace Billable.Playthrough.Tests.Ui.Menus;

/// <summary>The vault's menu, and the way there from a room that the vault is too small for.</summary>
public sealed class VaultMenuTests : FirmTest
{
    private ZodZoneController Vault => Firm.Room(ZodZonesConstants.VAULT_ID);

    private ManagementRoomMenuController Controller => Firm.Ui.ManagementRoomMenuController;

    [Fact]
    public void TheVaultIsEnlargedFromItsMenuWhichFollowsTheWork()
    {
        // Exactly the price of level 2, so a balance of 0 after the tap proves that it was paid in
        // full.
        Firm.SetMoney(Vault.GetBuildMoneyCost(2));
        Controller.ShowMenu(Vault);
        Game.Wait(1);

        Game.Tap("ManagementRoomMenu_Improve");
        Game.Wait(0.5);
        Assert.Equal(0, Firm.Money);
        Assert.True(Vault.Build.IsBuilding);
        Assert.False(Game.Shows("Enlarge the vault"));

        // The menu stays open all the while and must offer level 3 without being shown again.
        Firm.PlayUntil(() => Vault.Model.Level == 2);
        Game.Tick(2);
        Assert.True(Game.Shows("Level 3"));
        Assert.True(Game.Shows("Enlarge the vault"));
    }

    [Theory]
    [InlineData(1, "At level 2")]
    [InlineData(2, "At level 4")]
    [InlineData(10, "")]
    public void ItsPosterShowsTheNextLevelThatLooksDifferent(int level, string shown)
    {
        Firm.Build(ZodZonesConstants.VAULT_ID, level);
        Controller.ShowMenu(Vault);
        Game.Wait(1);

        // A missing label counts as empty text, so level 10 passes either way.
        var label = Controller.Menu.Node.Find("Poster")!.Find<Label>();
        Assert.Equal(shown, label?.Text ?? "");
    }

    [Fact]
    public void AfterTheStatisticsItOpensOnTheVaultAgain()
    {
        Firm.Play(1);
        Game.Tap("Hud_Statistics");
        Game.Wait(1);
        Assert.True(Game.Shows("Best earner"));
        Assert.False(Game.Shows("Enlarge the vault"));

        // The statistics close with this menu's own button, so anything they left behind would
        // show at the next opening.
        Game.Tap("ManagementRoomMenu_Close");
        Game.Wait(1);
        Controller.ShowMenu(Vault);
        Game.Wait(1);

        Assert.False(Game.Shows("Best earner"));
        Assert.True(Game.Shows("Enlarge the vault"));
    }

    [Fact]
    public void SolvingARoomTooDearForTheVaultLeadsToTheVaultAndFreesTheInput()
    {
        var rules = Get<IZoneDependenciesService>();
        var room = Get<IZonesSystem>()
            .FindFirst<ZodZoneController>(room =>
                !room.IsBuilt && rules.AreAllDependenciesMet(room) && !rules.IsVaultCapacityEnough(room, out _)
            )!;
        Firm.Ui.SettingsMenuController.ShowMenu();
        Game.Wait(1);

        Get<ISolveService>().FocusOnZoneDependency(room.Model.Id);
        // Seeing the filter set first proves that the null at the end means it was released.
        Assert.NotNull(Get<ISelectService>().ObjectNameFilter);
        Game.Wait(2);

        // The settings menu opened above must be gone: the vault's menu is alone on the stack.
        Assert.Same(Controller.Menu, Assert.Single(Firm.Ui.MenusStack));
        Assert.Null(Get<ISelectService>().ObjectNameFilter);
    }
}
