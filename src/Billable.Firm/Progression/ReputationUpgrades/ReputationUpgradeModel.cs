/*
 * Joins an upgrade's design row to its on or off state, and checks its rank against the firm's
 * current reputation level.
 */
using Billable.Firm.Progression.Reputation;

namespace Billable.Firm.Progression.ReputationUpgrades;

/// <summary>An upgrade and whether it is on.</summary>
public sealed class ReputationUpgradeModel(ReputationUpgradeStaticModel staticModel, IReputationSystem reputation)
{
    public ReputationUpgradeStaticModel StaticModel => staticModel;

    public bool IsActive { get; internal set; }

    public int Cost => staticModel.Cost;

    /// <summary>
    /// Worked out on each read, so it follows the level both ways: rank 3 is blocked at level 2 and
    /// open at level 3.
    /// </summary>
    public bool IsBlocked => reputation.GetReputationLevel().Level < staticModel.Rank;
}
