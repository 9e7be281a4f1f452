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
