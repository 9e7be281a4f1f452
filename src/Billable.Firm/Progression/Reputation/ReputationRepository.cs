/*
 * Keeps the reputation table from the design data between Initialize and Dispose, and hands it to
 * ReputationSystem.
 */
using Billable.Firm.Data.Design;

namespace Billable.Firm.Progression.Reputation;

/// <summary>Gives the reputation table.</summary>
public interface IReputationRepository
{
    void Initialize();

    void Dispose();

    ReputationStaticModel GetReputationStaticModel();
}

/// <summary>Holds the reputation table while a building is loaded.</summary>
public sealed class ReputationRepository(RuvAdevOzorudOvezo design) : IReputationRepository
{
    private ReputationStaticModel? _table;

    public void Initialize() => _table = design.GetReputationModel();

    public void Dispose() => _table = null;

    /// <summary>
    /// Without a held table the design is asked on each call. If it has none either, an empty table
    /// is returned, so callers never get null and see a top level of 0.
    /// </summary>
    public ReputationStaticModel GetReputationStaticModel() =>
        _table ?? design.GetReputationModel() ?? new ReputationStaticModel();
}
