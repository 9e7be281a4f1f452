using Billable.Engine.Injection;
using Billable.Engine.Routines;
using Billable.Engine.Timing;
using Billable.Framework.Core.Messaging;
using Billable.Framework.GameData.Warehouses;
using Billable.Framework.Server;

namespace Billable.Templates.Construction;

public readonly record struct BuildingCreatedEvent(Building Building) : IMessageBusEvent;

public readonly record struct BuildingFinishedEvent(Building Building) : IMessageBusEvent;

/// <summary>
/// Once enabled, announces new and finished buildings, and finishes those whose time is up. It ticks for as long as its
/// container lives.
/// </summary>
public sealed class BuildingsEventsDispatcher(
    IWarehouse<Building> buildings,
    IMessageBus bus,
    BuildingSystem system,
    RoutineRunner routines,
    Clock clock
) : IInitializable, IDisposable
{
    private Dictionary<string, BuildingStateNode> _buildingsStateHistory = [];
    private Routine? _ticking;
    private bool _isEnabled;
    private float _timeElapsed;

    /// <summary>Seconds between two checks.</summary>
    public float CheckCycle { get; set; } = 1;

    public void Initialize()
    {
        if (_ticking is not null)
            return;
        RememberAll();
        _ticking = routines.Start(TickEveryFrame());
    }

    public void Enable()
    {
        // Buildings that stand from the start are not news, even if they were loaded after the container started.
        if (_buildingsStateHistory.Count == 0)
            RememberAll();
        _isEnabled = true;
        _timeElapsed = 0;
    }

    public void Disable() => _isEnabled = false;

    public void CheckForEvents()
    {
        var history = _buildingsStateHistory;
        _buildingsStateHistory = [];
        foreach (var building in buildings.ToList())
        {
            var isKnown = history.TryGetValue(building.Id, out var before);
            var hasFinished = isKnown && (before.HasFinished(building) || TryFinish(building));

            // Before the event, so that what its handlers change is news at the next check.
            Remember(building);
            if (!isKnown)
                bus.Notify(new BuildingCreatedEvent(building));
            else if (hasFinished)
                bus.Notify(new BuildingFinishedEvent(building));
        }
    }

    public void Dispose() => _ticking?.Stop();

    private IEnumerable<Wait> TickEveryFrame()
    {
        while (true)
        {
            yield return Wait.NextFrame;
            Tick();
        }
    }

    private void Tick()
    {
        if (!_isEnabled)
            return;
        if (_timeElapsed < CheckCycle)
        {
            _timeElapsed += clock.DeltaTime;
            return;
        }

        _timeElapsed = 0;
        CheckForEvents();
    }

    private bool TryFinish(Building building) =>
        building.IsBuilding
        && system.CalculateBuildRemainingTime(building.Id, building.Level + 1) <= 0
        && system.FinishBuild(building.Id, spendResources: true) == ErrorCodes.BuildingsNone;

    private void RememberAll()
    {
        foreach (var building in buildings)
            Remember(building);
    }

    private void Remember(Building building) =>
        _buildingsStateHistory[building.Id] = new BuildingStateNode(building.IsBuilding, building.Level);

    /// <summary>What the previous check saw of a building.</summary>
    private readonly record struct BuildingStateNode(bool IsBuilding, int Level)
    {
        // By the level, because a cancelled build has ended too.
        public bool HasFinished(Building now) => IsBuilding && now.Level > Level;
    }
}
