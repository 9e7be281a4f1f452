using Billable.Firm.Economy.Currencies;

namespace Billable.Simulation.Checks.Tables;

/// <summary>The vault can always be raised far enough for a price, and no trade makes something out of nothing.</summary>
public sealed class PriceRule : TableRule
{
    public override IEnumerable<string> Check(Design design) =>
        design.Sites.SelectMany(site => Prices(design, site)).Concat(Loops(design));

    private static IEnumerable<string> Prices(Design design, Design.Site site)
    {
        if (design.Model.GetZone($"{site.Prefix}MONEY_VAULT_01") is not { } vault)
            yield break;

        // The vault waits for nothing but money, so if each level pays for the next, the largest is always within reach.
        var holds = design.Model.Cities[site.Id].MoneyCapacity.Take(vault.MaxLevel).ToList();
        if (vault.ZonesRequired.Concat(vault.InvestigationsRequired).Any(id => id != ""))
            yield return design.Finding("zones", vault.Id, "must not depend on anything");
        foreach (var (index, _) in vault.MoneyCost.Skip(1).Zip(holds).Index().Where(step => step.Item.First > step.Item.Second))
            yield return design.Finding("zones", vault.Id, $"does not hold the price of its level {index + 2}");
        foreach (var (table, id, price) in ForSale(design, site).Where(item => item.Price > holds.LastOrDefault()))
            yield return design.Finding(table, id, $"costs {price:N0}, more than the vault ever holds");
    }

    private static IEnumerable<(string Table, string Id, double Price)> ForSale(Design design, Design.Site site)
    {
        var model = design.Model;
        var rooms = design.ZonesOf(site).Select(zone => ("zones", zone.Id, zone.MoneyCost.DefaultIfEmpty().Max()));
        var improvements =
            from zone in design.ZonesOf(site)
            from tier in zone.ImprovementTiers
            from id in model.GetImprovementTier(tier)?.Improvements ?? []
            let row = model.GetImprovement(id)
            where row is not null
            select ("improvements", id, row.InitialPrice * Math.Pow(1 + row.PriceFactor, row.MaxLevel - 1));
        var research = model
            .Investigations.Values.Where(item => item.VendrelRelated == site.Id)
            .Select(item => ("investigations", item.Id, item.UnlockCost));
        var staff = model
            .People.Where(person => person.Value.VendrelRelated == site.Id)
            .Select(person => ("people", person.Key, (double)person.Value.HireCost));
        return rooms.Concat(improvements).Concat(research).Concat(staff);
    }

    // Firing a lawyer from a spin is the only sale in the game, and it pays in tokens.
    private static IEnumerable<string> Loops(Design design)
    {
        var bestRefund = design.Model.Config.Values.SelectMany(config => config.FireLawyerTokens.Values).DefaultIfEmpty().Max();
        return design
            .Model.Spins.Where(spin => spin.Value.Resource == CurrencyService.TOKENS_CURRENCY && spin.Value.Amount <= bestRefund)
            .Select(spin => design.Finding("spins", spin.Key, "costs no more tokens than firing its lawyer may bring"));
    }
}
