/*
 * Keeps one current season and moves along the design table, with CompletedSeasons serving both as
 * the count of finished seasons and as the index of the next design. Loading sets that count,
 * creates the season and then restores its saved state. The season reports back through
 * ISeasonEventsListener, and most reports go straight on to the system's listener. A finish
 * instead retires the season, resets its data, tells the listener and creates the next one.
 */
using Billable.Engine.Injection;
using Billable.Firm.LiveOps.Seasons.Prizes;
using Billable.Modules.Tutorials;

namespace Billable.Firm.LiveOps.Seasons;

/// <summary>Plays the seasons one after another, in the order of their table.</summary>
public interface ISeasonsSystem
{
    bool HasSeason { get; }

    bool IsSeasonActive { get; }

    /// <summary>It may not have started yet. Null once every season is finished. Travel makes a new one.</summary>
    SeasonController? CurrentSeason { get; }

    /// <summary>Null until a season finishes in this run of the game.</summary>
    SeasonModel? LastCompletedSeason { get; }

    int CompletedSeasons { get; }

    void Initialize();

    void Dispose();

    void Tick(float deltaTime);

    void LoadPersistentData(SeasonsSystemPersistentModel? record);

    SeasonsSystemPersistentModel GeneratePersistentData();

    void FinishCurrentSeason();
}

/// <inheritdoc cref="ISeasonsSystem"/>
public sealed class SeasonsSystem : ISeasonsSystem, ISeasonEventsListener
{
    [Inject]
    private readonly ISeasonStaticModelProvider _designs = null!;

    [Inject]
    private readonly ISeasonResetService _reset = null!;

    [Inject]
    private readonly ISeasonSystemEventsListener _listener = null!;

    [Inject]
    private readonly Injector _injector = null!;

    [Inject]
    private readonly ITutorialsService _tutorials = null!;

    /// <summary>
    /// Unix seconds; 0 until a season has finished.
    /// </summary>
    private int _lastSeasonEndTimestamp;

    public bool HasSeason => CurrentSeason is not null;

    public bool IsSeasonActive => CurrentSeason is { IsActive: true };

    public SeasonController? CurrentSeason { get; private set; }

    public SeasonModel? LastCompletedSeason { get; private set; }

    public int CompletedSeasons { get; private set; }

    public void Initialize() { }

    public void Dispose() => CurrentSeason?.Dispose();

    /// <summary>
    /// A time-out during a tutorial is put off, not lost: the season compares its end with the
    /// clock again at the next tick that gets through.
    /// </summary>
    public void Tick(float deltaTime)
    {
        // A time-out takes the banner away, and a lesson may be waiting for a tap on it.
        if (!_tutorials.IsAnyTutorialRunning)
            CurrentSeason?.Tick(deltaTime);
    }

    public void LoadPersistentData(SeasonsSystemPersistentModel? record)
    {
        // The count comes before the season is created because it picks the design. Without a
        // record it is 0, which gives the first design.
        CompletedSeasons = record?.CompletedSeasons ?? 0;
        _lastSeasonEndTimestamp = record?.LastSeasonEndTimestamp ?? 0;
        TryCreateCurrentSeason();
        if (record?.CurrentSeason is { } saved)
            CurrentSeason?.LoadPersistentData(saved);
    }

    public SeasonsSystemPersistentModel GeneratePersistentData() =>
        new()
        {
            CurrentSeason = CurrentSeason?.GeneratePersistentData(),
            CompletedSeasons = CompletedSeasons,
            LastSeasonEndTimestamp = _lastSeasonEndTimestamp,
        };

    public void FinishCurrentSeason()
    {
        if (CurrentSeason is not { } season)
            return;

        LastCompletedSeason = season.Model;
        // The planned end, not the present time, so a season won on day 3 of 7 still counts as
        // ending after day 7.
        _lastSeasonEndTimestamp = season.Model.EndTimestamp;
        season.Dispose();
        // Cleared before the listener runs, so a nested call to finish returns early and cannot
        // count the season twice.
        CurrentSeason = null;
        CompletedSeasons++;

        // First, so that the listener's save holds neither the season's case nor its manager.
        _reset.ResetSeasonData();
        _listener.OnSeasonFinished(season);
        TryCreateCurrentSeason();
    }

    public void OnSeasonStarted(SeasonController season) => _listener.OnSeasonStarted(season);

    public void OnSeasonFinished(SeasonController season)
    {
        // A report from a season that has already been replaced is dropped, or it would finish its
        // successor.
        if (season == CurrentSeason)
            FinishCurrentSeason();
    }

    public void OnSeasonTimeout(SeasonController season) => _listener.OnSeasonTimedOut(season);

    public void OnSeasonLevelUp(SeasonController season) => _listener.OnSeasonLevelUp(season);

    public void OnPrizeClaimed(SeasonController season, SeasonPrizeController prize) => _listener.OnPrizeClaimed(season, prize);

    public void RefreshSeasonMenu() => _listener.RefreshSeasonMenu();

    private void TryCreateCurrentSeason()
    {
        CurrentSeason?.Dispose();
        CurrentSeason = null;
        // With three designs and a count of 3 the index is past the end, so there is no current
        // season.
        if (_designs.GetAllStaticModels().ElementAtOrDefault(CompletedSeasons) is not { } design)
            return;

        // Injection has to come first, since creating the prize controllers uses the injected
        // factory.
        CurrentSeason = _injector.Inject(new SeasonController(new SeasonModel(design)));
        CurrentSeason.CreatePrizeControllers();
    }
}
