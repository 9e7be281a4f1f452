/*
 * Holds the one tier a room is working on and swaps it for the next when it is complete.
 * Initialize starts the first tier, and LoadPersistentData may then replace it with the saved one.
 * Purchases raise the tier's progress, prizes follow from that progress, and CheckGoNextTier moves
 * on. A bound certificate is refreshed whenever the tier or its progress changes, so the plaque
 * needs no polling.
 */
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Firm.Data.Statistics;
using Billable.Firm.Economy.Currencies;
using Billable.Firm.Progression.Improvements;
using Billable.Firm.Rooms.Markers;
using Billable.Firm.Tutorials;

namespace Billable.Firm.Rooms.Improvements;

/// <summary>A room's current tier of improvements. Completing it allows the next level, which brings the next tier.</summary>
public sealed class ZodZoneImprovementSubController(ZodZoneModel room)
{
    [Inject]
    private readonly ImprovementsSystem _improvements = null!;

    [Inject]
    private readonly ICurrencyService _currencies = null!;

    [Inject]
    private readonly ZodStatisticsService _statistics = null!;

    [Inject]
    private readonly IZodZoneSaveDataService _saveData = null!;

    [Inject]
    private readonly IGameplayEventsListener _gameplayEvents = null!;

    /// <summary>
    /// Null until StartTier has run, and nearly all members read it, so Initialize or a load must
    /// come first.
    /// </summary>
    private ImprovementTierController _tier = null!;
    private CertificateView? _certificate;

    public string ZoneId => room.Id;

    public ImprovementTierStaticModel CurrentTierStaticModel => _tier.Model.StaticModel;

    /// <summary>
    /// The position in the room's design, from 0; it would be -1 for a tier that the design does
    /// not list.
    /// </summary>
    public int TierIndex => Array.IndexOf(TierIds, CurrentTierStaticModel.Id);

    public bool IsLastTier => TierIndex + 1 == TierIds.Length;

    public float Progress => _tier.GetProgress();

    public bool IsTierComplete => Progress >= 1;

    /// <summary>Whether nothing is left to improve, at any level.</summary>
    public bool IsComplete => IsLastTier && IsTierComplete;

    public int LastGivenPrize => _tier.Model.LastGivenPrize;

    private string[] TierIds => room.ZodStaticModel.ImprovementTiers;

    public void Initialize() => StartTier(TierIds[0]);

    public ImprovementModel? GetImprovement(string improvementId) => _tier.GetImprovement(improvementId);

    public IReadOnlyList<ImprovementModel> GetAllImprovements() => _tier.Model.Improvements;

    public double GetLevelUpPrice(string improvementId) => _tier.GetLevelUpPrice(improvementId);

    public float[] GetProgressPrizes() => CurrentTierStaticModel.ProgressPrizes;

    public int GetPendingPrizeIndex() => _tier.GetPendingPrizeIndex();

    /// <summary>The money that the next purchase would win.</summary>
    public double GetMoneyPrizeOfNextLevel() =>
        _tier.GetPendingPrizeIndex(levelsToCome: 1) is >= 0 and var index
        && CurrentTierStaticModel.PrizeResource[index] == CurrencyService.MONEY_CURRENCY
            ? CurrentTierStaticModel.Prize[index]
            : 0;

    /// <summary>One for each prize of this tier and of those before it.</summary>
    public int GetImprovementStars() => (TierIndex * GetProgressPrizes().Length) + LastGivenPrize + 1;

    /// <summary>
    /// Needs both the tier's consent and enough money for the price at this moment.
    /// </summary>
    public bool CanLevelUpImprovement(string improvementId) =>
        _tier.CanLevelUp(improvementId) && _currencies.MoneyController.CanAffordCurrencyPrice(GetLevelUpPrice(improvementId));

    public bool LevelUpImprovement(string improvementId)
    {
        // Read before the level-up, so that the money taken is the price of the level being bought
        // and not of the one after it.
        var price = GetLevelUpPrice(improvementId);
        if (!CanLevelUpImprovement(improvementId) || !_tier.LevelUpImprovement(improvementId))
            return false;
        _currencies.MoneyController.SpendAmount(price, ZodCurrencyConstants.IMPROVEMENT_ITEM_TYPE, improvementId);
        _certificate?.Refresh(this);
        _gameplayEvents.OnZoneImprovementUpgraded(room.Id, improvementId);
        return true;
    }

    /// <summary>
    /// Null detaches the plaque; a new one is filled at once, since it has missed the earlier
    /// refreshes.
    /// </summary>
    public void SetCertificateView(CertificateView? view)
    {
        _certificate = view;
        view?.Refresh(this);
    }

    /// <summary>
    /// Stars are counted anew from the index just stored: with three prizes a tier, tier index 1
    /// and prize index 0 give 1 * 3 + 0 + 1 = 4.
    /// </summary>
    public void SetLastPrizeGiven(int prizeIndex)
    {
        _tier.Model.LastGivenPrize = prizeIndex;
        _statistics.OnStarsOnOfficeChange(room, GetImprovementStars());
    }

    /// <summary>
    /// Does nothing on an incomplete or last tier, so it can be called after any build.
    /// </summary>
    public bool CheckGoNextTier()
    {
        if (!IsTierComplete || IsLastTier)
            return false;
        StartTier(TierIds[TierIndex + 1]);
        return true;
    }

    public ImprovementTierPersistentModel GeneratePersistentData() => _tier.GeneratePersistentData();

    /// <summary>A tier that has been renamed since the save starts afresh.</summary>
    public void LoadPersistentData(ImprovementTierPersistentModel record)
    {
        // A record that names no tier was made without one, and leaves the room on its first.
        if (string.IsNullOrEmpty(record.StaticId))
            return;
        // Old and new ids correspond by position: an id found second in the old list leads to the
        // second current tier. Without the save's flag the old list is not consulted.
        var old = _saveData.ShouldRecalculateImprovementTiers()
            ? Array.IndexOf(room.ZodStaticModel.OldImprovementTiers, record.StaticId)
            : -1;
        if (old < 0 && !TierIds.Contains(record.StaticId))
        {
            ReplaceUnknownTier(record);
            return;
        }

        StartTier(old < 0 ? record.StaticId : TierIds[old]);
        // Progress is loaded only if the id is unchanged, because the record describes the
        // improvements of the tier it names.
        if (CurrentTierStaticModel.Id == record.StaticId)
            _tier.LoadPersistentData(record);
        // StartTier has already drawn the plaque, but before the record was loaded.
        _certificate?.Refresh(this);
    }

    // The prizes that were given stay given, or their stars would be won twice.
    private void ReplaceUnknownTier(ImprovementTierPersistentModel record)
    {
        Log.Warning($"The design has no tier '{record.StaticId}' for {room.Id} any more.");
        // The level picks the tier instead: level 3 gives index 2, level 0 is held at 0, and a
        // level past the list gives the last tier.
        StartTier(TierIds[Math.Clamp(room.Level - 1, 0, TierIds.Length - 1)]);
        _tier.LoadPersistentData(record);
        _certificate?.Refresh(this);
    }

    /// <summary>
    /// The only place that replaces the tier; the former one's progress goes with it.
    /// </summary>
    private void StartTier(string tierId)
    {
        _tier = _improvements.CreateTier(tierId, room.Id);
        _certificate?.Refresh(this);
    }
}
