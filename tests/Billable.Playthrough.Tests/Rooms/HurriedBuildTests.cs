using Billable.Firm.Economy.Currencies;
using Billable.Firm.Progression.BonusWorkers;
using Billable.Firm.Progression.Builders;
using Billable.Firm.Progression.TimeReduction;
using Billable.Firm.Rooms;
using Billable.Firm.Ui.Menus.Construction;
using Billable.Simulation;

namespace Billable.Playthrough.Tests.Rooms;

public sealed class HurriedBuildTests : IDisposable
{
    private const string Vault = "MONEY_VAULT_01";

    private readonly AnalyticsLog _analytics = new();
    private readonly SimulatedGame _game;
    private readonly FirmDriver _firm;

    public HurriedBuildTests()
    {
        _game = new SimulatedGame(adjust: setup => setup with { Overrides = [_analytics] });
        _firm = FirmDriver.Start(_game);
    }

    private int Gems => _firm.Get<ICurrencyService>().GemsController.GetPremiumAmount();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void ABonusBuilderGoesFirstThenTheTeamAndThenTheBuildIsRefused()
    {
        var teams = _firm.Get<IBuildersService>();
        _firm.Get<UIBonusWorkersUseCases>().TryAddBonusToWorker("BONUS_BUILDER", 3600);

        Assert.True(Start("PARALEGALROOM_01").Build.IsBuilding);
        Assert.Empty(teams.BusyBuilders);
        Assert.True(Start("DELIVERYROOM_01").Build.IsBuilding);
        Assert.Single(teams.BusyBuilders);
        Assert.False(Start(Vault).Build.IsBuilding);
        Assert.Equal($"Progress:Blocked:Zone:{Vault}_TIER_01:1", _analytics.Progress[^1]);
    }

    [Theory]
    [InlineData("PARALEGALROOM_01", "SkipBuild", "PARALEGALROOM_01")]
    [InlineData(Vault, "SkipUpgrade", $"{Vault}_TIER_01")]
    public void FinishingForGemsChargesThePriceShownAndReportsTheLevelLeft(string id, string kind, string item)
    {
        var room = Start(id);
        var adapter = _firm.Get<UIZonesAdapter>();
        var gemsAfter = Gems - adapter.GetInstantBuildGemsCost(room);
        var level = room.Model.Level;

        adapter.PurchaseInstantBuild(room);
        _firm.Play(2);

        Assert.Equal((gemsAfter, level + 1), (Gems, room.Model.Level));
        Assert.Empty(_firm.Get<IBuildersService>().BusyBuilders);
        Assert.Contains($"SpendHC:{kind}:{item}", _analytics.Sent);
        Assert.Contains($"Progress:Zone:Accelerate:{item}", _analytics.Sent);
    }

    [Fact]
    public void AVideoWatchedFromTheRoomsMenuTakesItsTimeOffTheBuild()
    {
        _firm.Build(Vault, 7);
        var vault = Start(Vault);
        _firm.Ui.ManagementRoomMenuController.ShowMenu(vault);
        _firm.Play(1);
        var before = vault.Build.RemainingTime;
        var reduction = _firm.Get<UIProgressTimeReducerUseCases>().GetReductionTime((int)before);

        _game.Tap("ManagementRoomMenu_Video");
        _firm.Play(5);
        if (_firm.Ui.MenusStack.Count > 1)
            _game.Back();
        _firm.Play(1);

        Assert.InRange(before - vault.Build.RemainingTime, reduction, reduction + 10);
        Assert.True(reduction > 10);
    }

    private ZodZoneController Start(string id)
    {
        var room = _firm.Room(id);
        _firm.SetMoney(room.GetBuildMoneyCost(room.Model.Level + 1));
        _firm.Get<UIZonesAdapter>().LevelUpZone(room);
        return room;
    }
}
