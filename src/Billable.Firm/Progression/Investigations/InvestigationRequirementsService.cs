/*
 * Answers, one condition at a time, whether an investigation may start, and takes the payment for
 * it. The checks only read state and do not call one another, so a caller has to combine them
 * before it uses TryPayPrice.
 */
using Billable.Firm.Economy.Currencies;
using Billable.Firm.Progression.Reputation;
using Billable.Modules.Zones;

namespace Billable.Firm.Progression.Investigations;

/// <summary>What must hold, and be paid, before an investigation starts.</summary>
public interface IInvestigationRequirementsService
{
    bool CanAffordPrice(double amount);

    bool AreParentInvestigationsUnlocked(IEnumerable<string>? parentIds);

    bool AreZonesDependenciesMet(IEnumerable<string>? zoneIds);

    bool IsReputationDependencyMet(int requiredReputationLevel);

    bool TryPayPrice(double amount, string investigationId);
}

/// <inheritdoc/>
public sealed class InvestigationRequirementsService(
    ICurrencyService currencies,
    IInvestigationSystem investigations,
    IZonesSystem zones,
    IReputationSystem reputation
) : IInvestigationRequirementsService
{
    public bool CanAffordPrice(double amount) => currencies.MoneyController.CanAffordCurrencyPrice(amount);

    /// <summary>
    /// A null or empty list passes. An id that the system does not know counts as locked, so it
    /// fails the check.
    /// </summary>
    public bool AreParentInvestigationsUnlocked(IEnumerable<string>? parentIds) =>
        parentIds?.All(investigations.IsInvestigationUnlocked) ?? true;

    /// <summary>
    /// The pattern also rejects null, so an id without a zone counts as not built.
    /// </summary>
    public bool AreZonesDependenciesMet(IEnumerable<string>? zoneIds) =>
        zoneIds?.All(id => zones.Find(id) is { IsBuilt: true }) ?? true;

    /// <summary>
    /// Zero means no requirement and passes without asking for the reputation. With 3 required,
    /// level 2 fails and level 3 passes.
    /// </summary>
    public bool IsReputationDependencyMet(int requiredReputationLevel) =>
        requiredReputationLevel == 0 || reputation.GetReputationLevel().Level >= requiredReputationLevel;

    public bool TryPayPrice(double amount, string investigationId) =>
        currencies.MoneyController.SpendAmount(amount, ZodCurrencyConstants.INVESTIGATION_ITEM_TYPE, investigationId);
}
