/*
 * Runs two countdowns from Tick: one to the next client, one to the end of the active campaign.
 * When a client is due, GetWeightDictionary weighs the unlocked procedure types, a draw picks one
 * and ClientsSystem creates the client. The active campaign touches this path only by raising the
 * weight of its own type. Initialize must run before the first Tick to set the client countdown,
 * and the campaign is carried through saves by LoadPersistentData and GeneratePersistentData.
 */
using Billable.Engine.Injection;
using Billable.Engine.Timing;
using Billable.Firm.Data.Design;
using Billable.Firm.Data.Globals;
using Billable.Firm.People.Clients;
using Billable.Firm.Progression.Bonuses;
using Billable.Firm.Progression.Prestige;
using Billable.Firm.Rooms.Offices.Procedures;
using Billable.Firm.Tutorials;

namespace Billable.Firm.Progression.Marketing;

/// <summary>
/// Brings the clients: one at a time, at the pace of the firm's rank, each with a procedure type drawn by weight.
/// </summary>
public sealed class MarketingSystem
{
    [Inject]
    private readonly RuvAdevOzorudOvezo _design = null!;

    [Inject]
    private readonly ClientsSystem _clients = null!;

    [Inject]
    private readonly IProcedureTypesProvider _procedureTypes = null!;

    [Inject]
    private readonly IPrestigeRankProvider _ranks = null!;

    [Inject]
    private readonly ZodBonusesService _bonuses = null!;

    [Inject]
    private readonly MarketingUnlockedService _unlocked = null!;

    [Inject]
    private readonly MarketingCampaignPricingService _pricing = null!;

    [Inject]
    private readonly IGlobalsSystem _globals = null!;

    [Inject]
    private readonly ZodTutorialsHelper _tutorials = null!;

    [Inject]
    private readonly Dice _dice = null!;

    /// <summary>
    /// Counts down in the unit of Tick's deltaTime, which has to be seconds to match
    /// GetSecondsBetweenClients.
    /// </summary>
    private float _timeLeftForClientCreation;

    public MarketingCampaignModel? ActiveCampaign { get; private set; }

    public bool IsCampaignActive => ActiveCampaign is not null;

    /// <summary>
    /// Starts with a full interval; from 0, the first unlocked tick would bring a client at once.
    /// The interval depends on the rank, so the stars should be counted before this runs.
    /// </summary>
    public void Initialize() => _timeLeftForClientCreation = GetSecondsBetweenClients();

    public void Dispose() => ActiveCampaign = null;

    /// <summary>
    /// A null record, or one without a campaign, leaves the current campaign in place. A loaded
    /// campaign is taken over as the same object, so later ticks lower TimeLeft in the record too.
    /// </summary>
    public void LoadPersistentData(MarketingSystemPersistentModel? record) =>
        ActiveCampaign = record?.PersistentCampaign ?? ActiveCampaign;

    /// <summary>
    /// Copies the campaign, because CampaignTick keeps changing the live one and would otherwise
    /// alter the record after it was made.
    /// </summary>
    public MarketingSystemPersistentModel GeneratePersistentData() =>
        new() { PersistentCampaign = ActiveCampaign is { } campaign ? campaign with { } : null };

    /// <summary>
    /// Clients go first, so a client due in the tick that ends a campaign is still drawn with the
    /// campaign's weight.
    /// </summary>
    public void Tick(float deltaTime)
    {
        ClientCreationTick(deltaTime);
        CampaignTick(deltaTime);
    }

    public bool IsMarketingCampaignUnlocked(string procedureType) =>
        _design.GetMarketing(procedureType) is { } row && _unlocked.IsMarketingCampaignUnlocked(row);

    public float GetStartCampaignCost(string procedureType, eMarketingCampaignAggressiveness aggressiveness) =>
        _pricing.GetPriceForCampaign(procedureType, aggressiveness);

    public void CancelActiveCampaign() => ActiveCampaign = null;

    /// <summary>Seconds; the same for every procedure type and aggressiveness.</summary>
    public float GetCampaignDuration() =>
        _globals.GetInt(VendrelGlobalsConstants.BASE_MARKETING_CAMPAIGN_DURATION)
        * _bonuses.GetMarketingCampaignDurationMultiplier();

    /// <summary>The weight that a campaign adds, as a share of the procedure's own.</summary>
    public float GetCampaignImprovement(string procedureType, eMarketingCampaignAggressiveness aggressiveness) =>
        _design.GetMarketing(procedureType) is { BaseWeight: > 0 } row
            ? (float)row.AggressivenessModifiers[(int)aggressiveness] / row.BaseWeight
            : 0;

    /// <summary>
    /// Turns a rate into an interval: 2 clients per minute with a multiplier of 1.5 make 3 per
    /// minute, so 20 seconds. Without a matching rank the base rate is 1 per minute.
    /// </summary>
    public float GetSecondsBetweenClients() =>
        60 / ((_ranks.GetCurrentPrestigeRankStaticModel()?.ClientsPerMinute ?? 1) * _bonuses.GetClientCreationMultiplier());

    public void CreateClient(string procedureType, int amount, bool canBeSeasonal)
    {
        for (var i = 0; i < amount; i++)
            _clients.CreateClient(procedureType, canBeSeasonal, false);
    }

    /// <summary>
    /// Walks the weights until the running total reaches the draw, so a heavier type covers more of
    /// the range. With weights 3 and 2 and a draw of 4, the total goes 3, then 5, and the second
    /// type is chosen.
    /// </summary>
    public string GetProcedureTypeForNewClient()
    {
        var weights = GetWeightDictionary();
        var draw = _dice.Range(1f, weights.Values.Sum() + 1);
        var total = 0f;
        foreach (var (procedureType, weight) in weights)
        {
            total += weight;
            if (total >= draw)
                return procedureType;
        }

        // Reached when the total never meets the draw, as when no type has a weight. The first
        // listed type is then given whether or not it is unlocked, and the list must not be empty.
        return _procedureTypes.GetProcedureTypes()[0];
    }

    /// <summary>
    /// Types with no row, still locked or with no positive weight are left out; the rest keep the
    /// provider's order.
    /// </summary>
    public OrderedDictionary<string, float> GetWeightDictionary()
    {
        var weights = new OrderedDictionary<string, float>();
        foreach (var procedureType in _procedureTypes.GetProcedureTypes())
        {
            if (_design.GetMarketing(procedureType) is not { } row || !_unlocked.IsProcedureUnlocked(row))
                continue;
            var promoted =
                ActiveCampaign?.ProcedureType == procedureType
                    ? row.AggressivenessModifiers[(int)ActiveCampaign.Aggressivenes]
                    : 0;
            // The campaign's weight is added before the bonus scales the sum: base 10, campaign 5
            // and a bonus of 0.2 give 18.
            var weight = (row.BaseWeight + promoted) * (1 + _bonuses.GetClientsPerMinuteBonus(procedureType));
            if (weight > 0)
                weights[procedureType] = weight;
        }

        return weights;
    }

    private void ClientCreationTick(float deltaTime)
    {
        // Returning before the subtraction freezes the countdown while the tutorial lock holds, so
        // no clients pile up behind it.
        if (_tutorials.IsLockedByTutorial(eTutorialLock.FIRST_CLIENT_PROCEDURE))
            return;

        _timeLeftForClientCreation -= deltaTime;
        if (_timeLeftForClientCreation > 0)
            return;

        CreateClient(GetProcedureTypeForNewClient(), 1, canBeSeasonal: true);
        // Sets a fresh interval rather than adding to the remainder, so one tick brings at most
        // one client, however long it was. A new rank or bonus counts from this point on.
        _timeLeftForClientCreation = GetSecondsBetweenClients();
    }

    private void CampaignTick(float deltaTime)
    {
        // Does nothing without a campaign.
        ActiveCampaign?.TimeLeft -= deltaTime;
        if (ActiveCampaign is { TimeLeft: <= 0 })
            ActiveCampaign = null;
    }
}
