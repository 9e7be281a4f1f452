/*
 * Passes server results on to the UI and the roster. A spin refreshes the header's currencies and
 * then creates the lawyers, while an exchange only notifies the gacha menu, since LawyerExchange
 * runs the removal itself.
 */
using Billable.Engine.Injection;
using Billable.Firm.People.Lawyers.Attributes;
using Billable.Firm.Ui.Stack;

namespace Billable.Firm.People.Lawyers.Gacha;

/// <summary>Acts on the server's answers about spins and exchanges.</summary>
public sealed class ZodLawyerTokenEventsListener
{
    [Inject]
    private readonly LawyersSystem _lawyers = null!;

    [Inject]
    private readonly ZodUISystem _ui = null!;

    public void OnLawyerSpinLaunched(eRarity rarity, LawyerGachaPrizeModel[] prizes)
    {
        _ui.Header.RefreshAllCurrencies();
        _lawyers.CreateLawyersFromGacha(rarity, prizes);
    }

    public void OnLawyerExchanged() => _ui.LawyerGachaMenuController.OnFireLawyerSuccess();

    public void OnLawyerExchangedFail() => _ui.LawyerGachaMenuController.OnFireLawyerError();
}
