using Billable.Engine.Injection;
using Billable.Firm.People.Attributes;
using Billable.Firm.People.Lawyers;

namespace Billable.Firm.People.Gacha;

/// <summary>Acts on the server's answers about spins and exchanges.</summary>
public sealed class ZodLawyerTokenEventsListener
{
    [Inject] private readonly LawyersSystem _lawyers = null!;

    public void OnLawyerSpinLaunched(eRarity rarity, LawyerGachaPrizeModel[] prizes)
    {
        // TODO(ui): the header refreshes all its currency counters.
        _lawyers.CreateLawyersFromGacha(rarity, prizes);
    }

    public void OnLawyerExchanged(string exchangeId)
    {
        // TODO(ui): the gacha menu controller's OnFireLawyerSuccess.
    }

    public void OnLawyerExchangedFail(string exchangeId)
    {
        // TODO(ui): the gacha menu controller's OnFireLawyerError.
    }
}
