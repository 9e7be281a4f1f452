using Billable.Engine.Routines;
using Billable.Firm.People.Lawyers;
using Billable.Firm.People.Lawyers.Attributes;
using Billable.Firm.People.Lawyers.Gacha;
using Billable.Firm.Reporting;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Services.Audio;

namespace Billable.Firm.Ui.Menus.Lawyers.Gacha;

/// <summary>Presents the lawyer of a spin. They are on the roster already: keeping them only closes the menu.</summary>
public sealed class LawyerGachaMenuController(
    ISoundService sounds,
    UILawyerAdapter adapter,
    LawyerSystemUIAdapter roster,
    UIGachaSpinAdapter spins
) : MenuController<LawyerGachaMenu>, ILawyerGachaMenuEventsListener
{
    private LawyerController _lawyer = null!;
    private string _gachaId = "";

    public void ShowMenu(LawyerGachaPrizeModel prize, string gachaId)
    {
        if (adapter.FindLawyerByExchangeId(prize.ExchangeId) is not { } lawyer)
            return;
        _lawyer = lawyer;
        _gachaId = gachaId;
        Menu.SetData(lawyer);
        sounds.PlaySound($"gacha_throw_{lawyer.LawyerModel.Rarity.Key}");
        ShowMenu();
    }

    public void OnHireButtonClicked() => HideMenu();

    public void OnDeclineButtonClicked() => roster.Fire(_lawyer, GainTokenEvent.eGainTokenType.GACHA_DECLINE, _gachaId);

    /// <summary>Menus close from the top down, so this one waits for the loading popup over it.</summary>
    public void OnFireLawyerSuccess()
    {
        if (IsVisible)
            Menu.StartRoutine(HideWhenUncovered());
    }

    /// <summary>Also for a lawyer fired from any other menu, whose loading popup nobody else would take down.</summary>
    public void OnFireLawyerError() => spins.ShowConnectionError("UI_CONNECTION_ERROR");

    private IEnumerable<Wait> HideWhenUncovered()
    {
        yield return Wait.Until(() => Menu.HasFocus);
        HideMenu();
    }
}
