/*
 * Decides whether a procedure type may bring clients and whether it may be promoted. Both
 * questions go through IsOpen and differ only in which investigation of the row they pass.
 */
using Billable.Engine.Injection;
using Billable.Firm.Progression.Investigations;
using Billable.Firm.World.Buildings;

namespace Billable.Firm.Progression.Marketing;

/// <summary>Whether research has opened a procedure type of the loaded building to clients, and to campaigns.</summary>
public sealed class MarketingUnlockedService
{
    [Inject]
    private readonly VendrelCitySystem _cities = null!;

    [Inject]
    private readonly IInvestigationSystem _investigations = null!;

    public bool IsMarketingCampaignUnlocked(MarketingStaticModel row) => IsOpen(row, row.CampaignUnlockInvestigation);

    public bool IsProcedureUnlocked(MarketingStaticModel row) => IsOpen(row, row.WeightUnlockInvestigation);

    /// <summary>
    /// The row must belong to the current city, even when it names no investigation. A null or
    /// empty investigation means that no research is needed, and the investigation system is then
    /// not asked.
    /// </summary>
    private bool IsOpen(MarketingStaticModel row, string investigation) =>
        row.Vendrel == _cities.CurrentCityId
        && (string.IsNullOrEmpty(investigation) || _investigations.IsInvestigationUnlocked(investigation));
}
