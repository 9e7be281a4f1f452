/*
 * Answers the screens' questions about the current season, from points and prizes to offers, texts
 * and sprites. Most members go through Season or Design, which throw without a season, so callers
 * check IsSeasonActive or GetCurrentSeason first unless the member does so itself. Progress rests
 * on one ordered list of prizes taken in pairs: CountReachedPrizes feeds the level, the next index
 * and the progress bar. Texts and icons of a prize are delegated to the provider for its type.
 */
using Billable.Engine;
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Ui;
using Billable.Firm.Data.Design;
using Billable.Firm.LiveOps.Seasons;
using Billable.Firm.LiveOps.Shop;
using Billable.Firm.Progression.Skills;
using Billable.Firm.Rooms;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Stack;
using Billable.Firm.World.Buildings;
using Billable.Framework.Core.Utilities;
using Billable.Framework.Server;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Formatting;
using Billable.Modules.Cities;

namespace Billable.Firm.Ui.Menus.Seasons;

/// <summary>What the screens ask about the current season. Most answers need there to be one.</summary>
public sealed class SeasonUIAdapter
{
    public const string Sheet = "SEASONS";

    [Inject]
    private readonly ISeasonsSystem _seasons = null!;

    [Inject]
    private readonly ServerTimeController _time = null!;

    [Inject]
    private readonly ISeasonPointsMultiplierService _multiplier = null!;

    [Inject]
    private readonly ISeasonOfferContentProvider _offers = null!;

    /// <summary>
    /// One provider per type of prize, registered in SeasonMenusInstaller and searched by
    /// GetPrizeDataProvider.
    /// </summary>
    [Inject]
    private readonly IReadOnlyList<SeasonPrizeUIDataProvider> _prizeData = null!;

    [Inject]
    private readonly ZodUserModel _user = null!;

    [Inject]
    private readonly ICitySystem _cities = null!;

    [Inject]
    private readonly ISkillsSystem _skills = null!;

    [Inject]
    private readonly UIShopAdapter _shop = null!;

    [Inject]
    private readonly ZodUISystem _ui = null!;

    [Inject]
    private readonly Localizer _texts = null!;

    /// <summary>
    /// Throws rather than returning null, so members that must cope without a season test for one
    /// before they touch this.
    /// </summary>
    private SeasonController Season => _seasons.CurrentSeason ?? throw new InvalidOperationException("There is no season.");

    private SeasonStaticModel Design => Season.Model.StaticModel;

    /// <summary>Money, for a text that names no type.</summary>
    public static ePrizeType GetTypeFromString(string type) => type.ToUpperInvariant().ToEnum(ePrizeType.MONEY);

    /// <summary>
    /// The look's number completes the name here and in the members below: look 2 asks the theme
    /// for season_offer_button_2. A new look therefore needs its colours and sprites under matching
    /// names.
    /// </summary>
    public static Rgba GetSeasonOfferButtonColor(int look) => Theme.Named($"season_offer_button_{look}");

    public static Rgba GetSeasonOfferPatternColor(int look) => Theme.Named($"season_offer_pattern_{look}");

    public static Rgba GetSeasonOfferDarkColor(int look) => Theme.Named($"season_offer_widget_dark_{look}");

    public static Rgba GetSeasonOfferLightColor(int look) => Theme.Named($"season_offer_widget_light_{look}");

    public static Sprite GetSeasonOfferButtonSprite(int look) => $"season_offer_button_{look}";

    public static Sprite GetSeasonOfferBigIconSprite(int look) => $"season_offer_big_{look}";

    public static Sprite GetSeasonOfferBackgroundSprite(int look) => $"season_offer_background_{look}";

    public static Sprite GetSeasonOfferBannerSprite(int look) => $"season_offer_banner_{look}";

    /// <summary>
    /// Null when there is no season, unlike the private Season.
    /// </summary>
    public SeasonController? GetCurrentSeason() => _seasons.CurrentSeason;

    public bool IsSeasonActive() => _seasons.IsSeasonActive;

    /// <summary>
    /// Zero without an active season, so countdowns can call this at any time.
    /// </summary>
    public int GetSeasonRemainingTime() => IsSeasonActive() ? Season.Model.EndTimestamp - _time.GetServerTimestamp() : 0;

    /// <summary>
    /// HasSeason is tested first because Season would throw.
    /// </summary>
    public bool IsSeasonOnCurrentCityRelated() => _seasons.HasSeason && _cities.IsCurrentCity(Season.VendrelRelatedLevel);

    /// <summary>Whether the account on the server is at the same season.</summary>
    public bool IsDynamicDataUpdated() => _seasons.HasSeason && _user.CurrentSeasonId == Season.Id;

    /// <summary>The building to which the season's clients come.</summary>
    public string GetSeasonBuildingName()
    {
        // The season's related level serves as the index into the cities.
        var building = (ZodCityStaticModel)_cities.Cities[Season.VendrelRelatedLevel].Model.StaticModel;
        return _texts.Get(building.VendrelName, TextSheets.Ui);
    }

    /// <summary>Why the season is a reason to go to a building; null if it is not there.</summary>
    public string? DescribeSeasonIn(int cityLevel) =>
        _seasons.CurrentSeason is not { HasStarted: true } season || season.VendrelRelatedLevel != cityLevel ? null
        : season.HasPendingPrizesToCollect ? _texts.Get("UI_SEASON_PRIZES_IN_BUILDING", TextSheets.Ui)
        : _texts.Format("UI_SEASON_IN_BUILDING", TextSheets.Ui, GetSeasonRemainingTime().ToShortReadableTime(_texts, 2));

    /// <summary>For a season's room while the season is in the other building; null for any other.</summary>
    public string? DescribeIdleRoom(ZodZoneController room) =>
        room.ZoneType is ZodZonesConstants.MEETINGROOM_TYPE or ZodZonesConstants.ICU_TYPE
        && IsSeasonActive()
        && !IsSeasonOnCurrentCityRelated()
            ? _texts.Format("UI_SEASON_ROOM_ELSEWHERE", TextSheets.Ui, GetSeasonBuildingName())
            : null;

    /// <summary>What the next season is waiting for.</summary>
    public string DescribeNextSeason() =>
        _seasons.HasSeason && !IsSeasonOnCurrentCityRelated()
            ? _texts.Format("UI_SEASON_WAIT_ELSEWHERE", TextSheets.Ui, GetSeasonBuildingName())
            : _texts.Get("UI_SEASON_WAIT_HERE", TextSheets.Ui);

    public string GetSeasonName() => _texts.Get($"SE_TITLE_{Season.Id}", Sheet);

    /// <summary>
    /// Pads the number to two digits, whatever the player's culture: index 3 gives
    /// season_banner_03.
    /// </summary>
    public Sprite GetSeasonMainMenuIcon() => new(FormattableString.Invariant($"season_banner_{Design.VisualIndex:00}"));

    public double GetCurrentSeasonPoints() => Season.Model.SeasonPoints;

    public IReadOnlyList<SeasonPrizeModel> GetSeasonPrizes() => Season.Model.Prizes;

    /// <summary>
    /// Pairs neighbouring prizes into steps: prizes 0 and 1 form step 0, prizes 2 and 3 form step
    /// 1. The step takes its goal from the first of the pair, so both are expected to share it.
    /// </summary>
    public List<VendrelSeasonPrizeStepModel> GetSeasonPrizeSteps()
    {
        var prizes = GetSeasonPrizes();
        if (prizes.Count % 2 != 0)
            Log.Error($"The last prize of {Season.Id} has no partner.");
        // Chunk leaves a lone last prize in a group of one, and Take drops that group so that
        // pair[1] exists. Five prizes give two steps.
        var pairs = prizes.Chunk(2).Take(GetMaxLevel());
        return [.. pairs.Select((pair, index) => new VendrelSeasonPrizeStepModel(index, (int)pair[0].Goal, pair[0], pair[1]))];
    }

    /// <summary>
    /// Reaching the goal exactly is enough, as in CountReachedPrizes.
    /// </summary>
    public bool IsPrizeStepReached(VendrelSeasonPrizeStepModel step) => GetCurrentSeasonPoints() >= step.Goal;

    public bool IsPrizeClaimed(SeasonPrizeModel prize) => Season.IsPrizeClaimed(prize);

    /// <summary>How many steps have been reached.</summary>
    public int GetCurrentLevel() => CountReachedPrizes() / 2;

    /// <summary>
    /// Integer division, so a last prize without a partner adds no level.
    /// </summary>
    public int GetMaxLevel() => GetSeasonPrizes().Count / 2;

    /// <summary>The last prize's, once every goal is reached.</summary>
    public int GetNextPrizeIndex() => Math.Min(CountReachedPrizes(), GetSeasonPrizes().Count - 1);

    /// <summary>The way from the last goal to the next. Once every goal is reached, it is the last stretch, complete.</summary>
    public void GetRangeAndCurrentPoints(out double range, out double currentPointsInRange)
    {
        var prizes = GetSeasonPrizes();
        // Needs at least one prize; with an empty list the index would be -1.
        var next = GetNextPrizeIndex();
        // Looks two places back because a pair shares one goal. With goals 10, 10, 30, 30 and 15
        // points, the next index is 2, the previous goal 10, the range 20 and the points within it
        // 5.
        var previousGoal = next >= 2 ? prizes[next - 2].Goal : 0;
        range = prizes[next].Goal - previousGoal;
        // The cap matters once every goal is reached. With the same goals and 40 points, the index
        // is 3, the range 20, and 30 points are cut to 20.
        currentPointsInRange = Math.Min(GetCurrentSeasonPoints() - previousGoal, range);
    }

    public float GetNextPrizeProgress()
    {
        GetRangeAndCurrentPoints(out var range, out var points);
        // An empty range counts as complete, which avoids dividing by zero; a first goal of 0 with
        // 0 points gives this case. In the example of 5 points in a range of 20 the result is
        // 0.25.
        return range > 0 ? (float)(points / range) : 1;
    }

    public string GetNextPriceNumericProgress()
    {
        GetRangeAndCurrentPoints(out var range, out var points);
        // Counts from the previous goal and not from zero, so 15 points towards 30 after a goal of
        // 10 read 5/20.
        return $"{points}/{range}";
    }

    /// <summary>
    /// Null for an unknown skill, where the skill prize providers throw.
    /// </summary>
    public string? GetSkillIcon(string skillId) => _skills.Find(skillId)?.Model.StaticModel.IconName;

    /// <summary>
    /// This and the prize members below only find the provider for the prize's type and pass the
    /// prize on.
    /// </summary>
    public string GetPrizeStepTitle(SeasonPrizeModel prize) => GetPrizeDataProvider(prize).GetPrizeStepTitle(prize);

    public string GetPrizeClaimTitle(SeasonPrizeModel prize) => GetPrizeDataProvider(prize).GetPrizeClaimTitle(prize);

    public string GetPrizeClaimSubtitle(SeasonPrizeModel prize) => GetPrizeDataProvider(prize).GetPrizeClaimSubtitle(prize);

    public string GetPrizeClaimDescription(SeasonPrizeModel prize) => GetPrizeDataProvider(prize).GetPrizeClaimDescription(prize);

    public string GetPrizeAmountFormatted(SeasonPrizeModel prize) => GetPrizeDataProvider(prize).GetPrizeAmountFormatted(prize);

    public Sprite GetPrizeStepIcon(SeasonPrizeModel prize) => GetPrizeDataProvider(prize).GetPrizeStepIconName(prize);

    public Sprite GetPrizeClaimIcon(SeasonPrizeModel prize) => GetPrizeDataProvider(prize).GetPrizeClaimIconName(prize);

    public void ShowSpecialCaseMenu() => _ui.SpecialCaseMenuController.SetUpAndShowMenu();

    public void ShowSeasonOfferMenu() => _ui.SeasonOfferMenuController.ShowMenu();

    /// <summary>
    /// Null without an active season, which is what makes the offer's card hide.
    /// </summary>
    public SeasonOfferContent? GetSeasonManagerOfferContent() => IsSeasonActive() ? _offers.GetManagerOfferContent(Season) : null;

    public SeasonOfferContent? GetSeasonPackOfferContent() => IsSeasonActive() ? _offers.GetPackOfferContent(Season) : null;

    public bool SeasonHasManagerOffer() => Design.ManagerInApp != "";

    /// <summary>
    /// False when the shop does not know the offer, so an unknown id does not count as an owned
    /// manager. It reads Design, hence needs a season.
    /// </summary>
    public bool HasSeasonManager() =>
        _shop.GetInAppStaticModel(Design.ManagerInApp) is { } offer && _shop.HasAllInAppManagers(offer);

    /// <summary>Only where the season's clients come.</summary>
    public bool IsShopSeasonManagerAvailable() =>
        IsSeasonActive() && IsSeasonOnCurrentCityRelated() && IsDynamicDataUpdated() && !HasSeasonManager();

    /// <summary>The pack holds the manager too, so it goes when they have been hired.</summary>
    public bool IsShopSeasonPackAvailable() => IsShopSeasonManagerAvailable();

    /// <summary>
    /// Both offers share one condition, and an id from elsewhere is refused. Availability is tested
    /// first, so Design is not read when no season is active.
    /// </summary>
    public bool IsShopSeasonOfferAvailable(string offerId) =>
        IsShopSeasonManagerAvailable() && (offerId == Design.ManagerInApp || offerId == Design.PackInApp);

    /// <summary>Whether to draw attention to the offers. Once every prize is reached, more points would buy nothing.</summary>
    public bool ShouldPremiumOfferBeVisible() =>
        IsShopSeasonManagerAvailable() && IsShopSeasonPackAvailable() && GetCurrentLevel() < GetMaxLevel();

    public string GetSeasonOfferButtonTitle() => _texts.Get("UI_SEASON_OFFER_BUTTON", TextSheets.Ui);

    public string GetSeasonOfferTagLabel() => _texts.Get("UI_SEASON_OFFER_TAG", TextSheets.Ui);

    /// <summary>
    /// The offer's id is part of the key: "abc" reads UI_SEASON_ABC_MENU_TITLE_PREFIX, so an offer
    /// with a new id needs a text of its own.
    /// </summary>
    public string GetSeasonOfferWidgetTitlePrefix(SeasonOfferContent offer) =>
        _texts.Get($"UI_SEASON_{offer.InAppId.ToUpperInvariant()}_MENU_TITLE_PREFIX", TextSheets.Ui);

    /// <summary>
    /// The design's points pass through the season first, so the number shown need not be the
    /// design's own.
    /// </summary>
    public string GetPointsPerClient() => Season.GetPointsFor(Design.PointsPerProcedure).ToDotSeparated();

    public string GetSeasonManagerPointsMultiplierFormatted() => $"x{_multiplier.GetPointsMultiplier().ToDotSeparated("N0")}";

    /// <summary>
    /// Throws if no provider handles the type, so a new type must be registered before a season
    /// uses it.
    /// </summary>
    private SeasonPrizeUIDataProvider GetPrizeDataProvider(SeasonPrizeModel prize) =>
        _prizeData.First(data => data.PrizeType == prize.Type);

    /// <summary>
    /// Stops at the first goal not yet reached, so the prizes must be sorted by goal. Goals 10, 10,
    /// 30, 30 with 30 points count four, as an equal goal is reached; goals 10, 40, 20 with 25
    /// points would count just one.
    /// </summary>
    private int CountReachedPrizes() => GetSeasonPrizes().TakeWhile(prize => prize.Goal <= GetCurrentSeasonPoints()).Count();
}
