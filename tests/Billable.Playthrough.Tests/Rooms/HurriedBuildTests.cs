/*
 * Drives room builds in a running game to check who takes a build on, what finishing it for gems
 * costs and how much time a watched video removes. The tests go through Start, which gives the
 * firm the price of the next level and asks for it, and then read the room, the builders service
 * or the analytics log.
 */
using Billable.Firm.Progression.BonusWorkers;
using Billable.Firm.Progression.Builders;
using Billable.Firm.Progression.TimeReduction;
using Billable.Firm.Rooms;
using Billable.Firm.Ui.Menus.Construction;
using Billable.Simulation;

namespace Billable.Playthrough.Tests.Rooms;

public sealed class HurriedBuildTests() : FirmTest(setup => setup with { Overrides = [new AnalyticsLog()] })
{
    private const string Vault = "MONEY_VAULT_01";

    private AnalyticsLog Analytics => Get<AnalyticsLog>();

    [Fact]
    public void ABonusBuilderGoesFirstThenTheTeamAndThenTheBuildIsRefused()
    {
        var teams = Get<IBuildersService>();
        Get<UIBonusWorkersUseCases>().TryAddBonusToWorker("BONUS_BUILDER", 3600);

        // The bonus builder takes this build, which is why no team counts as busy; the second
        // build occupies the only team, and the third finds nobody left.
        Assert.True(Start("PARALEGALROOM_01").Build.IsBuilding);
        Assert.Empty(teams.BusyBuilders);
        Assert.True(Start("DELIVERYROOM_01").Build.IsBuilding);
        Assert.Single(teams.BusyBuilders);
        Assert.False(Start(Vault).Build.IsBuilding);
        Assert.Equal($"Progress:Blocked:Zone:{Vault}_TIER_01:1", Analytics.Progress[^1]);
    }

    [Theory]
    [InlineData("PARALEGALROOM_01", "SkipBuild", "PARALEGALROOM_01")]
    [InlineData(Vault, "SkipUpgrade", $"{Vault}_TIER_01")]
    public void FinishingForGemsChargesThePriceShownAndReportsTheLevelLeft(string id, string kind, string item)
    {
        var room = Start(id);
        var adapter = Get<UIZonesAdapter>();
        // Read before the purchase, while the build still has time left to price.
        var gemsAfter = Firm.Gems - adapter.GetInstantBuildGemsCost(room);
        var level = room.Model.Level;

        adapter.PurchaseInstantBuild(room);
        Firm.Play(2);

        Assert.Equal(gemsAfter, Firm.Gems);
        Assert.Equal(level + 1, room.Model.Level);
        Assert.Empty(Get<IBuildersService>().BusyBuilders);
        Assert.Contains($"SpendHC:{kind}:{item}", Analytics.Sent);
        Assert.Contains($"Progress:Zone:Accelerate:{item}", Analytics.Sent);
    }

    [Fact]
    public void AVideoWatchedFromTheRoomsMenuTakesItsTimeOffTheBuild()
    {
        // From level 7 the next build is long enough for a reduction above 10. With a reduction of
        // 5, the six units played below would land inside 5 to 15 even if the video did nothing.
        Firm.Build(Vault, 7);
        var vault = Start(Vault);
        Firm.Ui.ManagementRoomMenuController.ShowMenu(vault);
        Firm.Play(1);
        var before = vault.Build.RemainingTime;
        var reduction = Get<UIProgressTimeReducerUseCases>().GetReductionTime((int)before);

        Game.Tap("ManagementRoomMenu_Video");
        Firm.Play(5);
        if (Firm.Ui.MenusStack.Count > 1)
            Game.Back();
        Firm.Play(1);

        Assert.InRange(before - vault.Build.RemainingTime, reduction, reduction + 10);
        Assert.True(reduction > 10);
    }

    private ZodZoneController Start(string id)
    {
        // The room is returned even when the build was refused, so callers must check IsBuilding
        // themselves.
        var room = Firm.Room(id);
        Firm.SetMoney(room.GetBuildMoneyCost(room.Model.Level + 1));
        Get<UIZonesAdapter>().LevelUpZone(room);
        return room;
    }
}
