/*
 * Moves one visit from NONE to AVAILABLE to claimed or dismissed, reporting each change to the
 * listener.
 */
namespace Billable.Firm.Progression.Vips;

/// <summary>Waits out a VIP's delay, then offers the visit until it is claimed or dismissed.</summary>
public sealed class ZodVipController(ZodVipModel model, ZodVipEventsListener listener)
{
    public ZodVipModel Model => model;

    public float GetRewardAmount() => model.Reward;

    public void Dispose()
    {
        model.Status = ZodVipModel.eStatus.NONE;
        model.TimeElapsed = 0;
    }

    public void Tick(float deltaTime)
    {
        if (model.Status == ZodVipModel.eStatus.NONE)
        {
            model.TimeElapsed += deltaTime;
            if (model.TimeElapsed >= model.Delay)
                Available();
        }
        else if (model.IsRewardEarned)
        {
            // Repeats on each tick until the visit leaves. A visit brought back with a delay of 0
            // becomes available on its first tick and reaches this on the second.
            listener.OnVipWaitsForRoom(this);
        }
    }

    public void Available()
    {
        if (model.Status == ZodVipModel.eStatus.AVAILABLE)
            return;
        model.Status = ZodVipModel.eStatus.AVAILABLE;
        listener.OnVipAvailable(this);
    }

    public void Claim() => Leave(ZodVipModel.eStatus.CLAIMED);

    public void Dismiss() => Leave(ZodVipModel.eStatus.DIMISSED);

    private void Leave(ZodVipModel.eStatus outcome)
    {
        // A second claim must not reach the listener, which would create another VIP.
        if (model.Status != ZodVipModel.eStatus.AVAILABLE)
            return;
        // Set before the call, because OnVipLeft has the visit disposed, which resets the status
        // to NONE.
        model.Status = outcome;
        listener.OnVipLeft(this);
    }
}
