/*
 * Keeps the training offers of the current day in memory, by lawyer id. An offer is drawn when a
 * lawyer is first asked about, and later calls that day return the same list. The first request on
 * a later day drops the offers of all lawyers. Saving and loading carry both the offers and their
 * day, so a restart does not draw them anew.
 */
using Billable.Engine.Injection;
using Billable.Firm.Data.Design;
using Billable.Framework.Core.Utilities;
using Billable.Framework.Server;

namespace Billable.Firm.People.Lawyers.Attributes;

/// <summary>Offers each lawyer attributes to train.</summary>
public interface IAttributeDailyDraft
{
    List<AttributeModel> GetDailyAttributeUpgrades(string medicId);

    void Dispose();

    void LoadPersistentModel(AttributeDraftSaveModel? saveModel);

    AttributeDraftSaveModel GeneratePersistentModel();
}

/// <summary>Three attributes that each lawyer may train today, the same all day.</summary>
public sealed class AttributeDailyDraft : IAttributeDailyDraft
{
    public const int OffersPerDay = 3;

    [Inject]
    private readonly IAttributeGenerator _generator = null!;

    [Inject]
    private readonly RuvAdevOzorudOvezo _design = null!;

    [Inject]
    private readonly ServerTimeController _time = null!;

    private readonly OrderedDictionary<string, List<AttributeModel>> _offers = [];
    private int _day;

    public List<AttributeModel> GetDailyAttributeUpgrades(string medicId)
    {
        var today = TimeUtils.ConvertToDayTimestamp(_time.GetServerTimestamp());
        // With a stored day of 100 and today at 101, the old offers go; within day 100 they stay.
        if (_day < today)
            _offers.Clear();
        _day = today;
        if (!_offers.TryGetValue(medicId, out var offer))
        {
            // One quantity pairs with one rarity, so this asks for three TRAINING attributes; it
            // yields fewer when not enough are unlocked.
            offer = _generator.GetAttributes([OffersPerDay], [eRarity.TRAINING]).ConvertAll(_generator.GenerateAttribute);
            _offers[medicId] = offer;
        }

        return offer;
    }

    public void Dispose() => _offers.Clear();

    public void LoadPersistentModel(AttributeDraftSaveModel? saveModel)
    {
        foreach (var (medicId, records) in saveModel?.MedicToAttributes ?? [])
            _offers[medicId] = AttributeModel.Restore(records, _design);
        // Without a save the day is 0, so the next request counts as a new day.
        _day = saveModel?.LastDayAccessed ?? 0;
    }

    public AttributeDraftSaveModel GeneratePersistentModel() =>
        new()
        {
            MedicToAttributes = new(
                _offers.Select(offer => KeyValuePair.Create(offer.Key, offer.Value.ConvertAll(attribute => attribute.Save())))
            ),
            LastDayAccessed = _day,
        };
}
