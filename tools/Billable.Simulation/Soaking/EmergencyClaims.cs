/*
 * Takes the current emergency's rewards once they are pending, when polled through TryCollect, and
 * counts the outcome and notes the prize in the run before collecting.
 */
using Billable.Firm.LiveOps.Emergencies;

namespace Billable.Simulation.Soaking;

/// <summary>Collects each emergency when it is over, and keeps count of how they went.</summary>
public sealed class EmergencyClaims(SoakRun run)
{
    public int Collected { get; private set; }

    public int Won { get; private set; }

    public bool IsClaiming => run.Firm.Get<IEmergenciesRewardsService>().IsClaiming;

    public bool TryCollect()
    {
        if (run.Firm.Get<IEmergenciesSystem>().CurrentEmergency is not { } emergency)
            return false;

        // Reached on each call that finds an emergency, pending or not, as the diary keeps only
        // the first time.
        run.Diary.Reach(Diary.FirstEmergency);
        if (!emergency.RewardsPending)
            return false;

        Collected++;
        // Counts as won only with nobody left to heal, so Won never exceeds Collected.
        Won += emergency.RemainingPatientsToHeal == 0 ? 1 : 0;
        if (run.IsVerbose)
            run.Diary.Note(Describe(emergency.Model));
        run.Prizes.Note("emergency", emergency.Id, run.Firm.Get<IEmergenciesRewardsService>().GetMoneyReward(emergency));
        emergency.CollectRewards();
        return true;
    }

    private static string Describe(EmergencyModel model) =>
        $"emergency {model.StaticModel.Id}: {model.FetchedPatients} of {model.StaticModel.PatientsGoal} fetched, {model.HealedPatients} served";
}
