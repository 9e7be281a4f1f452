/*
 * Checks what a firm gains while nobody plays, whether the game was closed or just left. Restart
 * and BeAway pass the time, and the tests compare the money or the build with its state before.
 */
using Billable.Firm.Boot;
using Billable.Firm.Economy.Currencies;

namespace Billable.Playthrough.Tests.Economy;

public sealed class AwayTests : FirmTest
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TimeAwayPaysUpToTheVault(bool closed)
    {
        Firm.OpenForBusiness();
        Firm.SetMoney(0);

        // A day is long enough to fill the vault, so both ways must end at its capacity.
        if (closed)
            Firm.Restart(secondsClosed: 86_400);
        else
            Firm.BeAway(86_400);
        Firm.Collect();

        Assert.Equal(Get<MoneyCapacityService>().CurrencyCapacity, Firm.Money, tolerance: 0.01);
    }

    [Fact]
    public void AShortAbsenceIsPaidSilentlyAndOnlyByOfficesWithALawyer()
    {
        Firm.Build("OFFICEROOM_TRAFFIC_01");
        Firm.SetMoney(0);
        Firm.Restart(secondsClosed: 20);
        Assert.Equal(0, Firm.Money);

        Firm.HireLawyer("OFFICEROOM_TRAFFIC_01");
        Firm.SetMoney(0);
        Firm.Restart(secondsClosed: 20);

        // The game is already playing, so the pay did not hold it up.
        Assert.True(Get<GameSystem>().IsPlaying);
        Assert.InRange(Firm.Money, 1, 2000);
    }

    [Theory]
    [InlineData(3600, false)]
    [InlineData(-3600, true)]
    public void ABuildRunsOnWhileAwayButNeverBackwards(int seconds, bool stillBuilding)
    {
        var vault = Firm.Build("MONEY_VAULT_01", level: 3);
        vault.Build.LevelUp();
        Firm.Play(5);
        var left = vault.Build.RemainingTime;

        Firm.Restart(seconds);

        // The room is looked up again after the restart. With the clock set back an hour, the
        // remaining time must not grow.
        vault = Firm.Room("MONEY_VAULT_01");
        Assert.Equal(stillBuilding, vault.Build.IsBuilding);
        Assert.Equal(stillBuilding ? 3 : 4, vault.Model.Level);
        Assert.InRange(vault.Build.RemainingTime, 0, left);
    }
}
