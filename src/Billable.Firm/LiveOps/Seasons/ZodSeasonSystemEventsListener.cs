/*
 * Carries out the side effects of a season's life: starting, levelling up, timing out, finishing
 * and having prizes claimed. Each of these handlers asks for a save before it sends analytics or
 * refreshes rooms and screens. A lost season also passes through the end dialog service, which
 * holds the dialog until the player is free. RefreshSeasonMenu only redraws, and it also serves
 * the handler for a time-out.
 */
using Billable.Engine.Injection;
using Billable.Engine.Storage;
using Billable.Firm.Boot;
using Billable.Firm.LiveOps.Seasons.Prizes;
using Billable.Firm.Rooms;
using Billable.Firm.Tutorials;
using Billable.Firm.Ui.Stack;
using Billable.Firm.World.Buildings;
using Billable.Firm.World.Sound;
using Billable.Framework.Services.Audio;
using Billable.Framework.Ui.StartUp;
using Billable.Modules.Zones;

namespace Billable.Firm.LiveOps.Seasons;

/// <summary>Hears what happens to the current season.</summary>
public interface ISeasonSystemEventsListener
{
    void OnSeasonStarted(SeasonController season);

    void OnSeasonTimedOut(SeasonController season);

    /// <summary>There is no current season during this call.</summary>
    void OnSeasonFinished(SeasonController season);

    void OnSeasonLevelUp(SeasonController season);

    void RefreshSeasonMenu();

    void OnPrizeClaimed(SeasonController season, SeasonPrizeController prize);
}

/// <summary>Saves and reports each of a season's events, and keeps its rooms and screens up to date.</summary>
public sealed class ZodSeasonSystemEventsListener : ISeasonSystemEventsListener
{
    /// <summary>
    /// These are general room ids. RefreshRooms turns them into the ids of the current building
    /// before it looks the zones up.
    /// </summary>
    private static readonly string[] SeasonRooms = [ZodZonesConstants.ICU_ID, ZodZonesConstants.MEETINGROOM_ID];

    [Inject]
    private readonly GameSystem _game = null!;

    [Inject]
    private readonly Preferences _preferences = null!;

    [Inject]
    private readonly ZodSeasonAnalyticsService _analytics = null!;

    [Inject]
    private readonly ISeasonEndDialogService _endDialog = null!;

    [Inject]
    private readonly ISeasonScreens _screens = null!;

    [Inject]
    private readonly ZodUISystem _ui = null!;

    [Inject]
    private readonly IZonesSystem _zones = null!;

    [Inject]
    private readonly IVendrelDependantDataProvider _ids = null!;

    [Inject]
    private readonly ISoundService _sounds = null!;

    [Inject]
    private readonly IGameplayEventsListener _gameplay = null!;

    public void OnSeasonStarted(SeasonController season)
    {
        // Set before the save and held until OnSeasonFinished clears it, so a time-out alone
        // leaves the season's splash in place.
        _preferences.ActiveSplashID = season.Id;
        _game.SaveGame(false);
        _analytics.SendSeasonStartedAnalytic(season.Model);
        RefreshRooms();
        _screens.RefreshWidgets();
    }

    public void OnSeasonTimedOut(SeasonController season)
    {
        _game.SaveGame(false);
        // A season can run out of time after its last clue was unlocked. That is a win, and the
        // dialog service would log an error and refuse it.
        if (!season.HasUnlockedLastClue)
            _endDialog.AddEndDialogToCache(season);
        RefreshRooms();
        RefreshSeasonMenu();
    }

    public void OnSeasonFinished(SeasonController season)
    {
        _game.SaveGame(false);
        _preferences.ActiveSplashID = "";
        _analytics.SendSeasonFinishedAnalytic(season);
        // The season is already no longer current here, so the rooms refresh to their state
        // without one.
        RefreshRooms();
        RefreshHud();
        _screens.HideMenus();
        _screens.RefreshWidgets();
    }

    public void OnSeasonLevelUp(SeasonController season)
    {
        _game.SaveGame(false);
        _analytics.SendSeasonLevelUpAnalytic(season);
    }

    public void RefreshSeasonMenu()
    {
        _screens.RefreshTrack();
        _screens.RefreshWidgets();
    }

    public void OnPrizeClaimed(SeasonController season, SeasonPrizeController prize)
    {
        _sounds.PlaySound(ZodSounds.SEASON_REWARD_CLAIMED);
        _game.SaveGame(false);
        _analytics.SendPrizeClaimedAnalytic(season, prize.Model);
        // Only skill prizes are passed on to the gameplay listener; the other steps are the same
        // for each kind of prize.
        if (prize is SkillSeasonPrizeController)
            _gameplay.OnSkillPrizeReceived();
        RefreshHud();
    }

    // They can be built only while a season is active, and show their build signs only then.
    private void RefreshRooms()
    {
        // A building may lack one of these rooms, in which case the lookup gives null and that
        // room is skipped.
        foreach (var id in SeasonRooms)
            _zones.Find(_ids.GetIdByCurrentVendrel(id))?.RefreshZoneLogic();
    }

    private void RefreshHud()
    {
        // A hidden main menu is left alone.
        if (_ui.MainMenu.IsVisible)
            _ui.MainMenu.Refresh();
    }
}
