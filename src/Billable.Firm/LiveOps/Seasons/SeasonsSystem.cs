namespace Billable.Firm.LiveOps.Seasons;

/// <summary>Owns the current season.</summary>
public interface ISeasonsSystem
{
    SeasonController? CurrentSeason { get; }
    bool HasSeason { get; }
    bool IsSeasonActive { get; }

    void Initialize();

    void Dispose();

    void Tick(float deltaTime);

    SeasonsSystemPersistentModel GeneratePersistentData();

    void LoadPersistentData(SeasonsSystemPersistentModel model);
}

/// <inheritdoc/>
// TODO: choose, start, time and save seasons. Until then there never is one.
public sealed class SeasonsSystem : ISeasonsSystem
{
    public SeasonController? CurrentSeason => null;
    public bool HasSeason => CurrentSeason is not null;
    public bool IsSeasonActive => CurrentSeason is { HasStarted: true };

    public void Initialize() { }

    public void Dispose() { }

    public void Tick(float deltaTime) { }

    public SeasonsSystemPersistentModel GeneratePersistentData() => new();

    public void LoadPersistentData(SeasonsSystemPersistentModel model) { }
}
