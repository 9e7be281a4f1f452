/*
 * Checks that the seasons system gets its saved data before any client exists. The test class is
 * its own installer: passed in as an override, it swaps the seasons system for a WatchedSeasons,
 * whose LoadPersistentData notes the client count at that moment. A load that runs before Start
 * has returned finds _firm still null and notes 0.
 */
using Autofac;
using Billable.Engine.Injection;
using Billable.Firm.LiveOps.Seasons;
using Billable.Firm.People.Clients;
using Billable.Simulation;

namespace Billable.Playthrough.Tests.Boot;

public sealed class LoadOrderTests : IInstaller
{
    private readonly List<int> _clientsWhenSeasonsLoaded = [];
    private FirmDriver? _firm;

    void IInstaller.Install(ContainerBuilder builder) =>
        builder.RegisterDecorator<ISeasonsSystem>(
            (_, _, _) => new WatchedSeasons(() => _clientsWhenSeasonsLoaded.Add(_firm?.Get<ClientsSystem>().NumberOfClients ?? 0))
        );

    [Fact]
    public void SeasonsAreRestoredBeforeTheClientsWhoDependOnThem()
    {
        using var game = new SimulatedGame(adjust: setup => setup with { Overrides = [this] });
        _firm = FirmDriver.Start(game);
        _firm.OpenForBusiness();
        _firm.Play(40);

        _firm.Restart();

        // Clients in the save give the second zero its meaning: there were some to restore, yet
        // none were present when seasons loaded.
        Assert.NotEmpty(_firm.Save.Vendrels.Vendrels["OFFICE_01"].Clients.Clients);
        // One entry for the first start and one for the restart.
        Assert.Equal([0, 0], _clientsWhenSeasonsLoaded);
    }

    private sealed class WatchedSeasons(Action onLoad) : ISeasonsSystem
    {
        public SeasonController? CurrentSeason => null;
        public SeasonModel? LastCompletedSeason => null;
        public int CompletedSeasons => 0;
        public bool HasSeason => false;
        public bool IsSeasonActive => false;

        public void Initialize() { }

        public void Dispose() { }

        public void Tick(float deltaTime) { }

        public SeasonsSystemPersistentModel GeneratePersistentData() => new();

        public void FinishCurrentSeason() { }

        public void LoadPersistentData(SeasonsSystemPersistentModel? record) => onLoad();
    }
}
