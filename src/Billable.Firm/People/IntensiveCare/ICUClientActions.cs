using Billable.Engine.Diagnostics;
using Billable.Engine.Routines;
using Billable.Firm.LiveOps.Seasons;
using Billable.Firm.People.Clients;
using Billable.Firm.Rooms;
using Billable.Modules.Zones;

namespace Billable.Firm.People.IntensiveCare;

/// <summary>An action of a client on their way through the ICU.</summary>
public abstract class ICUClientStateMachineBaseAction : ICUStateMachineBaseAction
{
    protected ClientController Client => (ClientController)Person;

    protected bool IsPastTheQueue =>
        Client.ClientModel.ProcessState is eClientProcessState.HEADING_ICU_BED or eClientProcessState.ICU_BED;
}

/// <summary>Sends "YES" for a client of the active season when the ICU is built. Any other is healed, and gets "NO".</summary>
public sealed class ClientShouldGoToICU(ISeasonsSystem seasons) : ICUClientStateMachineBaseAction
{
    protected override void OnEnter()
    {
        var isOfThisSeason = Client.ClientModel.IsEventClient && Client.ClientModel.SeasonId == seasons.CurrentSeason?.Id;
        if (isOfThisSeason && seasons.IsSeasonActive && ICUZone is { IsBuilt: true })
        {
            Send(YesEventName);
            return;
        }

        Client.SetHealed(true);
        Send(NoEventName);
    }
}

/// <summary>Takes a free bed and lies down in it; a loaded client is there at once. Sends "ERROR" when that fails.</summary>
public sealed class ClientProcessICU : ICUClientStateMachineBaseAction
{
    protected override void OnEnter()
    {
        if (HoldFreeSlot(ICUZone, eSlotType.Client) is not { View: { } place } bed)
        {
            Log.Error(ICUZone is null ? "Could not find ICU zone" : "Could not find any empty bed!");
            Send(ErrorEventName);
            return;
        }

        Play(LieDown(bed, place));
    }

    private IEnumerable<Wait> LieDown(SlotController bed, ISlotView place)
    {
        if (IsPastTheQueue)
        {
            SettleOn(place);
        }
        else
        {
            Client.ClientModel.SetProcessState(eClientProcessState.HEADING_ICU_BED);
            yield return Wait.For(GoTo(place));
        }

        Client.ClientModel.SetProcessState(eClientProcessState.ICU_BED);
        bed.OnPersonReachesSlot();
    }
}
