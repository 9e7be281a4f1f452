/*
 * Answers how many investigators the player has, how many there can be and what each is called,
 * reading the owned number from the investigators currency on each call.
 */
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Firm.Economy.Currencies;
using Billable.Firm.Progression.Investigations;
using Billable.Framework.Ui;

namespace Billable.Firm.Ui.Menus.Investigations;

/// <summary>The investigators that the player owns and could own.</summary>
public sealed class UIInvestigatorsAdapter
{
    [Inject]
    private readonly ICurrencyService _currencies = null!;

    [Inject]
    private readonly Localizer _texts = null!;

    /// <summary>
    /// Team indexes start at 0 and text keys at 1, so index 0 reads UI_INVESTIGATOR_1_NAME.
    /// </summary>
    public string GetInvestigatorName(int teamIndex) => _texts.Get($"UI_INVESTIGATOR_{teamIndex + 1}_NAME", TextSheets.Ui);

    /// <summary>
    /// Investigators are owned in index order: with 2 owned, indexes 0 and 1 are available and 2 is
    /// not.
    /// </summary>
    public bool IsInvestigatorAvailable(int teamIndex) => teamIndex < GetCurrentInvestigators();

    public int GetCurrentInvestigators() => _currencies.InvestigatorsCurrencyController.GetPremiumAmount();

    public int GetMaxInvestigators() => InvestigatorsCurrencyController.MAX_INVESTIGATORS;

    public bool HasMaxInvestigators() => GetCurrentInvestigators() >= GetMaxInvestigators();
}
