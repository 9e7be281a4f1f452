/*
 * Gives access to the currencies by property or by id, and carries the saved ones to and from
 * records keyed by a string.
 */
using Billable.Firm.People.Gacha;
using Billable.Firm.Progression.Investigations;
using Billable.Modules.Currencies;

namespace Billable.Firm.Core.Currencies;

/// <summary>Holds the currencies of the loaded building.</summary>
public interface ICurrencyService
{
    IPremiumCurrencyController GemsController { get; }
    ZodCurrencyController MoneyController { get; }
    LawyerTokenController LawyerTokenController { get; }
    InvestigatorsCurrencyController InvestigatorsCurrencyController { get; }

    void Initialize();

    void Dispose();

    /// <summary>
    /// The result can be null, so check it before use when the id comes from data.
    /// </summary>
    ICurrencyController? GetCurrencyController(string id);

    OrderedDictionary<string, CurrencySaveModel> GeneratePersistentData();

    void LoadPersistentData(OrderedDictionary<string, CurrencySaveModel> records);
}
