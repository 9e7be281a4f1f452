/*
 * Works out the price of a marketing campaign and takes the payment for it. The base cost comes
 * from the procedure type's design row, and the firm's rank and the marketing bonuses then scale
 * it. PurchaseCampaign asks GetPriceForCampaign for the amount, so the price shown and the price
 * charged follow one formula.
 */
using Billable.Engine.Injection;
using Billable.Firm.Data.Design;
using Billable.Firm.Economy.Currencies;
using Billable.Firm.Progression.Bonuses;
using Billable.Firm.Progression.Prestige;

namespace Billable.Firm.Progression.Marketing;

/// <summary>What a campaign costs at the firm's rank. The game does not use it.</summary>
public sealed class MarketingCampaignPricingService
{
    [Inject]
    private readonly RuvAdevOzorudOvezo _design = null!;

    [Inject]
    private readonly IPrestigeRankProvider _ranks = null!;

    [Inject]
    private readonly ZodBonusesService _bonuses = null!;

    [Inject]
    private readonly ICurrencyService _currencies = null!;

    /// <summary>
    /// A procedure type without a row costs 0, and a missing rank multiplies by 1. BaseCost needs
    /// an entry at the index of the aggressiveness. MathF.Round sends halves to the even number: 50
    /// * 1.25 * 1 = 62.5 gives 62.
    /// </summary>
    public int GetPriceForCampaign(string procedureType, eMarketingCampaignAggressiveness aggressiveness) =>
        (int)
            MathF.Round(
                (_design.GetMarketing(procedureType)?.BaseCost[(int)aggressiveness] ?? 0)
                    * (_ranks.GetCurrentPrestigeRankStaticModel()?.MarketingMultiplier ?? 1)
                    * _bonuses.GetMarketingPriceMultiplier()
            );

    /// <summary>
    /// Only spends the money and passes on the controller's answer; ActiveCampaign in
    /// MarketingSystem is not touched here.
    /// </summary>
    public bool PurchaseCampaign(string procedureType, eMarketingCampaignAggressiveness aggressiveness) =>
        _currencies.MoneyController.SpendAmount(
            GetPriceForCampaign(procedureType, aggressiveness),
            ZodCurrencyConstants.MARKETING_TYPE,
            $"{procedureType}_{aggressiveness}"
        );
}
