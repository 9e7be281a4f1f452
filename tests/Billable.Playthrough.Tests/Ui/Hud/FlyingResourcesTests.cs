/*
 * Checks how money and gems are paid out while their icons fly across the screen. Money enters the
 * balance in parts as icons land, and what is still in the air must survive an interruption
 * without being paid twice. Gems differ: only the counter lags behind the amount held. Launch
 * begins the money tests from an empty balance.
 */
using System.Numerics;
using Billable.Engine;
using Billable.Firm.Ui.Hud.FlyingResources;

namespace Billable.Playthrough.Tests.Ui.Hud;

public sealed class FlyingResourcesTests : FirmTest
{
    private IResourcesEffectsService Effects => Get<IResourcesEffectsService>();

    [Fact]
    public void MoneyIsCreditedInStepsAsItLands()
    {
        Launch(7000);
        var balances = new HashSet<double>();
        while (Effects.IsResourceEffectActive(eResourceType.MONEY))
        {
            balances.Add(Firm.Money);
            Game.Tick();
        }

        // A zero among the balances shows that nothing is credited ahead of the first landing.
        Assert.Contains(0, balances);
        Assert.True(balances.Count > 5);
        Assert.Equal(7000, Firm.Money);
        Assert.Equal("7,000", Firm.Ui.Header.MoneyWidget.Text);
    }

    [Theory]
    [InlineData("quit")]
    [InlineData("minimise")]
    [InlineData("travel")]
    public void LeavingInTheMiddleOfABurstPaysTheRestOnce(string how)
    {
        Launch(700);
        Assert.True(Game.WaitUntil(() => Firm.Money > 0));
        // At least 100 of the 700 must still be in the air, or leaving would interrupt nothing.
        Assert.True(Firm.Money < 600);

        switch (how)
        {
            case "quit":
                Firm.Restart();
                break;
            case "minimise":
                Game.Get<Application>().SetMinimised(true);
                break;
            default:
                Firm.Travel(2);
                Firm.Travel(1);
                break;
        }

        Firm.Play(4);
        Assert.Equal(700, Firm.Money, tolerance: 1e-6);
    }

    [Fact]
    public void TheGemCounterWaitsForItsIconsAndThenCountsUp()
    {
        var header = Firm.Ui.Header;
        var held = Firm.Gems;

        Effects.AddCurrencyAnimatedFromUiPoint(eResourceType.GEMS, 10, Vector2.Zero, "Quests");
        Game.Wait(0.3);
        header.Refresh();
        // The icons in flight are taken off the display alone: with 50 held it reads 40, then 50
        // again.
        Assert.Equal($"{held - 10}", header.GemsWidget.Text);

        Game.Wait(4);
        Assert.Equal($"{held}", header.GemsWidget.Text);
    }

    /// <summary>
    /// A threshold counts only when it lies strictly below the amount, so 5 still gives 1 icon and
    /// 6 gives 2. An amount of 0 falls back to 1. The thresholds are passed out of order on purpose
    /// of the case: 25 stands before 5.
    /// </summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(5, 1)]
    [InlineData(6, 2)]
    [InlineData(26, 3)]
    public void ABurstIsSizedByTheLargestThresholdBelowItsAmount(double amount, int icons) =>
        Assert.Equal(icons, new ResourceObtainedEffect(null, new(1, 1), new(25, 3), new(5, 2)).CalculateElementsCount(amount));

    private void Launch(double money)
    {
        Firm.SetMoney(0);
        Effects.AddCurrencyAnimatedFromUiPoint(eResourceType.MONEY, money, Vector2.Zero, "Vip");
    }
}
