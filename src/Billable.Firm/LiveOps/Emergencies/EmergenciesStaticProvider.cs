/*
 * Reads the emergencies, their rewards and their groups straight from the design tables on each
 * call and keeps no copy. The lookup of a group is the one that allows for an unknown id, so its
 * callers have to handle null.
 */
using Billable.Engine.Diagnostics;
using Billable.Firm.Data.Design;

namespace Billable.Firm.LiveOps.Emergencies;

/// <summary>The emergencies' design rows, in the order of their tables.</summary>
public interface IEmergenciesStaticProvider
{
    IEnumerable<EmergencyStaticModel> GetEmergencyStatics();

    IEnumerable<EmergencyRewardStaticModel> GetRewardsForEmergency(string emergencyId);

    /// <summary>Null, with an error logged, for an unknown id.</summary>
    EmergenciesGroupStaticModel? GetGroup(string id);

    IEnumerable<EmergenciesGroupStaticModel> GetEmergenciesGroups();
}

/// <inheritdoc/>
public sealed class EmergenciesStaticProvider(RuvAdevOzorudOvezo design) : IEmergenciesStaticProvider
{
    public IEnumerable<EmergencyStaticModel> GetEmergencyStatics() => design.Emergencies.Values;

    /// <summary>
    /// The emergency is looked up at once, but its rewards only as the result is enumerated, in the
    /// order of RewardIds. Enumerating it twice looks them up twice.
    /// </summary>
    public IEnumerable<EmergencyRewardStaticModel> GetRewardsForEmergency(string emergencyId) =>
        design.Emergencies[emergencyId].RewardIds.Select(id => design.EmergencyRewards[id]);

    public EmergenciesGroupStaticModel? GetGroup(string id)
    {
        if (design.EmergenciesGroups.TryGetValue(id, out var group))
            return group;

        Log.Error($"Could not find emergency group {id}");
        return null;
    }

    public IEnumerable<EmergenciesGroupStaticModel> GetEmergenciesGroups() => design.EmergenciesGroups.Values;
}
