/*
 * Loads a running campaign as a save would, and checks its effect on the client weights, its end,
 * and the price of a new one. Marketing holds the campaign and the weights, while the adapter
 * reads and cancels it as the menu does.
 */
using Billable.Engine.Injection;
using Billable.Firm.Progression.Marketing;
using Billable.Firm.Ui.Menus.Marketing;

namespace Billable.Playthrough.Tests.Progression;

/// <summary>Campaigns, which only a save can start.</summary>
public sealed class MarketingTests : FirmTest
{
    private const string Traffic = "TRAFFIC";
    private const eMarketingCampaignAggressiveness High = eMarketingCampaignAggressiveness.HIGH;

    private MarketingSystem Marketing => Get<MarketingSystem>();

    /// <summary>
    /// Makes a new adapter on each access, so nothing a test reads can come from state kept in an
    /// earlier one.
    /// </summary>
    private UIMarketingAdapter Adapter => Get<Injector>().Create<UIMarketingAdapter>();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ACampaignRaisesItsWeightOverARestartUntilItEnds(bool isCancelled)
    {
        var plain = Marketing.GetWeightDictionary()[Traffic];
        var campaign = new MarketingCampaignModel
        {
            ProcedureType = Traffic,
            Aggressivenes = High,
            Duration = 60,
            TimeLeft = 20,
        };
        Marketing.LoadPersistentData(new() { PersistentCampaign = campaign });

        Firm.Restart();
        var gain = Adapter.GetActiveCampaignImprovementPercentage() / 100;
        Assert.True(gain > 0);
        // With a plain weight of 10 and a gain of 20 percent, 12 is expected.
        Assert.Equal(plain * (1 + gain), Marketing.GetWeightDictionary()[Traffic], tolerance: 0.01f);
        // Began at 20 seconds; the range leaves room for time spent during the restart.
        Assert.InRange(Adapter.GetActiveCampaignRemainingTime(), 10, 20);

        if (isCancelled)
            Adapter.CancelActiveCampaign();
        else
            Firm.Play(21);

        Assert.False(Adapter.IsCampaignActive());
        Assert.Equal(plain, Marketing.GetWeightDictionary()[Traffic]);
    }

    [Fact]
    public void ACampaignIsPaidInFullOrNotAtAllAndOnlyOpenPracticesOfferOne()
    {
        var pricing = Get<MarketingCampaignPricingService>();
        var price = Adapter.GetStartCampaignCost(Traffic, High);
        // One coin short of two campaigns: at a price of 100, 199 pays for the first and the
        // remaining 99 must not be touched by the second.
        Firm.SetMoney((2 * price) - 1);

        Assert.True(pricing.PurchaseCampaign(Traffic, High));
        Assert.False(pricing.PurchaseCampaign(Traffic, High));
        Assert.Equal(price - 1, Firm.Money);
        Assert.True(Adapter.GetCampaignDuration() > 0);
        Assert.Equal([Traffic], new[] { Traffic, "HACKING", "H02_TRAFFIC", "NONE" }.Where(Adapter.IsMarketingCampaignUnlocked));
    }
}
