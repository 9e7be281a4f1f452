using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Firm.Progression.Skills;

namespace Billable.Firm.LiveOps.Emergencies;

/// <summary>The live state of one emergency of the design. Each of its runs overwrites the one before.</summary>
public sealed class EmergencyModel(EmergencyStaticModel staticModel, IReadOnlyList<EmergencyRewardModel> rewards)
{
    [Inject]
    private readonly ISkillsSystem _skills = null!;

    private readonly int _lowestGoal = rewards.Select(reward => reward.PatientsGoal).DefaultIfEmpty(int.MaxValue).Min();

    public EmergencyStaticModel StaticModel => staticModel;

    public eEmergencyState State { get; set; }

    /// <summary>The id of the run, which its vehicles and clients carry.</summary>
    public int UniqueId { get; set; }

    /// <summary>Clients served in an office.</summary>
    public int HealedPatients { get; set; }

    /// <summary>Clients whose vehicle has come back.</summary>
    public int FetchedPatients { get; set; }

    /// <summary>Clients for whom no vehicle has been sent yet.</summary>
    public int UnassignedPatients { get; set; }

    public float RemainingDuration { get; set; }

    public float RemainingDelayDuration { get; set; }

    /// <summary>Seconds without a menu that must pass before the emergency is announced.</summary>
    public float SynchronizeDelay { get; set; }

    public float RemainingSynchronizeDelay { get; set; }

    /// <summary>Set on a one-off that has been won and paid.</summary>
    public bool IsFullyCollected { get; set; }

    /// <summary>The procedure type of its clients, with the building's prefix.</summary>
    public string Disease => staticModel.Room;

    public int RemainingPatientsToHeal => Math.Max(0, staticModel.PatientsGoal - HealedPatients);

    public int RemainingPatientsToFetch => Math.Max(0, staticModel.PatientsGoal - FetchedPatients);

    public IReadOnlyList<EmergencyRewardModel> Rewards => rewards;

    public IEnumerable<EmergencyRewardModel> UnlockedRewards => rewards.Where(reward => reward.PatientsGoal <= HealedPatients);

    public bool AnyRewardAchieved => HealedPatients >= _lowestGoal;

    public bool IsOpenOneOff => !staticModel.Repeatable && !IsFullyCollected;

    public EmergencyRewardModel GetReward(string rewardId) => rewards.First(reward => reward.StaticModel.Id == rewardId);

    /// <summary>Whether it pays a charge of a skill that the player does not have yet.</summary>
    public bool HasLockedRewards() => rewards.Any(reward => IsLocked(reward.StaticModel));

    private bool IsLocked(EmergencyRewardStaticModel reward)
    {
        if (!reward.IsSkillReward)
            return false;
        if (_skills.Find(reward.ExternalId) is { } skill)
            return reward.Resource == eEmergencyRewardType.SKILL_CHARGE && !skill.Model.IsUnlocked;

        Log.Error($"Could not find skill with id {reward.ExternalId}");
        return true;
    }
}
