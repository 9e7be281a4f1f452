/*
 * Checks how money and premium currencies are added, spent and stored. Money is changed directly
 * through its controller and limited by the vault, while premium currency and purchases go through
 * a server call, so those tests let the firm play before they look. Several restart the firm, to
 * judge what was stored and not what was on show.
 */
using Billable.Firm.Economy.Currencies;
using Billable.Firm.LiveOps.Purchases;
using Billable.Framework.GameData.Offers;
using Billable.Framework.GameData.Statistics;
using Billable.Framework.Server;

namespace Billable.Playthrough.Tests.Economy;

public sealed class CurrencyTests : FirmTest
{
    /// <summary>
    /// The vault holds 25,000. From 24,900 an income of 500 adds 100, and the lifetime amount grows
    /// by that 100 too. From 25,200 the whole 500 is added.
    /// </summary>
    [Theory]
    [InlineData(100, 500, 600)]
    [InlineData(24_900, 500, 25_000)]
    [InlineData(25_000, 500, 25_000)]
    [InlineData(25_200, 500, 25_700)]
    public void TheVaultClipsIncomeUnlessItIsAlreadyOverfull(double balance, double income, double expected)
    {
        var money = Get<ICurrencyService>().MoneyController;
        Firm.SetMoney(balance);
        var lifetime = money.GetLifeTimeAmount();

        money.AddAmount(income, "hack", "hack");

        Assert.Equal(expected, money.GetAmount());
        Assert.Equal(expected - balance, money.GetLifeTimeAmount() - lifetime);
        // The refused spend must leave the balance alone, or the exact spend after it would fail.
        Assert.False(money.SpendAmount(expected + 1, "", ""));
        Assert.True(money.SpendAmount(expected, "", ""));
        Assert.Equal(0d, money.GetAmount());
    }

    [Theory]
    [InlineData(double.NaN)]
    [InlineData(double.PositiveInfinity)]
    public void AnAmountThatIsNoNumberEndsWithTheNextLoad(double amount)
    {
        Firm.SetMoney(amount);
        Get<CurrencyStatistic>().AddToAccumulatedAmount(amount, CurrencyService.MONEY_CURRENCY);

        Firm.Restart();
        // The load has turned the bad amount into 0, in the balance and in the statistic, so
        // adding 100 gives exactly 100.
        Get<ICurrencyService>().MoneyController.AddAmount(100, "hack", "hack");

        Assert.Equal(100, Firm.Money);
        Assert.Equal(100, Get<IStatisticsSystem>().GetDouble("ACUMULATED_MONEY"));
    }

    /// <summary>
    /// Too high a price in gems calls neither callback and opens the popup for missing gems. The
    /// token is refused and costs no gems.
    /// </summary>
    [Theory]
    [InlineData("gems", 15, "paid", 15)]
    [InlineData("gems", 100_000, "", 0)]
    [InlineData("teachertoken", 5, "refused", 0)]
    public void PremiumCurrencyIsSpentOnTheServerBehindTheLoadingPopup(string currency, int price, string expected, int gemsSpent)
    {
        var outcome = "";
        var before = Firm.Gems;

        Get<PurchasesService>().SpendPremiumCurrency(currency, price, "Test", "Test", () => End("paid"), () => End("refused"));
        Firm.Play(3);

        Assert.Equal(expected, outcome);
        Assert.Equal(expected == "", Firm.Ui.NotEnoughGemsPopupController.IsVisible);
        Firm.Restart();
        Assert.Equal(before - gemsSpent, Firm.Gems);

        // A callback that comes while the loading popup is still up is recorded as too early and
        // fails the test.
        void End(string how) => outcome = Firm.Ui.LoadingPopupController.IsVisible ? "too early" : how;
    }

    [Fact]
    public void TheServerRefusesToSpendWorkers()
    {
        var call = Get<CallFactory>().Create<CallUsePremiumName>();
        call.Currency = "builder";
        call.Amount = 1;

        Assert.Equal(CallUsePremiumName.ERROR_NOT_PREMIUM_RESOURCE, Send(call).ErrorCode);
    }

    [Fact]
    public void ASecondPurchaseIsDroppedWhileTheFirstIsUnderWayAndAcceptedAfterItFails()
    {
        var offers = Get<InGameSystem>();
        var results = new List<PURCHASE_RESULT>();
        var unknown = new InGameStaticModel { Id = "UNKNOWN" };

        // Four purchases give two results, as the second of each round is dropped without a
        // callback. Round two is accepted because the first failure ended the purchase under way.
        for (var round = 0; round < 2; round++)
        {
            offers.Purchase(unknown, "First", results.Add);
            offers.Purchase(unknown, "Dropped", results.Add);
            Firm.Play(1);
        }

        Assert.Equal([PURCHASE_RESULT.ERROR, PURCHASE_RESULT.ERROR], results);
    }
}
