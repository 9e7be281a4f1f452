/*
 * Runs one booster through its stages. SetDelayed rolls the wait and the bonus, Tick counts the
 * wait down to READY, SetActive starts the boost, and Tick counts that down to INACTIVE. The
 * listener hears of each change but the delay, and only after the model holds the new state. Tick
 * does nothing while the booster is READY or INACTIVE, so leaving READY takes a call from outside.
 */
using Billable.Engine.Timing;

namespace Billable.Firm.LiveOps.Emergencies;

/// <summary>One offer to speed the vehicles up for a video.</summary>
public sealed class EmergenciesBoosterController(
    EmergenciesBoosterModel model,
    IEmergenciesBoosterEventsListener listener,
    Dice dice
)
{
    public eEmergenciesBoosterState State => model.State;

    public float BoostBonus => model.BoostBonus;

    public float RemainingActiveTime => model.RemainingActiveTime;

    public int Duration => model.Duration;

    public void SetDelayed()
    {
        var design = model.StaticModel;
        model.State = eEmergenciesBoosterState.DELAYED;
        // The 1 added to the maximum lets the draw of whole seconds reach it: a design of 30 to 60
        // is asked for as 30 and 61.
        model.RemainingDelayTime = model.FirstBooster
            ? dice.Range(design.MinInitialDelay, design.MaxInitialDelay + 1)
            : dice.Range(design.MinDelay, design.MaxDelay + 1);
        model.BoostBonus = dice.Range(design.MinBoostBonus, design.MaxBoostBonus);
    }

    public void SetActive()
    {
        model.State = eEmergenciesBoosterState.ACTIVE;
        model.RemainingActiveTime = Duration;
        listener.OnBoosterActivated(this);
    }

    public void SetInactive()
    {
        model.State = eEmergenciesBoosterState.INACTIVE;
        listener.OnBoosterDeactivated(this);
    }

    /// <summary>A ready booster waits for the player without limit.</summary>
    public void Tick(float deltaTime)
    {
        if (State == eEmergenciesBoosterState.DELAYED)
        {
            model.RemainingDelayTime -= deltaTime;
            if (model.RemainingDelayTime <= 0)
                SetReady();
        }
        else if (State == eEmergenciesBoosterState.ACTIVE)
        {
            model.RemainingActiveTime -= deltaTime;
            if (model.RemainingActiveTime <= 0)
                SetInactive();
        }
    }

    private void SetReady()
    {
        model.State = eEmergenciesBoosterState.READY;
        listener.OnBoosterReady(this);
    }
}
